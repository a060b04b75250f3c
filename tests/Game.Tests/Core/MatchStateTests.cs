namespace LudoMivel.Game.Tests.CoreArea;

public sealed class MatchStateTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static void Play(string matchId) => GameplaySessionData.LoadFromMatchmakingResponse(
        new() { success = true, data = new() { match_id = matchId } });

    [Theory]
    [InlineData(0, 120)]
    [InlineData(-100, 60)]
    [InlineData(1000, 900)]
    [InlineData(int.MaxValue, 900)]
    public void A_ticket_holds_until_its_deadline(int left, int seconds)
    {
        GameplayResumeState.MarkPending("GameplayClean", "A", 1, left);
        App.Clock.Advance(seconds);
        Assert.True(GameplayResumeState.CanResumeNow("GameplayClean"));
        App.Clock.Advance(0.001);
        Assert.False(GameplayResumeState.CanResumeNow());
        Assert.False(GameplayResumeState.HasPendingResume);
    }

    [Fact]
    public void A_ticket_is_for_one_scene_and_one_match()
    {
        GameplayResumeState.MarkPending("GameplayClean", "A", 1, 0);
        Assert.False(GameplayResumeState.CanResumeNow("Other"));
        Assert.True(GameplayResumeState.CanResumeNow());
        Play("A");
        Assert.True(GameplayResumeState.CanResumeNow());
        Play("B");
        Assert.False(GameplayResumeState.CanResumeNow("Other"));
        Assert.True(GameplayResumeState.HasPendingResume);
        Assert.False(GameplayResumeState.CanResumeNow());
        Assert.False(GameplayResumeState.HasPendingResume);
    }

    [Fact]
    public void A_result_shows_only_while_one_is_pending()
    {
        PendingMatchResultState.MarkShowing();
        Assert.False(PendingMatchResultState.IsShowing);
        PendingMatchResultState.SetPending("5");
        PendingMatchResultState.MarkShowing();
        Assert.True(PendingMatchResultState.IsShowing);
        PendingMatchResultState.SetPending("5");
        Assert.False(PendingMatchResultState.IsShowing);
    }

    [Fact]
    public void Setting_one_settlement_aside_or_dropping_it_keeps_the_others()
    {
        static string Aside() => string.Concat(PendingSettlementState.AllSetAside.Select(each => each.PayloadJson));
        foreach (var (user, match, payload) in ((int, string, string)[])[(7, "1", "a"), (7, "2", "b"), (8, "2", "c")])
        {
            SignedIn.As(user);
            PendingSettlementState.SetPending(match, payload, "u", "t");
        }
        PendingSettlementState.SetAside();
        app.Restart();
        Assert.Equal("abc", Aside());
        PendingSettlementState.DropSetAside(PendingSettlementState.AllSetAside[1]);
        Assert.Equal("ac", Aside());
    }

    [Fact]
    public void A_newer_settlement_never_loses_an_older_one()
    {
        PendingSettlementState.SetPending("1", "first", "u", "t1");
        PendingSettlementState.MarkRetryAttempt();
        PendingSettlementState.MarkRetryFailed("HTTP 500");
        PendingSettlementState.SetPending("1", "first again", "u", "t1");
        Assert.Empty(PendingSettlementState.AllSetAside);
        Assert.Equal(0, App.Settings.GetInt("LW_PENDING_SETTLEMENT_RETRY_COUNT"));
        Assert.Equal("", App.Settings.GetText("LW_PENDING_SETTLEMENT_LAST_ERROR"));

        PendingSettlementState.SetPending("2", "second", "u", "t2");
        app.Restart();
        Assert.Equal(("2", "second", "t2"), (PendingSettlementState.PendingMatchId,
            PendingSettlementState.PendingPayloadJson, PendingSettlementState.PendingToken));
        var older = Assert.Single(PendingSettlementState.AllSetAside);
        Assert.Equal(("1", "first again", "t1"), (older.MatchId, older.PayloadJson, older.Token));
        PendingSettlementState.DropSetAside(older);
        Assert.Empty(PendingSettlementState.AllSetAside);
        Assert.True(PendingMatchResultState.HasPendingResultOrSettlement);
    }

    [Fact]
    public void A_plain_payload_of_an_older_release_moves_on_its_first_reading()
    {
        App.Settings.SetText("LW_PENDING_SETTLEMENT_PAYLOAD", "{\"a\":1}");
        Assert.Equal("{\"a\":1}", PendingSettlementState.PendingPayloadJson);
        Assert.False(App.Settings.Has("LW_PENDING_SETTLEMENT_PAYLOAD"));
        Assert.Equal("{\"a\":1}", PendingSettlementState.PendingPayloadJson);
    }

    [Fact]
    public void The_way_into_a_match_is_told_until_it_starts()
    {
        ModeEntryGameplayHandoff.MarkAlreadyLiveResume();
        Assert.True(ModeEntryGameplayHandoff.IsAlreadyLiveResume
            && ModeEntryGameplayHandoff.ShouldBypassGameplayWaiting);
        ModeEntryGameplayHandoff.Consume();
        Assert.False(ModeEntryGameplayHandoff.ShouldBypassGameplayWaiting);

        MatchmakingSelectionSession.SetPrizeRules("0", 2, null, "30.5", null, "score_then_position");
        Assert.Equal((2, "100", "30.5", "0"), (MatchmakingSelectionSession.GetWinnerCount(),
            MatchmakingSelectionSession.GetFirstPrizePercent(), MatchmakingSelectionSession.GetSecondPrizePercent(),
            MatchmakingSelectionSession.GetThirdPrizePercent()));
    }
}
