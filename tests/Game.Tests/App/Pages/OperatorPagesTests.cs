/*
 * Runs the operator inside the test process and lets the page view read its real pages. The
 * constructor maps each local site name to the operator's address and makes the bench's backend
 * forward every request through a NetworkTransport, so replies cross a socket although the app
 * side still sees an ordinary answer. Tests may also add pages to the running operator. Dispose
 * works from the app outwards: bench, transport, then host.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.PageBench;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>The page view against the real operator, over a socket and through the carried hosts.</summary>
public sealed class OperatorPagesTests : IDisposable
{
    readonly PageBench bench = new();

    // A test's own page takes the contest centre's place.
    readonly OperatorHost host = Task.Run(() => OperatorHost.StartAsync(
        new() { Port = 0, HousePlayers = null, Areas = [.. AreaList.All.Except([typeof(ContestCentre)])] })).Result;

    readonly NetworkTransport transport;

    public OperatorPagesTests()
    {
        // Port 0 lets the system pick a free port, so the map can only be filled once the host has
        // started and knows its address.
        var hosts = new HostMap();
        foreach (var name in Sites.LocalHosts) hosts.Add(name, host.Address);
        transport = new(hosts);
        // The bench expects its answer at once, hence the blocking wait on the transport.
        bench.Phone.Backend.Answer = request => transport.Send(request, default).GetAwaiter().GetResult();
        LudoMivelBackendConfig.Load().baseUrl = $"https://{Sites.LocalApi}/";
    }

    public void Dispose()
    {
        bench.Dispose();
        transport.Dispose();
        Task.Run(() => host.DisposeAsync().AsTask()).Wait();
    }

    [Theory]
    [InlineData("en", "Terms of Use", "Your account", "Your entry comes back when")]
    [InlineData("fr", "Conditions d'utilisation", "Votre compte", "Votre mise est rendue si")]
    public void The_legal_site_is_read_from_its_link(string language, string terms, string heading, string refunds)
    {
        LudoMivelOnboardingPrefs.SetLanguage(language);
        App.Device.Links.Follow("ludomivel://legal");
        Hand.Wait(0.4);
        Hand.Tap(terms);
        Hand.WaitFor(heading);
        TapLinkIn("Fair");
        Hand.WaitFor(refunds);
    }

    /// <summary>
    /// The page has two states, told apart by greeted, which both lambdas share. The first GET
    /// finds it empty and shows the form, the POST fills it and redirects to the same address, and
    /// the next GET shows the greeting with the link that leaves the page.
    /// </summary>
    [Fact]
    public void A_handed_off_form_is_filled_sent_redirected_and_left_by_a_link()
    {
        const string path = "/contest-center/session.php";
        var (backend, handOffs, greeted) = (host.Backend, host.Backend.Get<HandOffs>(), "");
        backend.Desk.Post(LudoMivelWebContestCenterLauncher.HandoffEndpoint,
            ask => new { url = handOffs.Issue(ask, Sites.LocalApi, path, ask.Text("view")) });
        handOffs.MapPage(backend.Desk, path,
            show: visit => WebPage.Of(visit.Tongue, visit.Subject, greeted == ""
                ? Pieces.Form(Pieces.Field("word", "Word"), Pieces.Choice("to", "all", "Everybody"),
                    Pieces.Button("Greet", "greet"), Pieces.QuietButton("Leave", "leave"))
                : Html.Join(Pieces.Alert(greeted), Pieces.BackToApp(visit.Tongue, "ludomivel://payment-complete"))),
            send: visit =>
            {
                greeted = $"{visit.Player.Name}: {visit.Ask.Text("word")} {visit.Ask.Text("to")}";
                return Reply.Redirect(visit.Here);
            });
        var amie = backend.Players.Named("Amie");
        SignedIn.As(amie.Id, backend.Get<Sessions>().Begin(amie, ""));
        new Node("Backend").Add<LudoMivelBackendClient>().config = LudoMivelBackendConfig.Load();

        LudoMivelWebContestCenterLauncher.OpenLocalCup("tiers");
        Hand.WaitFor("Greet");
        Hand.Fill("word", "<b>\"hi\"");
        Hand.Tap("Everybody");
        Hand.Tap("Greet");
        // The typed tag and quotes must return as plain text, and "all" is the value behind the
        // Everybody choice.
        Hand.WaitFor("Amie: <b>\"hi\" all");
        Hand.Tap("Back to LudoMivel");
        Assert.Null(PageView.Current);
        Assert.True(bench.Phone.Log.Has(LogLevel.Info, "[WebViewDeepLink] payment-complete"));

        // Opens the hand-off address from the first visit again: its token has served once and
        // must not open the page twice.
        LudoMivelInAppWebView.Open(bench.Requests.First(sent => sent.Url.Contains("token=")).Url);
        Hand.WaitFor("This link has expired");
    }

    [Fact]
    public void A_page_of_50_MB_is_broken_off()
    {
        // 50 << 20 is 52,428,800 letters of one byte each.
        host.Backend.Desk.Get("huge", _ => Reply.Page(new string('x', 50 << 20)), Access.Public);
        bench.OpenPath("/huge");
        Assert.Contains("This page is too large", Words);
    }
}
