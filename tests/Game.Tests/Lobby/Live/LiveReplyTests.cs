using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelTournamentLifecycleCache;
using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>How home reads what backends of other shapes send.</summary>
public sealed class LiveReplyTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("""{"play_balance":1250.456,"coins":"7","coin_balance_label":"9 WC"}""", "D1,250.46", "7", "")]
    [InlineData("""{"cash_balance":5,"cash_balance_label":"D 5","coin_balance_label":"9 Coins"}""", "D 5", "9", "")]
    [InlineData("""{"bank":{"name":"Trust"},"player":{"name":"Awa"}}""", "—", "—", "Awa")]
    public void A_wallet(string reply, string cash, string coins, string name) =>
        Assert.Equal(new("GM", "GMD", cash, coins, name), WalletFigures.Read(reply));

    [Theory]
    [InlineData("""{"online_players":3,"counts":{"online_now":"1234"}}""", "1234")]
    [InlineData("""{"online_now":12345}""", "12.3K")]
    [InlineData("""{"online_now":1500000}""", "1.5M")]
    [InlineData("""{"online_now":-4}""", "0")]
    public void Players_online(string reply, string shown) =>
        Assert.Equal(shown + " Online Now", LiveCounts.Read(reply).OnlineText);

    [Theory]
    [InlineData("""{"prize_pool_label":"Win D5,000 today"}""", "D5,000")]
    [InlineData("""{"data":{"banners":[{"key":"duel","title":"D9"},{"key":"cup","title":"Round 2: ₦10"}]}}""", "₦10")]
    [InlineData("""{"prize_pool":7500}""", "D7500")]
    [InlineData("{}", "")]
    public void The_cup_s_prize(string reply, string prize) =>
        Assert.Equal(prize, CupPrize.In(Json.Read<BackendHeroResponse>(reply), reply));

    [Theory]
    [InlineData("""{"state":"READY"}""", DailyBonusCardState.Claim)]
    [InlineData("""{"claimable":true,"claimed_today":"1"}""", DailyBonusCardState.Share)]
    [InlineData("""{"success":"0","claimable":true}""", DailyBonusCardState.Share)]
    public void The_bonus_card(string reply, DailyBonusCardState state)
    {
        var card = Stand("DailyBonusCard").Add<LudoMivelDailyBonusCardBinder>();
        card.ApplyBackendJson(reply);
        Assert.Equal(state, card.CurrentState);
    }

    [Fact]
    public void A_snapshot_without_balances_leaves_those_on_show()
    {
        var root = Stand("Lobby").Carrying<LudoMivelHomeSnapshotService>();
        var cash = root.Item("CashBalanceText").Write("D40", 30, Font.Bold, Color.White);
        var badge = root.Item("Badge").Item("BadgeText").Write("", 30, Font.Bold, Color.White);
        var binder = root.Add<LudoMivelHomeBackendBinder>();
        binder.Refresh();
        Assert.Equal(("D40", false), (cash.Text, badge.Node.IsActive));
        binder.Apply(new() { cash_balance_label = "D7", unread_notifications = 100 });
        Assert.Equal(("D7", "99+", true), (cash.Text, badge.Text, badge.Node.IsActive));
    }

    [Theory]
    [InlineData("PAYOUT-COMPLETED", "", Settled), InlineData("registration_open", "", Upcoming)]
    [InlineData("results", "", Ended), InlineData("", "view_result", Ended), InlineData("", "", Live)]
    [InlineData("ended_unsettled", "", Ended), InlineData("inactive", "", Ended), InlineData("incomplete", "", Live)]
    public void An_event_s_stage(string status, string action, LudoMivelTournamentLifecycleStage stage) =>
        Assert.Equal(stage, ResolveStatus(status, action));

    [Theory]
    [InlineData(" 7 ", "ended", true), InlineData("8", "ended", false), InlineData("8", "live", false)]
    [InlineData("8", "upcoming", true), InlineData("7", "upcoming", false), InlineData(" ", "live", true)]
    public void A_settled_event_is_kept_until_the_contest_has_moved_on(string id, string status, bool isKept)
    {
        ObserveLocalCup(new() { event_id = "7", status = "settled" });
        ObserveLocalCup(new() { event_id = id, status = status });
        Assert.Equal(isKept, HasLocalCupSettledEvent);
        LudoMivelSession.CountryCode = "NG";
        Assert.False(HasLocalCupSettledEvent);
    }

    [Fact]
    public void An_event_s_own_tiers_keep_their_places() => Assert.Equal(["1. Prize Tier", "3. Bronze", "Prize Pool"],
        ContestInfo.Cup.Tell(new() { prize_tiers = [new(), null, new() { title = "Bronze" }], prize_pool_label = "D9" })
            .Tiers.Select(row => row.Title));

    static Node Stand(string name) => App.Scenes.Show("Test", _ => new Node(name)).Roots[0];
}
