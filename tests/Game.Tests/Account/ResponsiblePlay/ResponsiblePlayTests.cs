using System.Globalization;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class ResponsiblePlayTests : IDisposable
{
    const string Prefix = LudoMivelAAASettingsResponsiblePlayController.Prefix, Daily = Prefix + "DepositDailyInput";

    readonly WholeApp app = new();

    PlayChoices Saved => app.Get<Limits>().ChoicesOf(app.Player.Id);

    public void Dispose() => app.Dispose();

    [Fact]
    public void Nothing_changes_until_it_is_saved_and_an_unreadable_limit_clears_none()
    {
        Open("Session reminders");
        Hand.Tap("60 min");
        Hand.Tap(Prefix + "MarketingSwitch");
        Assert.Equal(new(), Saved);

        Hand.Back();
        Hand.Tap("Play limits");
        Hand.Fill(Daily, " 1 500 ");
        Hand.Tap("Save limits");
        Hand.WaitFor("Your Responsible Play settings are saved.");
        Assert.Equal(new(DepositDailyLimit: 1500, RealityCheckMinutes: 60, MarketingOptOut: true), Saved);

        Hand.Wait(1);
        Hand.Fill(Daily, "1,5");
        Hand.Tap("Save limits");
        Hand.WaitFor("Enter each limit as a whole number, or leave it empty.");
        Hand.Wait(10);
        Assert.True(Hand.Sees("Your changes are not saved."));
        Assert.Equal(1500, Saved.DepositDailyLimit);
    }

    [Theory]
    [InlineData("+20", true, 20)]
    [InlineData(" -50 ", true, 0)]
    [InlineData(" ", true, null)]
    [InlineData("-", false, null)]
    [InlineData("--5", false, null)]
    public void A_limit_may_have_a_sign_and_is_never_below_0(string typed, bool isRead, int? limit) =>
        Assert.Equal((isRead, limit),
            (LudoMivelAAASettingsResponsiblePlayController.TryParseLimit(typed, out var read), read));

    [Fact]
    public void A_status_that_did_not_load_cannot_be_saved_over_the_limits()
    {
        Open("Play limits");
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("ResponsiblePlayPanelRefreshButton");
        Hand.Wait(70);
        Assert.False(Hand.Sees("No restriction active"));
        Assert.False(Find.First<ResponsibleHtmlPage>()!.Node.FindBelow(Prefix + "SaveLimitsButton")!.Get<Button>()!
            .Interactable);
    }

    [Fact]
    public void Its_history_is_the_wallet_s_whatever_was_looked_at_before()
    {
        Open("Take a break");
        LudoMivelAAAHomeController.Instance!.OpenGameHistory();
        Hand.WaitFor("Match history");
        Hand.Back();
        LudoMivelAAAHomeController.Instance.OpenResponsiblePlay();
        Hand.Wait(0.5);
        Hand.Tap("Take a break");
        Hand.Tap("View transaction history");
        Hand.WaitFor("Wallet history");
    }

    [Fact]
    public void A_break_begins_only_when_confirmed_and_Back_leads_out_step_by_step()
    {
        Open("Take a break");
        Hand.Tap("7 days");
        Hand.Back();
        Assert.Empty(app.Get<Limits>().BreaksOf(app.Player.Id));

        Hand.Tap("24 hours");
        Hand.Tap("Confirm");
        Hand.WaitFor("Your cool-off has begun.");
        Hand.Wait(1);
        Assert.StartsWith("Cool-off active until Mar ",
            Find.First<ResponsibleHtmlPage>()!.Node.FindBelow(Prefix + "StatusText")!.Get<Label>()!.Text);
        App.Clock.Advance(TimeSpan.FromHours(25).TotalSeconds);
        app.TurnOperator();
        Hand.WaitFor("No restriction active", 30);

        Hand.Back();
        Hand.WaitFor("Keep it a game");
        Hand.Back();
        Hand.Wait(0.2);
        Assert.False(LudoMivelUtilitySceneCache.OwnsBack);

        // The scene rests in the cache now, and must still open from the notice.
        Assert.True(LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse("""{"code":" cool_off_active "}""", ""));
        Hand.Tap("Open Responsible Play");
        Hand.WaitFor("Keep it a game");
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_break_whose_answer_is_lost_is_told_all_the_same()
    {
        Open("Take a break");
        app.Http.FaultOf = path => path.Contains("self-exclude") ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap("24 hours");
        Hand.Tap("Confirm");
        Hand.WaitUntil(() => Find.First<ResponsibleHtmlPage>()!.Node.FindBelow(Prefix + "StatusText")!.Get<Label>()!.Text
            .StartsWith("Cool-off active until "), 60);
    }

    [Fact]
    public void The_end_of_a_break_is_written_in_English_on_a_French_machine_and_in_the_player_s_zone()
    {
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Lagos", TimeSpan.FromHours(1), null, null);
        var own = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("fr-FR");
        var line = RestrictionText.FormatRestrictionStatus(new(CoolOffUntil: "2099-03-02 14:05:00"), default);
        CultureInfo.CurrentCulture = own;
        Assert.Equal("Cool-off active until Mar 2, 2099 3:05 PM", line);
    }

    [Fact]
    public void The_end_of_a_break_is_a_French_date_in_French() => Assert.Equal(
        "Pause active jusqu'au 2 mars 2026 à 15:05",
        LudoMivelFrenchText.TranslateText("Cool-off active until Mar 2, 2026 3:05 PM"));

    [Theory]
    [InlineData("""{"success":false,"settings":null,"restriction":{"blocked":true}}""", null)]
    [InlineData("""{"settings":{},"restriction":{"blocked":"1"}}""", "A Responsible Play limit is active.")]
    [InlineData("""{"Settings":{"cool_off_until":"2001-01-01"},"restriction":null}""", "No restriction active")]
    public void A_blocked_player_is_never_told_that_nothing_is_in_force(string reply, string? line)
    {
        var status = ResponsiblePlayReplies.ParseStatus(new(true, 200, reply, ""));
        Assert.Equal(line,
            status.Success ? RestrictionText.FormatRestrictionStatus(status.Settings, status.Restriction) : null);
    }

    [Fact]
    public void The_legal_centre_is_searched_in_the_words_the_player_sees()
    {
        app.SignIn("Awa", language: "fr");
        app.Open(SceneNames.Home);
        LudoMivelAAAHomeController.Instance!.OpenLegal();
        Hand.WaitFor("LegalSearch");
        Hand.Fill("LegalSearch", " REMBOURS ");
        Assert.False(Hand.Sees("Topic_terms"));
        Hand.Tap("Topic_fair-play-refunds");
        Hand.Tap("LegalPublishedButton");
        Assert.EndsWith("/app-legal/?page=fair-play-refunds", ((BrowserStandIn)App.Device.Browser).Opened.Single());

        Hand.Back();
        Hand.Fill("LegalSearch", "xyz");
        Hand.WaitFor("Empty");
    }

    void Open(string page)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        LudoMivelAAAHomeController.Instance!.OpenResponsiblePlay();
        Hand.WaitFor("No restriction active");
        Hand.Tap(page);
    }
}
