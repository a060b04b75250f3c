/*
 * Copies the sign-in's busy state into whichever labels and overlay a login scene has. OnEnable
 * can look for missing labels by name through AutoWire and then calls Refresh; OnUpdate can repeat
 * Refresh, so that the texts follow a sign-in that starts or ends elsewhere. Refresh reads the
 * state and starts nothing itself, and it skips a label or overlay that is absent.
 */
using static LudoMivel.Game.Legacy.OlderChoices;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a login's texts and its loading overlay in step with the sign-in. <see cref="LoginPrototypeView"/> replaced
/// it; shown in "Legacy.Login.Bridge".
/// </summary>
public sealed class LudoWyvornLoginSceneAAABridge : Component
{
    [MayBeEmpty] public Label? countryText, languageText, statusText, googleButtonText, loadingText;
    [MayBeEmpty] public Node? loadingOverlay;
    public bool autoWireOnStart = true, refreshEveryFrame = true, showLoadingWhenAuthBusy = true;
    /// <summary>
    /// Off unless set, so by default the scene keeps its own texts here. The overlay and its
    /// loading text follow the sign-in regardless.
    /// </summary>
    public bool controlGoogleButtonText, controlStatusText, controlCountryLanguageText;
    public string idleGoogleButtonLabel = "Continue with Google", busyGoogleButtonLabel = "Connecting...";
    public string idleStatusLabel = "Sign in with the Google account you want to use.";
    public string busyStatusLabel = "Google sign-in in progress. Return here after approving login.";
    public string busyLoadingLabel = "Completing secure Google sign-in...";

    public void AutoWire()
    {
        var labels = Find.All<Label>(inactive: true);
        // ??= keeps a label that was assigned beforehand, so the search by name just fills gaps.
        countryText ??= Named("countrytext");
        languageText ??= Named("languagetext");
        loadingText ??= Named("loadingtext");
        statusText ??= Named("statustext");
        googleButtonText ??= Named("googleloginbuttontext", "buttontext", "continuebuttontext");

        // The first label in the list that bears any of the names wins; the order of the names
        // sets no preference.
        Label? Named(params string[] names) => labels.Find(label => names.Contains(label.Node.Name.Bare()));
    }

    public void Refresh()
    {
        var busy = SignInFlow.IsReturnExpected || GoogleAuthManager.Instance is { IsAuthBusy: true };
        if (controlCountryLanguageText)
        {
            ShowInCapitals(countryText, CountryCode, "Country");
            ShowInCapitals(languageText, LanguageCode, "Language");
        }
        if (controlStatusText) statusText?.Text = busy ? busyStatusLabel : idleStatusLabel;
        if (controlGoogleButtonText) googleButtonText?.Text = busy ? busyGoogleButtonLabel : idleGoogleButtonLabel;
        loadingOverlay?.Active = busy && showLoadingWhenAuthBusy;
        loadingText?.Text = busy && showLoadingWhenAuthBusy ? busyLoadingLabel : "";
    }

    protected override void OnEnable()
    {
        if (autoWireOnStart) AutoWire();
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (refreshEveryFrame) Refresh();
    }
}
