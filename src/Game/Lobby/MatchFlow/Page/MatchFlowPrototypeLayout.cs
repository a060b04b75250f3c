/*
 * Fills the matching page with the texts of the current mode and keeps its progress moving. Apply
 * runs Write before Place, since the placing depends on the written texts and on whether the
 * countdown is active. Write also copies from the source labels and decides isSweeping, which
 * Animate reads between passes to move the bar, the dot and the seats.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Lays the matching page out on the prototype's grid, and writes what the mode makes of it.</summary>
public sealed partial class MatchFlowPrototypeLayout
{
    /// <summary>
    /// Unknown stands for a missing value on the page, and Write also compares the split's source
    /// with it to leave that line empty.
    /// </summary>
    const string Unknown = "—", KeepOpen = "Please keep this screen open.";
    const double MetadataSeconds = 0.5;

    /// <summary>
    /// The time from which Write may refresh the duration again, and the mode it was last written
    /// for.
    /// </summary>
    double nextMetadata;
    FlowMode? metadataMode;
    bool isSweeping;

    /// <summary>
    /// When false, Apply leaves texts and places as they are; Animate does not ask for it.
    /// </summary>
    public bool Enabled { get; set; } = true;

    public required PrototypePage Page { get; init; }
    public required Graphic Background { get; init; }
    public required Box Safe { get; init; }
    public required Box Header { get; init; }
    public required Box Footer { get; init; }
    public required ScrollView Scroll { get; init; }
    public required Picture Emblem { get; init; }
    public required Label Caption { get; init; }

    public required Box Summary { get; init; }
    public required Label Prize { get; init; }
    public required Label Split { get; init; }
    public required Label PlayerCount { get; init; }
    public required Label DurationText { get; init; }

    public required Box Section { get; init; }
    public required Label RosterCount { get; init; }
    public required Box List { get; init; }

    /// <summary>The card with status, countdown and progress.</summary>
    public required Box Queue { get; init; }

    public required Picture Pulse { get; init; }
    public required Label Countdown { get; init; }
    public required Box Track { get; init; }
    public required Label QueueHint { get; init; }

    public required Box Info { get; init; }
    public required Label InfoTitle { get; init; }
    public required Label InfoText { get; init; }

    /// <summary>The sheet's word for the stage, or its countdown.</summary>
    public required Label PhaseSource { get; init; }

    public required Label DuelPrizeSource { get; init; }
    public required Label ArenaPrizeSource { get; init; }
    public required Label SplitSource { get; init; }

    /// <summary>The layout of the matching page that an object is on.</summary>
    public static MatchFlowPrototypeLayout? For(Node? node) =>
        (ScreenOwners.Of(node, ScreenKind.MatchFlow) as MatchflowReferenceView)?.Prototype;

    /// <summary>Over the board the lobby's panels are gone, and the stored match knows.</summary>
    public static string Duration(FlowMode mode)
    {
        // May be null before a configuration is loaded. The classic times then count as 0, and the
        // page shows a dash.
        var classic = LudoMivelAAAGameModeEntryConfigLoader.LastConfig;
        // The order decides: the running board's own time outranks every lobby setting, a free
        // match outranks the paid ones, and Elite is asked before Arena. A solo run gives 0, so
        // Write prefers the length from its terms.
        var seconds = mode.IsSolo ? 0
            : App.Scenes.Active?.Name == SceneNames.Gameplay ? GameplaySessionData.MatchTimeSeconds
            : DisplaysFreeMatch ? LudoMivelPracticeAcademyDefaults.MatchSeconds
            : mode.IsElite ? EliteMatchTime
            : mode.IsArena ? classic?.ArenaMatchTimeSeconds ?? 0
            : classic?.DuelMatchTimeSeconds ?? 0;
        return seconds < 1 ? Unknown : LudoMivelAAAGameModeEntryConfigLoader.FormatMatchDuration(seconds);
    }

    /// <summary>
    /// A label that the page's type list does not hold gets weight 400.
    /// </summary>
    public Font FontFor(Label text) =>
        ActivityPrototypeLayout.FontOf(Page.Types.Find(type => type.Text == text)?.Weight ?? 400);

    public void Apply(MatchflowReferenceView view)
    {
        if (!Enabled) return;
        Write(view, DisplayMode);
        Place(view, DisplayMode);
    }

    /// <summary>All that moves between two passes of <see cref="Apply"/>.</summary>
    public void Animate(MatchflowReferenceView view)
    {
        var now = App.Clock.RealTime;
        // The bar's left edge goes from 0 to 0.7 and back in 5 seconds. After 2.5 seconds it is at
        // 0.7, and with a width of 0.3 the bar just touches the right end.
        var from = isSweeping ? 0.7f - Math.Abs((float)(0.28 * now % 1.4) - 0.7f) : 0;
        // Outside a sweep the bar follows the sheet's own progress, but never gets thinner than
        // 0.02, so a sliver shows at zero.
        var width = isSweeping ? 0.3f : Math.Clamp(view.NativeProgress.AnchorMax.X, 0.02f, 1);
        MatchflowReferenceView.Put(view.Progress, from, 0, width, 1);
        // While sweeping, the dot's opacity swings between 0.3 and 1; otherwise it is solid.
        Pulse.Color = Pulse.Color.WithAlpha(isSweeping ? 0.65f + 0.35f * (float)Math.Sin(now * 4) : 1);
        foreach (var seat in view.Seats) seat.Animate();
    }

    /// <summary>
    /// Without an Elite panel this is 0, which Duration turns into a dash.
    /// </summary>
    static int EliteMatchTime =>
        Find.First<LudoMivelAAAElitePanelController>(inactive: true)?.ReferenceSelected.MatchTimeSeconds ?? 0;

    static (string Title, string Emblem) Brand(FlowMode mode) => mode switch
    {
        FlowMode.Arena => ("Arena", "Modes/arena"),
        FlowMode.EliteDuel => ("Duel Elite", "Modes/elite"),
        FlowMode.EliteArena => ("Arena Elite", "Modes/elite"),
        FlowMode.Cup => ("Mivel Cup", "Modes/mivelCup"),
        FlowMode.Combat => ("Global Combat", "Modes/globalCombat"),
        _ => ("Duel", "Modes/duel"),
    };

    void Write(MatchflowReferenceView view, FlowMode mode)
    {
        var (title, emblem) = Brand(mode);
        // Terms exist only for solo modes and may still be null; then title, entry, prize and
        // length each fall back to the general value.
        var run = mode.IsSolo ? SoloRunTerms.Of(mode) : null;
        (view.Title.Text, Emblem.Sprite) = (run?.Title ?? title, Art.Sprite(emblem));
        Caption.Text = mode.IsSolo ? "Preparing your next game."
            : mode.IsArena ? "Four players. Two winners." : "One opponent. One winner.";
        (view.EntryDetails.Text, PlayerCount.Text) = (run?.Entry ?? DisplayEntry.Or(Unknown), $"{mode.Seats}");
        Prize.Text = mode.IsSolo ? run?.Pool ?? Unknown
            : (mode.IsArena ? ArenaPrizeSource : DuelPrizeSource).Text.Or(Unknown);
        Split.Text = mode.IsArena && SplitSource.Text != Unknown ? SplitSource.Text : "";
        // The duration is renewed twice a second at most, as finding it can mean a search for the
        // Elite panel. A change of mode does not wait.
        if (App.Clock.RealTime >= nextMetadata || mode != metadataMode)
            (nextMetadata, metadataMode, DurationText.Text) =
                (App.Clock.RealTime + MetadataSeconds, mode, run?.Length ?? Duration(mode));

        // The player's own seat counts without being asked, and the range covers only the other
        // seats of this mode. It needs at least mode.Seats entries in view.Seats, or it throws.
        var occupied = 1 + view.Seats[1..mode.Seats].Count(seat => seat.IsOccupied);
        // The larger count wins: with two seats filled on the page and three players known to the
        // search, an Arena reads "3 of 4 players".
        RosterCount.Text =
            $"{Math.Max(occupied, LudoMivelAAAMatchFlowLiveRoster.GetSearchOccupancy(mode))} of {mode.Seats} players";

        var phase = PhaseSource.Text.Trim();
        // The exclamation mark is dropped for the test only, so "GO!" is checked as "GO" but shown
        // in full. Place reads this state to make room for the countdown.
        Countdown.Node.Active = LudoMivelAAAMatchFlowViewBinder.IsCountdown(phase.TrimEnd('!'));
        Countdown.Text = phase;
        // Either text is enough: while the phase or the status reads as waiting, the bar sweeps
        // instead of showing progress.
        isSweeping = MatchflowSeat.ReadsWaiting(phase) || MatchflowSeat.ReadsWaiting(view.Status.Text);
        Pulse.Color = isSweeping ? ActivityPrototypeLayout.Gold : ActivityPrototypeLayout.Green;
        QueueHint.Text = view.Timer.Text.IsBlank() ? KeepOpen : $"{view.Timer.Text} · {KeepOpen}";
        (InfoTitle.Text, InfoText.Text) = mode.IsSolo
            ? ("No opponent needed", "Your run starts as soon as the board is ready.")
            : DisplaysFreeMatch ? ("No entry fee", "A free game counts only once it has started.")
            : ("Your entry is protected", "If the match does not start, it comes back to you.");
    }
}
