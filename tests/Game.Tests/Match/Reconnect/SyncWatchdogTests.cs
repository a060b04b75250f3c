/*
 * Exercises a watchdog that shows an overlay while a match's players sync, counts down 30 seconds,
 * then asks the backend to cancel and goes home. Watch builds the node tree and the watchdog; the
 * tests then pass time or press the button and read the overlay, the settings and the requests.
 * The cases where it must keep out of the way are a solo run and a match that has started. The
 * last test checks that the gameplay scene does not contain it.
 */
using Wyvorn = LudoMivel.Game.Legacy.Wyvorn;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The older watchdog of a match's start.</summary>
public sealed class SyncWatchdogTests : IDisposable
{
    const string Cancel = "match/cancel-unsynced-match.php";

    readonly Phone phone = new();
    Wyvorn.GameplaySyncTimeoutController watchdog = null!;

    public void Dispose() => phone.Dispose();

    Wyvorn.SyncOverlay Overlay => watchdog.Overlay;

    /// <summary>
    /// The nodes must exist before the watchdog is added, because the title and countdown labels
    /// are not assigned here and have to be found in the tree. Their parent is switched off, so the
    /// search must reach inactive nodes too. The timer, slider and button are handed over in the
    /// callback.
    /// </summary>
    void Watch(string matchId = "77", Action<Wyvorn.LudoMatchState>? match = null)
    {
        App.Settings.SetText("active_match_id", matchId);
        App.Settings.SetText("pending_result_match_id", matchId);
        phone.Open("LoginScene");
        var overlays = new Node("LudoWyvorn_Gameplay_AAA_SectionedHUD").Filled("03_Sync_Loading_Overlays");
        var overlay = overlays.Filled("SyncOverlay");
        overlays.Active = false;
        foreach (var name in (string[])["Title", "PreparingStatusText", "Countdown"]) overlay.Filled(name).Add<Label>();
        if (match is not null) new Node("Match").Add(match);
        watchdog = new Node("Watchdog").Add<Wyvorn.GameplaySyncTimeoutController>(made =>
        {
            made.Overlay.GameplayTimerRoot = new Node("Timer");
            made.Overlay.ProgressSlider = new Node("Progress").Add<Slider>();
            made.Overlay.CancelButton = new Node("Cancel").Add<Button>();
        });
        phone.Pass(0.05);
    }

    [Fact]
    public void A_match_that_does_not_start_is_counted_down_cancelled_and_left_whatever_the_backend_says()
    {
        phone.Answer(Cancel, 500, "");
        Watch();
        // With the 0.05 seconds from Watch, 12.35 of 30 have passed: 17.65 remain, shown rounded
        // up as 18, and the slider stands at 12.35 / 30, about 0.41.
        phone.Pass(12.3);
        Assert.True(Overlay.OverlayRoot!.IsActive && !Overlay.GameplayTimerRoot!.Active);
        Assert.Equal(("MATCH FOUND!", "18", "Cancelling in 18s if sync does not complete."),
            (Overlay.TitleText!.Text, Overlay.CountdownText!.Text, Overlay.DetailText!.Text));
        Assert.Equal(0.41, Overlay.ProgressSlider!.Share, 0.01);
        Assert.Empty(phone.Sent(Cancel));

        // This makes 30.35 seconds, just past the limit, so the single cancel request has gone
        // out.
        phone.Pass(18);
        Assert.Equal("SYNC FAILED", Overlay.TitleText.Text);
        Assert.Equal("auth_token=token-101&match_id=77&reason=sync_timeout&source=gameplayclean_overlay",
            Phone.TextOf(Assert.Single(phone.Sent(Cancel))));
        phone.Pass(1.2);
        // The backend answered 500, yet the player goes home and both stored match ids are
        // cleared.
        Assert.Equal(Phone.Home, App.Scenes.Active!.Name);
        Assert.Equal("", App.Settings.GetText("active_match_id") + App.Settings.GetText("pending_result_match_id"));
    }

    [Theory]
    [InlineData("77", 1)]
    [InlineData(" ", 0)]
    public void The_button_cancels_once_and_only_a_known_match(string matchId, int requests)
    {
        // A blank id sends no request but still leads home. With a known one, the second press
        // must not send another.
        Watch(matchId);
        Overlay.CancelButton!.Clicked.Raise();
        Overlay.CancelButton.Clicked.Raise();
        phone.Pass(1.5);
        Assert.Equal((requests, Phone.Home), (phone.Sent(Cancel).Length, App.Scenes.Active!.Name));
    }

    /// <summary>
    /// With no stored player count, 0 here, the text falls back to two players.
    /// </summary>
    [Theory]
    [InlineData(4, "Syncing players... 0/4 ready")]
    [InlineData(0, "Syncing players... 0/2 ready")]
    public void It_counts_the_players_of_the_older_record(int players, string status)
    {
        App.Settings.SetInt("active_match_max_players", players);
        Watch(match: _ => { });
        // Without a detail label the count has to appear in the status label.
        Overlay.DetailText = null;
        phone.Pass(0.2);
        Assert.Equal(status, Overlay.StatusText!.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_stands_aside_for_a_solo_run_and_for_a_started_match(bool solo)
    {
        if (solo) LocalCupSessionData.SaveRun(new(9, 5, "key", 30));
        // Each case has one reason to stand aside: the solo run's match has not started, and the
        // started match has no run.
        Watch(match: match => match.MatchStarted = solo ? 0 : 1);
        phone.Pass(35);
        Assert.True(!Overlay.OverlayRoot!.Active && Overlay.GameplayTimerRoot!.Active);
        // A started match switches the watchdog off for good measure of the test, while a solo run
        // leaves it enabled but silent, even after 35 seconds.
        Assert.Equal(!solo, watchdog.Enabled);
        Assert.Empty(phone.Sent(Cancel));
    }

    [Fact]
    public void No_scene_of_the_app_carries_it()
    {
        App.Scenes.Show(SceneNames.Gameplay, GameplayCleanScene.Entry.Build);
        // Finding the launcher first proves that the scene was really built, so the null below
        // means something.
        Assert.NotNull(Find.First<GameplaySessionLauncher>(inactive: true));
        Assert.Null(Find.First<Wyvorn.GameplaySyncTimeoutController>(inactive: true));
    }
}
