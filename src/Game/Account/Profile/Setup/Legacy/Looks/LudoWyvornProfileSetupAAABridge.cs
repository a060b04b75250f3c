/*
 * Writes the stored country and language, the localized captions and the saving overlay onto the
 * older form. Refresh does all of it and keeps nothing between calls; OnEnable, AutoWire and,
 * while refreshEveryFrame is set, OnUpdate run it.
 */
using static LudoMivel.Game.Legacy.OlderChoices;

namespace LudoMivel.Game.Legacy;

/// <summary>Shows the stored choices and the saving on the older form; in "Legacy.ProfileSetup.Labelled".</summary>
[Order(2200)]
public sealed class LudoWyvornProfileSetupAAABridge : Component
{
    [MayBeEmpty] public Label? countryText, languageText, statusText, footerText, continueButtonText, loadingText;
    [MayBeEmpty] public Node? loadingOverlay;
    public bool refreshEveryFrame = true;

    public void AutoWire() => Refresh();

    public void Refresh()
    {
        // Saving is read off the form itself: the loading label must be active and its text must
        // mention "saving".
        var saving = loadingText is { Node.IsActive: true } && StartMotion.Mentions(loadingText.Text, "saving");
        ShowInCapitals(countryText, CountryCode.Or(First("PLAYER_COUNTRY")), "COUNTRY");
        ShowInCapitals(languageText, LanguageCode, "LANGUAGE");
        continueButtonText?.Text =
            LudoWyvornLocalizationRuntime.Get(saving ? "profile.saving" : "profile.finish_setup");
        // Only a blank status is filled, so a message already there survives the refresh.
        if (statusText?.Text.IsBlank() == true) statusText.Text = LudoWyvornLocalizationRuntime.Get("profile.status");
        footerText?.Text = LudoWyvornLocalizationRuntime.Get("profile.footer");
        loadingOverlay?.Active = saving;
    }

    protected override void OnEnable() => Refresh();

    protected override void OnUpdate()
    {
        if (refreshEveryFrame) Refresh();
    }
}
