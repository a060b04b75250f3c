/*
 * Shows the legal sentence and opens the matching page in the in-app web view when a tap lands on
 * one of its links.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The legal line of the older logins, with two links in one text; shown in "Legacy.Login.Hookup".</summary>
public sealed class TermsPrivacyLinkHandler : Component, IPointerClick
{
    public string displayText = "By continuing, you agree to LudoMivel’s <link=\"terms\"><u>Terms</u></link> and "
        + "<link=\"privacy\"><u>Privacy Policy</u></link>.";

    public bool setTextOnStart = true, playClickSound = true;

    public string TermsUrl => Sites.Current.LegalPage("terms");

    public string PrivacyUrl => Sites.Current.LegalPage("privacy");

    public void OnPointerClick(PointerEvent pointer)
    {
        // LinkAt gives the id from the markup, such as "terms". A tap beside both links ends here,
        // before the click sound.
        if (Get<Label>()?.LinkAt(pointer.Position) is not { } link) return;
        if (playClickSound) AudioManager.Instance?.PlayClick();
        if (link is "terms" or "privacy") LudoMivelInAppWebView.Open(link == "terms" ? TermsUrl : PrivacyUrl);
    }

    /// <summary>
    /// The label has to take hits for its links to be tapped.
    /// </summary>
    protected override void OnWake() => Get<Label>()?.TakesHits = true;

    protected override void OnStart()
    {
        if (setTextOnStart) Get<Label>()?.Text = displayText;
    }
}
