/*
 * Covers the small parts of the contest panels: title, attempts, times, sheets, countdown and the
 * leaderboard after a run. The first three tests call the text helpers directly. The others
 * register the gallery's scenes before starting the app in one of them, since the start names a
 * scene that must be known by then. Short waits between steps give the panel time to follow a
 * change.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class CupPiecesTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// A last word equal to the second argument takes that argument's spelling, so CUP becomes Cup.
    /// A single word stays on the first line, and null gives two empty ones.
    /// </summary>
    [Theory]
    [InlineData("MIVEL CUP", "MIVEL", "Cup"), InlineData(" Ridero \n Var ", "Ridero", "Var")]
    [InlineData("New Year Cup 2027", "New Year Cup", "2027"), InlineData("Cup", "Cup", ""), InlineData(null, "", "")]
    public void A_title_breaks_before_its_last_word(string? title, string one, string two) =>
        Assert.Equal((one, two), CupTitle.Split(title, "Cup"));

    /// <summary>
    /// Three readers count differently. The card and the combat panel subtract, so 5 with 2 used
    /// leaves 3, and 3 with 5 used stops at 0. The older panel shows the remaining field over the
    /// maximum, hence 0/5, and a dash when the player's state is unknown. Without a maximum, the
    /// remaining field decides.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 0, true, "3 of 5", "0/5", 3), InlineData(5, 0, 0, false, "5 of 5", "—", 5)]
    [InlineData(3, 5, -1, true, "0 of 3", "0/3", 0), InlineData(0, 0, 4, true, "4", "4", 4)]
    [InlineData(0, 0, 0, true, "0", "—", 0), InlineData(0, 0, 0, false, "—", "—", null)]
    public void Attempts_left(int most, int used, int left, bool known, string card, string older, int? combat)
    {
        LocalCupEventDto contest =
            new() { max_attempts = most, attempts_used = used, attempts_remaining = left, has_player_state = known };
        Assert.Equal(card, LudoMivelLocalCupV5Controller.FormatAttemptsLeftForV5(contest));
        Assert.Equal(older, LudoMivelAAARideroVarPanelController.BuildAttemptsLeftValue(contest));
        Assert.Equal(combat, LudoMivelAAAGlobalCombatPanelController.AttemptsLeft(contest));
    }

    /// <summary>
    /// The zone is fixed at one hour ahead, so 18:30 shows as 19:30. A time without a zone counts
    /// as UTC, text that is no time is only trimmed, and an empty one gives the fallback.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05T18:30:00Z", "Jan 5 · 19:30"), InlineData("2026-01-05 18:30:00", "Jan 5 · 19:30")]
    [InlineData(" soon ", "soon"), InlineData("", "pending")]
    public void A_time_is_shown_in_the_zone_of_the_device(string time, string shown)
    {
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("ahead", TimeSpan.FromHours(1), null, null);
        Assert.Equal(shown, CupTexts.Stamp(time, "MMM d · HH:mm", "pending"));
    }

    [Fact]
    public void An_older_panel_scrolls_only_its_list_and_opens_a_sheet_that_was_asked_for_while_it_was_away()
    {
        App.Scenes.Register(CupGallery.Entries);
        App.Start(LoadHooks.All, "Legacy.Cup.Grid");
        Hand.Wait(0.2);
        var panel = Find.First<CupPanelController>()!;
        Assert.Equal(392, Find.Any("GlobalCombatPanelHead")!.Box.Height);
        Assert.Equal([false, true], panel.Node.AllBelow<ScrollView>().Select(scroll => scroll.Vertical));

        // The sheet is requested while the panel is inactive, so the request has to be kept until
        // the panel comes back.
        panel.Node.Active = false;
        panel.OpenSheet("CupInfoSheet");
        panel.Node.Active = true;
        Hand.Wait(0.5);
        Hand.Tap("CombatInfoTabRulesButton");
        Assert.True(panel.CaptureSceneState<LudoMivelGlobalCombatSceneState>().RulesVisible);
        Hand.Tap("CombatInfoSheetCloseButton");
        Hand.Wait(0.5);
        // False means that there was nothing left to close, as the sheet is already gone; the
        // panel itself stays.
        Assert.False(panel.TryHandleBack());
        Assert.True(Hand.Sees("CombatMainButton"));
    }

    [Fact]
    public void A_short_line_follows_the_countdown_and_the_rules_rise_and_fall()
    {
        App.Scenes.Register(CupGallery.Entries);
        App.Start(LoadHooks.All, "Cup.Countdown");
        Hand.Wait(0.2);
        var mirror = Find.First<LudoMivelGlobalCombatUiMirror>()!;
        Assert.Equal("Starts in 02:10:05", mirror.smallTimerText!.Text);
        // Without a label the line falls back to "Ends in", and a bare dash as the value empties
        // it altogether.
        mirror.timerLabelText!.Text = "";
        Hand.Wait(0.1);
        Assert.Equal("Ends in 02:10:05", mirror.smallTimerText.Text);
        mirror.timerValueText!.Text = " - ";
        Hand.Wait(0.1);
        Assert.Equal("", mirror.smallTimerText.Text);

        Hand.Tap("Rules");
        Hand.WaitFor("Only your highest valid score is ranked");
        Hand.Tap("Close");
        Assert.False(Hand.Sees("Only your highest valid score is ranked"));
    }

    [Fact]
    public void After_a_run_an_older_panel_without_its_event_says_so_in_the_leaderboard()
    {
        App.Scenes.Register(CupGallery.Entries);
        App.Start(LoadHooks.All, "Legacy.Cup.Hero");
        Hand.Wait(0.2);
        // The finished run is noted before the leaderboard opens, and the binder is made sure of,
        // so that the sheet has a run to look up an event for.
        LudoMivelLocalCupRunState.SaveReturnLeaderboardContext("5", 400);
        var panel = Find.First<CupPanelController>()!;
        panel.Node.GetOrAdd<LudoMivelAAARideroVarPanelBackendBinder>();

        panel.AfterOpen(new("CupLeaderboardSheet"));
        Hand.Wait(7);
        Assert.True(Hand.Sees("Could not load cup event for leaderboard."));
    }

    public void Dispose() => app.Dispose();
}
