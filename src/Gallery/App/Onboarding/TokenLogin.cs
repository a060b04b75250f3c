/*
 * Builds a page that signs in with a typed token: Build lays out the field and the buttons, and
 * their taps drive a CustomTokenLoginManager that sits on the same page.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The sign-in with a token of the hosted service. The local service refuses every token.</summary>
static class TokenLogin
{
    public static void Build()
    {
        var page = Page("TokenLoginCanvas");
        Heading(page.Centred("Title", 960, 100, up: 500), "Sign in with a token", 60);
        var field = OlderProfileForms.Input(page.Centred("TokenInput", 900, 130, up: 300), "Custom token");
        var manager = page.Add<CustomTokenLoginManager>();
        manager.googleLoginButton = Pill(page.Centred("TokenLoginButton", 900, 130, up: 120), "Sign in", gold: true);
        manager.googleLoginButton.Calling(() =>
        {
            // Read at the tap, so the latest typing counts, and stored first because
            // SignInWithCustomToken takes no argument.
            manager.hostedAuthCustomToken = field.Text;
            manager.SignInWithCustomToken();
        });
        Pill(page.Centred("SignOutButton", 900, 130, up: -40), "Sign out").Calling(manager.SignOut);
        Line(page.Centred("StatusText", 900, 300, up: -300), "", 34).Verbatim = true;
        // Needs the StatusText node made just above.
        page.Child("StatusText")!.Add<LastComplaint>();
    }
}
