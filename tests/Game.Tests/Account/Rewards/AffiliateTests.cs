/*
 * Runs the app against its operator to check how an affiliate code from a link, an install
 * referrer or a clipboard token comes to be bound to a player. A captured code waits in the
 * settings under the Pending key until the operator has taken it, and Attributed reads the outcome
 * on the operator's side. The tests choose and open Login first where a code should count, then
 * sign in and open Home; the order matters, as a player who is already signed in is bound to
 * nobody.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class AffiliateTests : IDisposable
{
    const string Pending = "LM_AFF_PENDING_CODE_V1";

    readonly WholeApp app = new();

    string? Attributed => app.Get<Affiliates>().CodeOf(app.Player);

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_first_link_before_sign_in_outlasts_a_restart_and_a_lost_reply()
    {
        app.Choose();
        app.Open(SceneNames.Login);
        // Covers the cleaning of a code in one go: the empty affiliate_code gives way to code, the
        // plus sign decodes to a space and is trimmed, é is dropped and the rest is upper-cased,
        // leaving RADIO.
        App.Device.Links.Follow(
            $"LudoMivel://affiliate?affiliate_code=&code=+radio%C3%A9&campaign={new string('x', 900)}");
        App.Device.Links.Follow("ludomivel://affiliate?code=LATER");
        Hand.Wait(5);
        Assert.Equal("RADIO", App.Settings.GetText(Pending));

        app.SignIn("Amie");
        app.Http.Fault = HttpFault.LostReply;
        app.Open(SceneNames.Home);
        Hand.Wait(25);
        Assert.True(App.Settings.Has(Pending));
        app.Http.Fault = HttpFault.None;
        // The request had reached the operator although its reply was lost, so the retry is told
        // already_attributed; that answer too must clear the pending code, or it would be sent
        // again.
        Hand.WaitUntil(() => !App.Settings.Has(Pending), 60);

        Assert.Equal(("RADIO", "already_attributed"), (Attributed, App.Settings.GetText("LM_AFF_LAST_RESULT_V1")));
        Assert.False(
            LudoMivelAffiliateAttributionRuntime.TryCaptureAffiliateDeepLink("ludomivel://affiliate?code=X", ""));
    }

    [Fact]
    public void An_install_referrer_that_never_answers_does_not_hold_up_a_link()
    {
        app.Choose();
        ((GivenInstallReferrer)App.Device.InstallReferrer).Answer = new TaskCompletionSource<string>().Task;
        // The referrer's task never completes, so code that awaited it before handling links would
        // leave Attributed null until the wait below runs out.
        app.Open(SceneNames.Login);
        App.Device.Links.Follow("ludomivel://affiliate?code=radio");
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitUntil(() => Attributed == "RADIO", 15);
    }

    [Fact]
    public void Who_plays_already_is_bound_to_nobody_by_a_link_or_a_copied_token()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        App.Device.Links.Follow("ludomivel://affiliate?code=radio");
        App.Device.Clipboard.Text = app.Get<Affiliates>().NewToken("RADIO");
        App.Frame.TellFocus(true);
        Hand.Wait(5);
        Assert.Null(Attributed);
    }

    [Fact]
    public void A_declined_referrer_stays_and_a_token_on_the_clipboard_still_attributes()
    {
        app.Choose();
        ((GivenInstallReferrer)App.Device.InstallReferrer).Answer = Task.FromResult("code=NOBODY&source=tv");
        var token = App.Device.Clipboard.Text = app.Get<Affiliates>().NewToken("RADIO").ToUpperInvariant();
        app.Open(SceneNames.Login);
        Hand.Wait(1);
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(4);

        // The refused referrer code stays pending, while the token, found even in upper case,
        // attributes RADIO and is wiped from the clipboard.
        Assert.Equal(("NOBODY", "RADIO", ""), (App.Settings.GetText(Pending), Attributed, App.Device.Clipboard.Text));
        Assert.StartsWith("http=400;code=INVALID_AFFILIATE_CODE", App.Settings.GetText("LM_AFF_LAST_RESULT_V1"));
        // Only the token's last 48 characters are searched for, ignoring case, so a log line that
        // holds a shortened token is caught as well.
        Assert.DoesNotContain(app.Log.Lines, line =>
            line.Text.Contains(token[^48..], StringComparison.OrdinalIgnoreCase));
    }
}
