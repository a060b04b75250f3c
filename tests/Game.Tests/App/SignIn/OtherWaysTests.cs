/*
 * Puts the sign-in into situations where one of its helpers fails: the hosted service throws,
 * refuses or answers late, the browser lies outside the app, or the login has lost its view. The
 * tests open the login scene and play the user through Hand, after putting their own Hosted
 * service in place where they need one. For the browser, OpenBrowser starts a sign-in outside the
 * app, and LinkOf makes the callback link that ends it.
 */
using System.Web;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>What the usual way never meets: a browser, a hosted service that fails, a bare login.</summary>
public sealed class OtherWaysTests : IDisposable
{
    readonly WholeApp app = new();

    public OtherWaysTests() => app.Choose("SN");

    static BrowserStandIn Browser => (BrowserStandIn)App.Device.Browser;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Failure counts of 1 and 2 are made good by the next check; 9 ends after the third with the
    /// service not ready, and the sign-in goes through without it.
    /// </summary>
    [Theory, InlineData(1, 2), InlineData(2, 3), InlineData(9, 3)]
    public void The_hosted_service_is_tried_three_times_and_the_sign_in_does_without_it(int failures, int attempts)
    {
        var service = new Hosted(failures);
        HostedAuthInit.Service.Value = service;
        app.Open(SceneNames.Login);
        Hand.Wait(1.7);
        // The second check comes after a pause, so 1.7 seconds see just the first one.
        Assert.Equal(1, service.Checks);
        Hand.Wait(8);
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Assert.Equal((attempts, failures < 3), (service.Checks, HostedAuthInit.IsHostedAuthReady));
    }

    [Fact]
    public void A_late_check_is_waited_for_and_an_unreadable_project_stops_the_sign_in()
    {
        var late = new TaskCompletionSource<bool>();
        HostedAuthInit.Service.Value = new Hosted(0) { Answer = late.Task, Project = null };
        app.Open(SceneNames.Login);
        // 50 seconds pass in steps while the one check hangs. It is reported once, and no second
        // check is begun beside it, as the attempt count of 1 shows at the end.
        for (var i = 0; i < 10; i++) app.Skip(TimeSpan.FromSeconds(5));
        Assert.Contains("pending", Assert.Single(app.Errors));
        late.SetResult(true);
        Hand.Wait(1.1);
        Hand.Tap("GoogleLoginButton");
        // Reading ProjectId throws here, so the message calls the project unknown, and no sign-in
        // is left waiting for a return.
        Assert.Contains("(unknown)", SignInError.Last.Message);
        Assert.Equal((1, false), (HostedAuthInit.InitAttemptCount, SignInFlow.IsReturnExpected));
    }

    [Fact]
    public void A_browser_is_waited_for_while_it_is_in_front_and_its_late_answer_counts()
    {
        OpenBrowser();
        var asked = HttpUtility.ParseQueryString(new Uri(Assert.Single(Browser.Opened)).Query);
        Assert.Equal(("ludomivel://auth", "INTL", "SN", SignInFlow.Id),
            (asked["return_url"], asked["country_code"], asked["real_country_code"], asked["client_flow_id"]));

        App.Frame.TellFocus(false);
        // Time without focus does not count against the wait: after two minutes away and ten
        // seconds back the page still connects, and the timeout comes within the next three.
        app.Skip(TimeSpan.FromMinutes(2));
        Hand.Wait(1);
        App.Frame.TellFocus(true);
        Hand.Wait(10);
        Assert.True(Hand.Sees("Connecting…"));
        Hand.WaitFor(GoogleAuthManager.NoCallback, 3);

        // This link has a real token but no flow id, so it is ignored; the next one carries the
        // flow's id and counts although the timeout was already shown.
        App.Device.Links.Follow(LinkOf("Mallory"));
        Hand.Wait(1);
        Assert.False(AuthService.IsLoggedIn);
        App.Device.Links.Follow($"{LinkOf("Awa")}&client_flow_id={SignInFlow.Id}");
        app.WaitForScene(SceneNames.Home);
    }

    [Fact]
    public void Without_a_browser_the_login_says_so_and_can_be_tried_again()
    {
        Browser.Works = false;
        OpenBrowser();
        Hand.WaitFor("No browser could be opened for the sign-in.");
        Assert.Empty(French.Missing());
        Browser.Works = true;
        Hand.Wait(0.3);
        Hand.Tap("GoogleLoginButton");
        Assert.Single(Browser.Opened);
    }

    [Fact]
    public void A_login_without_its_view_gets_a_plain_card_that_sends_only_the_verified_request()
    {
        app.Open(SceneNames.Login);
        Hand.Wait(1.1);
        // Awa takes the device first, so that Ba's sign-in meets a linked device and needs the
        // panel.
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Hand.Back();
        app.WaitForScene(SceneNames.Login);
        Hand.Wait(1.1);
        var manager = Find.First<LoginManager>()!;
        (manager.presentation, manager.deviceLinkedPanel) = (null, null);
        AccountChooser.Create("Ba");
        Hand.WaitFor("DeviceLinkedOverlay_Runtime");

        // Before the panel's first regular pass.
        Assert.True(manager.requestedEmailInputField!.ReadOnly);
        Hand.Wait(0.5);
        Assert.Empty(French.Missing());
        Hand.Tap("RequestAccountChangeButton");
        Hand.WaitFor("REQUEST PENDING");
        var sent = Assert.Single(app.Transport.Requests, request => request.Url.EndsWith("request_change.php"));
        Assert.StartsWith("change_token=", System.Text.Encoding.UTF8.GetString(sent.Body!.Content));
        Hand.Tap(manager.closePanelButton!.Node);
        Assert.False(manager.deviceLinkedPanel!.Active || SignInError.Last.IsPresent);
    }

    /// <summary>
    /// Signs the name in at the backend itself, past the app, and leaves out client_flow_id, which
    /// the caller must add for the link to be accepted.
    /// </summary>
    string LinkOf(string name)
    {
        var (id, token) = app.Backend.SignIn(name);
        return $"ludomivel://auth?auth_token={token}&user_id={id}&country_code=GM&device_change_approved=1";
    }

    void OpenBrowser()
    {
        Sites.Current.signIn = "signin.elsewhere.example";
        app.Open(SceneNames.Login);
        Hand.Wait(1.1);
        Hand.Tap("GoogleLoginButton");
    }

    sealed class Hosted(int failures) : IHostedAuthService
    {
        public int Checks { get; private set; }

        public Task<bool> Answer { get; init; } = Task.FromResult(true);

        public string? Project { get; init; } = HostedAuthInit.ExpectedProjectId;

        public string ProjectId => Project ?? throw new InvalidOperationException("No options.");

        /// <summary>
        /// The count rises before the comparison. With failures at 2, check 1 throws at the call
        /// itself, not in a task, check 2 returns false, and check 3 gives Answer.
        /// </summary>
        public Task<bool> CheckDependencies() => ++Checks > failures ? Answer
            : Checks == 1 ? throw new InvalidOperationException("Not installed.")
            : Task.FromResult(false);

        public Task<(string Uid, string DisplayName)> SignInWithCustomToken(string token) =>
            throw new NotSupportedException();

        public void SignOut() { }
    }
}
