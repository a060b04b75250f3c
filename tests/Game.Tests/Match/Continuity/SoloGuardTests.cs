namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A contest run stands still while the backend cannot confirm it.</summary>
public sealed class SoloGuardTests : IDisposable
{
    const string Checkpoint = "local-cup/checkpoint.php";

    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    static bool IsBlocked => LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked;

    void Play()
    {
        LocalCupSessionData.SaveRun(new(9, 5, "key", 30));
        LocalCupSessionData.SetLobbySnapshot(9, "D 100", 0, null);
        phone.Answer(Checkpoint, 200, """{"success":true}""");
        phone.Open(Phone.Board);
        phone.StartSoloBoard();
    }

    [Fact]
    public void A_run_is_confirmed_every_five_seconds_and_three_failures_freeze_it()
    {
        Play();
        phone.PassUntil(() => phone.Sent(Checkpoint).Length == 3, atMost: 16);
        Assert.InRange(App.Clock.RealTime, 13, 16);

        // A success in between forgives two failures.
        phone.Answer(Checkpoint, 500, "");
        phone.PassUntil(() => phone.Sent(Checkpoint).Length == 5, atMost: 8);
        phone.Answer(Checkpoint, 200, """{"success":true}""");
        phone.PassUntil(() => phone.Sent(Checkpoint).Length == 6, atMost: 3);
        phone.Answer(Checkpoint, 500, "");
        phone.PassUntil(() => IsBlocked, atMost: 12);
        Assert.Equal(9, phone.Sent(Checkpoint).Length);
        Assert.True(LudoMivelSoloContestConnectivityGuard.ShouldFreezeSimulation());
        Assert.True(LudoMivelReconnectContext.HasPending);
        phone.Pass(1);
        Assert.Equal(Phone.Home, App.Scenes.Active!.Name);
        Assert.False(IsBlocked);
    }

    [Fact]
    public void An_answer_that_comes_too_late_changes_nothing()
    {
        Play();
        phone.Answer(Checkpoint, 200, null);
        phone.Pass(25);
        Assert.False(IsBlocked);
        phone.Pass(40);
        Assert.Equal(Phone.Home, App.Scenes.Active!.Name);
    }

    [Theory]
    [InlineData(401, "LoginScene")]
    [InlineData(403, Phone.Board)]
    public void A_refused_sign_in_freezes_it_at_once(int status, string scene)
    {
        Play();
        phone.Answer(Checkpoint, status, "");
        phone.Pass(5);
        Assert.Equal(scene, App.Scenes.Active!.Name);
    }

    [Fact]
    public void A_scene_without_its_line_to_the_backend_gets_a_new_one()
    {
        Play();
        Find.First<LudoMivelBackendClient>()!.DestroyNow();
        phone.Pass(16);
        Assert.Equal((Phone.Board, false), (App.Scenes.Active!.Name, IsBlocked));
        Assert.NotEmpty(phone.Sent(Checkpoint));
    }

    [Fact]
    public void Nothing_is_frozen_while_the_player_gives_the_run_up_or_outside_a_run()
    {
        Play();
        LudoMivelLocalCupQuitHandler.Instance.MarkExplicitQuitRequested();
        LudoMivelSoloContestConnectivityGuard.NotifyAuthoritativeTurnConflict("SCORE_CHAIN_MISMATCH");
        Assert.False(IsBlocked);
        App.Settings.DeleteAll();
        LudoMivelSoloContestConnectivityGuard.NotifyStartupInitializationFailure("x");
        Assert.True(LudoMivelSoloContestConnectivityGuard.EnsureOnlineForInput());
        Assert.False(IsBlocked);
    }
}
