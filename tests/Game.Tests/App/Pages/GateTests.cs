using System.Text;
using static LudoMivel.Game.Tests.PageBench;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class GateTests : IDisposable
{
    const string Refused = "This link cannot be opened.", Board = "POST /api/leaderboard/create-web-handoff.php";

    readonly PageBench bench = new();

    public void Dispose() => bench.Dispose();

    [Theory]
    [InlineData(" HTTPS://Legal.LudoMivel.example/app-legal/ ", "Opening Legal Center...")]
    [InlineData("https://pay.ludomivel.example/deposit", "Opening secure payment...")]
    [InlineData("https://pay.ludomivel.example/Wallet/payout/confirm/1", null)]
    [InlineData("https://profile.ludomivel.example/KYC/start", "Opening KYC Verification...")]
    [InlineData("https://www.ludomivel.example/", "Opening LudoMivel...")]
    [InlineData("https://backend.test/contest-center/", "Opening secure page...")]
    [InlineData("http://legal.ludomivel.example/?token=secret", Refused)]
    [InlineData("https://a.legal.ludomivel.example/#secret", Refused)]
    [InlineData("https://legal.ludomivel.example:secret@thief.example/", Refused)]
    [InlineData("https://checkout.paystack.example/", Refused)]
    [InlineData(null, Refused)]
    public void Only_https_on_our_own_hosts_opens(string? url, string? toast)
    {
        Assert.Equal(toast != Refused, LudoMivelInAppWebView.TryOpen(url));
        Assert.Equal(toast != Refused, PageView.Current is not null);
        Assert.Equal(toast, Toasts.SingleOrDefault());
        Assert.DoesNotContain(bench.Phone.Log.Lines, line => line.Text.Contains("secret"));
    }

    [Theory]
    [InlineData(@"https:\/\/checkout.paystack.example\/x", true, false)]
    [InlineData("https://other-bank.example/x?secret", false, true)]
    [InlineData("http://checkout.paystack.example/x?secret", false, false)]
    public void A_checkout_opens_in_the_app_in_the_browser_or_not_at_all(string url, bool inApp, bool inBrowser)
    {
        Assert.Equal(inApp || inBrowser, LudoMivelInAppWebView.TryOpenCheckout(url));
        Assert.Equal((inApp, inBrowser), (PageView.Current is not null, Browser.Opened.Count == 1));
        Assert.DoesNotContain(bench.Phone.Log.Lines, line => line.Text.Contains("secret"));
    }

    [Fact]
    public void A_machine_without_notices_gets_our_own_for_a_moment()
    {
        ((NoticeStandIn)App.Device.Notice).Works = false;
        for (var time = 0; time < 2; time++)
        {
            LudoMivelInAppWebView.ShowOpeningToast(" One moment ");
            Hand.WaitFor("One moment", 0.1);
            Hand.Wait(2.1);
            Assert.False(Hand.Sees("One moment"));
        }
    }

    [Fact]
    public void A_page_that_loads_says_so_alone()
    {
        ((NoticeStandIn)App.Device.Notice).Works = false;
        bench.Pages["GET /contest-center/"] = () => null;
        LudoMivelInAppWebView.Open("https://backend.test/contest-center/");
        Hand.Wait(0.5);
        Assert.Equal((true, false), (Hand.Sees("PageLoading"), Hand.Sees("Opening secure page...")));
    }

    [Fact]
    public void A_message_is_read_also_where_no_home_can_show_it()
    {
        HomeLobby.Tell("Before home");
        new Node("Home").Hidden().Add<LudoMivelAAAHomeController>();
        HomeLobby.Tell("While home is hidden");
        Assert.Equal(["Before home", "While home is hidden"], Toasts);
    }

    [Fact]
    public void The_launchers_send_only_words_that_the_backend_knows()
    {
        Connect();
        Action[] taps =
        [
            () => LudoMivelTournamentWebLauncher.Open(" Global-Combat", "PRIZE_TIERS", " 7 "),
            () => LudoMivelTournamentWebLauncher.OpenLocalCup("anything"),
            () => LudoMivelWebContestCenterLauncher.Open("local_cup", " Prize ", -3),
            () => LudoMivelWebContestCenterLauncher.OpenSettledLeaderboard("global_combat", 9),
            () => LudoMivelWebContestCenterLauncher.OpenSettledLeaderboard("global_combat", 0),
            () => LudoMivelWebContestCenterLauncher.OpenSettledLeaderboard("duel", 9),
        ];
        foreach (var tap in taps)
        {
            tap();
            Hand.Wait(0.1);
        }
        Assert.Equal(
        [
            """{"mode":"global_combat","tab":"prize-tiers","event_id":"7"}""",
            """{"mode":"local_cup","tab":"leaderboard"}""",
            """{"contest_type":"local_cup","event_id":0,"view":"tiers"}""",
            """{"contest_type":"global_combat","event_id":9,"view":"leaderboard"}""",
        ], bench.Posted);
    }

    [Theory]
    [InlineData(200, """{"success":true,"url":"https://BACKEND.test/Leaderboard-Center/a"}""", "Opening secure page")]
    [InlineData(200, """{"success":true,"url":"https://backend.test/other/"}""", "link was not valid")]
    [InlineData(200, """{"success":true,"url":"http://backend.test/leaderboard-center/"}""", "link was not valid")]
    [InlineData(200, """{"success":true,"url":"https://ludomivel.example/leaderboard-center/"}""", "was not valid")]
    [InlineData(409, """{"success":true,"message":" No event runs. "}""", "No event runs.")]
    [InlineData(500, "", "The server has a problem right now (error 500).")]
    [InlineData(200, "<html>", "Could not open Leaderboard & Prizes. Please try again.")]
    public void A_hand_off_ends_in_its_page_or_in_one_toast(int status, string reply, string toast)
    {
        Connect();
        bench.Pages[Board] = () => new(status, Encoding.UTF8.GetBytes(reply));
        LudoMivelTournamentWebLauncher.OpenLocalCup("my-rank");
        Hand.Wait(0.1);

        Assert.Equal(2, Toasts.Count);
        Assert.Contains(toast, Toasts[1]);
        Assert.Equal(toast.StartsWith("Opening"), PageView.Current is not null);
    }

    [Fact]
    public void One_hand_off_at_a_time_but_one_that_died_with_its_scene_blocks_none()
    {
        bench.Pages[Board] = () => null;
        LudoMivelTournamentWebLauncher.OpenLocalCup("");
        var client = Connect();
        LudoMivelTournamentWebLauncher.OpenLocalCup("");
        LudoMivelTournamentWebLauncher.OpenLocalCup("");
        client.Destroy();
        Hand.Frame();
        LudoMivelTournamentWebLauncher.OpenLocalCup("");
        Connect();
        LudoMivelTournamentWebLauncher.OpenLocalCup("");

        Assert.Equal(
        [
            "Sign in to view Leaderboard & Prizes.", "Opening Leaderboard...", "Opening Leaderboard & Prizes...",
            "Leaderboard & Prizes is not ready. Please try again.", "Opening Leaderboard...",
        ], Toasts);
        Assert.Equal(2, bench.Posted.Length);
    }

    static Node Connect()
    {
        SignedIn.As(7);
        return new Node("Backend").Add<LudoMivelBackendClient>(c => c.config = LudoMivelBackendConfig.Load()).Node;
    }
}
