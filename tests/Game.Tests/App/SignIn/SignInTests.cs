/*
 * Plays the sign-in by taps in a whole app with a real operator behind it, and compares what the
 * screen says with what the operator has stored. A typical test goes through OpenLogin, then
 * Create or Choose, then WaitUntilIn; SignOut returns to the login for the next account. Forged
 * callbacks are built with LinkOf and followed by hand, and Decide answers a device request as the
 * operator. Order matters, since the link between device and account outlives a sign-out and
 * decides what the next account meets.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.AccountChooser;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>The sign-in by taps, against the real operator and its page.</summary>
public sealed class SignInTests : IDisposable
{
    /// <summary>
    /// The same button name serves a first request, its repetition, the way on after an approval,
    /// and the recovery form.
    /// </summary>
    const string Submit = "SubmitVerifiedRequest";

    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("GM", "en", "GMD")]
    [InlineData("NG", "en", "NGN")]
    [InlineData("SN", "fr", "USD")]
    public void A_newcomer_gets_an_account_with_money_and_coins_on_this_device(
        string country, string language, string currency)
    {
        OpenLogin(country, language);
        Create("Awa");
        WaitUntilIn();

        var player = app.Player;
        Assert.Equal(("Awa", country, language, currency),
            (player.Name, player.Country, player.Language, player.Currency));
        Assert.Equal((Welcome.Money(currency), 500),
            (app.Get<Wallets>().Cash(player), app.Get<Wallets>().Coins(player)));
        Assert.Equal("first-phone", app.Get<Devices>().Of(player)!.Device);
        // The device is bound to the account at once, while the profile form is still marked as
        // owed.
        Assert.Equal(($"{player.Id}", 1), (DeviceBinding.UserId, App.Settings.GetInt("NEEDS_PROFILE_SETUP")));
        Assert.DoesNotContain(app.Log.Lines, line => line.Text.Contains(AuthService.GetAuthToken()));
    }

    [Fact]
    public void Whoever_deletes_an_account_and_begins_anew_gets_no_second_gift_and_reads_so()
    {
        OpenLogin();
        OpenChooser();
        Assert.True(Hand.Sees($"You start with play money and {Welcome.Coins} Mivel Coins."));
        Name("Awa");
        WaitUntilIn();
        // The account is deleted at the backend with the player's own token, past the app, which
        // is then signed out separately.
        app.Backend.Ask("POST", "account/request-delete-account.php", AuthService.GetAuthToken(),
            """{"confirm_delete":true,"confirmation":"DELETE"}""");
        Assert.DoesNotContain(app.Get<Players>().All(), player => !player.IsHouse);
        SignOut();

        OpenChooser();
        Assert.True(Hand.Sees("The welcome gift comes once for a device, and this one has had it. "
            + "You start with free practice and the daily bonus."));
        Name("Awa again");
        WaitUntilIn();
        Assert.Equal((0, 0), (app.Get<Wallets>().Cash(app.Player), app.Get<Wallets>().Coins(app.Player)));

        // Another phone has a gift of its own, and an account has one only.
        SignOut();
        app.UseDevice("new-phone");
        OpenLogin();
        Create("Ba");
        WaitUntilIn();
        Assert.Equal((1000, 500), (app.Get<Wallets>().Cash(app.Player), app.Get<Wallets>().Coins(app.Player)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cancelled_sign_in_says_so_and_a_slow_one_is_waited_for(bool byButton)
    {
        OpenLogin();
        OpenChooser();
        if (byButton) Hand.Tap("Cancel");
        else Hand.Back();
        Hand.WaitFor("Sign-in was cancelled.", 1);

        OpenChooser();
        app.Skip(TimeSpan.FromMinutes(2));
        Hand.Wait(0.5);
        Assert.False(SignInError.Last.IsPresent);
        Name("Awa");
        WaitUntilIn();
        Assert.Equal("", LoginNotice.Take());
    }

    /// <summary>
    /// The link comes with no sign-in open, during one but without a flow id, and during one with a
    /// flow id that is not the open one's.
    /// </summary>
    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "")]
    [InlineData(true, "&client_flow_id=0123456789abcdef0123456789abcdef")]
    public void A_forged_callback_signs_nobody_in(bool whileSigningIn, string flow)
    {
        OpenLogin();
        if (whileSigningIn) OpenChooser();
        App.Device.Links.Follow(LinkOf("Mallory") + flow);
        Hand.Wait(1);
        Assert.Equal((SceneNames.Login, false, ""), (app.Scene, AuthService.IsLoggedIn, DeviceBinding.UserId));
    }

    [Fact]
    public void A_callback_counts_once_and_none_signs_a_player_out()
    {
        OpenLogin();
        Create("Awa");
        WaitUntilIn();
        // The link is kept while it is the latest, to be replayed after the sign-out and a
        // restart.
        var link = App.Device.Links.Latest;
        // Even with the right flow id, a refusal that arrives after the sign-in is done must leave
        // the session alone.
        App.Device.Links.Follow($"ludomivel://auth?device_already_linked=1&token=x&client_flow_id={SignInFlow.Id}");
        Hand.Wait(0.5);
        Assert.True(AuthService.IsLoggedIn);

        SignOut();
        app.Restart();
        App.Device.Links.Follow(link);
        app.Open(SceneNames.Login);
        Hand.Wait(1);
        Assert.False(AuthService.IsLoggedIn);
    }

    [Fact]
    public void A_token_of_another_account_than_the_link_names_is_refused()
    {
        OpenLogin();
        OpenChooser();
        // LinkOf already names Mallory's own id, so user_id stands twice in this link; the later
        // one, 77, does not fit the token, and the callback is refused.
        App.Device.Links.Follow($"{LinkOf("Mallory")}&user_id=77&client_flow_id={SignInFlow.Id}");
        Hand.WaitFor("Your sign-in session expired. Please try Google Sign-In again.");
        Assert.False(AuthService.IsLoggedIn);
    }

    [Theory]
    [InlineData(nameof(HttpFault.Silence))]
    [InlineData(nameof(HttpFault.ServerError))]
    [InlineData(nameof(HttpFault.HalfReply))]
    public void A_session_that_cannot_be_checked_opens_nothing_and_binds_nothing(string fault)
    {
        OpenLogin();
        // Just the profile request fails. The account is made by then, but the app must not count
        // as signed in with a session it could not check.
        app.Http.FaultOf = path => path.EndsWith("get_profile.php") ? Enum.Parse<HttpFault>(fault) : HttpFault.None;
        Create("Awa");
        Hand.WaitFor("Could not verify your profile. Check your connection and try again.", 15);
        Assert.Equal((SceneNames.Login, false, ""), (app.Scene, AuthService.IsLoggedIn, DeviceBinding.UserId));

        app.Http.FaultOf = _ => HttpFault.None;
        // The account exists since the failed try, so it is chosen, not created, and its 1000
        // shows that the welcome was given once.
        Choose("Awa");
        WaitUntilIn();
        Assert.Equal(1000, app.Get<Wallets>().Cash(app.Player));
    }

    [Fact]
    public void A_linked_device_goes_to_another_account_only_after_approval()
    {
        OpenLogin();
        Create("Awa");
        WaitUntilIn();
        var awa = app.Player;
        // The break is set so that the last line can show it on Ba's account too: changing the
        // account on a device does not end it.
        app.Get<Desk>().Answer(awa, "responsible-play/self-exclude.php",
            new() { ["type"] = PlayBreak.SelfExclusion, ["confirm"] = true });
        SignOut();
        Create("Ba");
        Hand.WaitFor("aw***1@play.example");
        Hand.Tap("RequestChange");
        Hand.WaitFor("REQUEST ACCOUNT CHANGE");
        // With LostReply the request reaches the operator though the app hears nothing. The second
        // submit must not add another, as Decide accepts exactly one pending request.
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap(Submit);
        Hand.WaitFor("Could not submit the account-change request.", 20);
        app.Http.Fault = HttpFault.None;
        Hand.Tap(Submit);
        Hand.WaitFor("REQUEST PENDING");

        app.Open(SceneNames.Login);
        Hand.Tap("RequestChange");
        Hand.WaitFor("REQUEST PENDING");
        Hand.WaitFor("Request pending. Approve it on this computer, at " + app.Get<OperatorOptions>().Address);

        // Another site may give no second proof while the request is open.
        LudoMivelVerifiedLoginAccountChangeRuntimeV2.Take(
            SignInCallback.Read("ludomivel://auth?error=device_already_linked")!);
        Hand.Wait(0.5);
        Assert.True(Hand.Sees("REQUEST PENDING"));
        // While the request is open, Awa keeps the device; after a decline a new request can be
        // made.
        Assert.NotNull(app.Get<Devices>().Of(awa));
        Decide("decline");
        Hand.WaitFor("REQUEST DECLINED", 15);
        Hand.Back();
        Hand.Back();
        Choose("Ba");
        Hand.WaitFor("aw***1@play.example");
        Hand.Tap("RequestChange");
        Hand.Tap(Submit);
        Hand.WaitFor("REQUEST PENDING");
        Decide("approve");
        Hand.WaitFor("Your request was approved.", 15);
        // After the approval this button files no further request but leads back to the chooser.
        Hand.Tap(Submit);
        WaitForChooser();
        Hand.Tap("Ba");
        WaitUntilIn();
        Assert.Equal("Ba", app.Player.Name);
        Assert.Empty(app.Get<Sessions>().Of(awa));
        Assert.Equal(app.Get<Limits>().BreaksOf(awa.Id), app.Get<Limits>().BreaksOf(app.Player.Id));
    }

    [Fact]
    public void An_account_is_recovered_from_a_lost_device_which_is_signed_out()
    {
        OpenLogin();
        Create("Awa");
        WaitUntilIn();
        // The old device's token is kept to show that it works until the approval and is dead
        // right after.
        var lost = AuthService.GetAuthToken();
        app.UseDevice("new-phone");
        OpenLogin();
        Choose("Awa");
        Hand.WaitFor("Device recovery options");
        Hand.Tap("Device recovery options");
        Hand.WaitFor("CAN'T ACCESS OLD DEVICE?");
        // This tap files nothing yet; the request is made by the confirmation that follows.
        Hand.Tap(Submit);
        Assert.Empty(app.Get<DeviceRequests>().Pending);
        Hand.Tap("CONFIRM DEVICE RECOVERY");
        Hand.WaitFor("RECOVERY PENDING");

        Assert.NotNull(app.Get<Sessions>().Use(lost));
        Decide("approve");
        Assert.Null(app.Get<Sessions>().Use(lost));
        Hand.Back();
        Hand.Back();
        Choose("Awa");
        WaitUntilIn();
        Assert.Equal("new-phone", app.Get<Devices>().Of(app.Player)!.Device);
    }

    [Fact]
    public void Support_checks_the_form_takes_three_messages_and_then_asks_to_wait()
    {
        OpenLogin();
        Hand.Tap("HelpButton");
        // The empty form is turned down in the app, before a request is sent.
        Hand.Tap("SendButton");
        Assert.True(Hand.Sees("Choose the issue you're having."));
        Assert.Empty(app.Http.Sent);
        // Messages 1 to 3 are taken and the 4th is turned down; its form stays filled and goes
        // through after ten minutes.
        for (var i = 1; i <= 4; i++)
        {
            Hand.Back();
            Hand.Tap("HelpButton");
            Hand.Fill("EmailInput", "awa@example.com");
            Hand.Tap("IssuePicker");
            Hand.Tap("Something else");
            Hand.Fill("MessageInput", $"My phone is lost, {i}");
            Hand.Tap("SendButton");
            Hand.WaitFor(i < 4 ? "Request sent" : "Too many requests. Please wait before sending again.");
        }
        Assert.Equal(["other", "other", "other"], app.Get<PublicContact>().Open.Select(note => note.Issue));
        app.Skip(TimeSpan.FromMinutes(10));
        Hand.Tap("Send Support Request");
        Hand.WaitFor("Request sent");
    }

    void OpenLogin(string country = "GM", string language = "en")
    {
        app.Choose(country, language);
        app.Open(SceneNames.Login);
        Hand.Wait(1.1);
    }

    /// <summary>
    /// Either the profile form or home will do, but leaving the login is not enough without a
    /// session.
    /// </summary>
    void WaitUntilIn() => Hand.WaitUntil(() => app.Scene != SceneNames.Login && AuthService.IsLoggedIn);

    void SignOut()
    {
        GoogleAuthManager.Instance!.Logout();
        app.WaitForScene(SceneNames.Login);
        Hand.Wait(1.1);
    }

    /// <summary>
    /// The token is a real one from the backend, so a refusal of such a link has to rest on its
    /// flow id or user id, not on a bad token.
    /// </summary>
    string LinkOf(string name)
    {
        var (id, token) = app.Backend.SignIn(name);
        return $"ludomivel://auth?auth_token={token}&user_id={id}&country_code=GM&device_change_approved=1";
    }

    /// <summary>
    /// Fails unless exactly one request is pending, so it also checks that a repeated submit made
    /// no second one. With two dollar signs, single braces are plain JSON and doubled ones hold
    /// values.
    /// </summary>
    void Decide(string decision) => app.Backend.Ask("POST", DeviceRequests.DecidePath, "",
        $$"""{"request_id":{{Assert.Single(app.Get<DeviceRequests>().Pending).Id}},"decision":"{{decision}}"}""");
}
