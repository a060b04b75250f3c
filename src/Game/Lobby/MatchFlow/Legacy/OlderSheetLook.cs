/*
 * Colours a match-flow sheet for a mode and its stage copy, then fills and sizes the seats. Apply
 * picks the colours, paints the timer, progress bar, status and hero, and passes on to the pills,
 * the seats and the section heights. Parts are found by name below the panel. Nothing is
 * remembered between calls, so each stage paints the sheet afresh from what it is given. The
 * heights go through ConfigureStackSection of the layout utility.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Colours and seats of a sheet outside the match-flow scene. <see cref="LudoMivelAAAMatchFlowModeBranding"/> replaced
/// it; shown in "Legacy.MatchFlow.Copy".
/// </summary>
static class OlderSheetLook
{
    /// <summary>
    /// Section heights in canvas units. AroundList is the part of a section that is not the list,
    /// so four seats leave about 487.56 for the list and other modes about 292.54.
    /// </summary>
    const float ArenaSeats = 521.6915f, OtherSeats = 326.66666f, AroundList = 34.129353f;

    static readonly Color
        Muted = Color.Hex("#76727F"), Gold = Color.Hex("#FFD600"), GoldWaiting = Color.Hex("#FFE7AE"),
        Green = Color.Hex("#29D884"), GreenText = Color.Hex("#B9FFD9"), Orange = Color.Hex("#FF7A2F"),
        Blue = Color.Hex("#42A5FF"), BlueText = Color.Hex("#CCEAFF"), Red = Color.Hex("#FF4B5F"),
        Cyan = Color.Hex("#39C9FF"), CyanSoft = Color.Hex("#88E7FF");

    public static void Apply(Node panel, FlowMode mode, StageCopy copy)
    {
        var (isCombat, isReady) = (mode == FlowMode.Combat, copy.Step >= 4);
        // Arena is the one mode where the two differ: its bar is blue while its accent stays gold.
        var (accent, bar) = (isCombat ? Cyan : Gold, mode.IsArena ? Blue : isCombat ? Cyan : Gold);
        var timer = panel.MaybeBelow("MatchFlowTimerPillText");
        timer.Ink(!copy.TimerBlue ? Gold : isCombat ? CyanSoft : BlueText);
        (timer?.Parent).Paint(copy.TimerBlue ? (isCombat ? Cyan : Blue).WithAlpha(0.09f) : Gold.WithAlpha(0.1f));

        var fill = panel.MaybeBelow("MatchFlowProgressFill");
        fill.Paint(bar);
        // Stretches the fill to the top of its track; X stays as it was found.
        fill?.Box.AnchorMax = fill.Box.AnchorMax with { Y = 1 };
        var status = panel.MaybeBelow("MatchFlowDynamicStatus");
        if (isReady) status.Paint(Green.WithAlpha(0.08f), Green.WithAlpha(0.2f));
        else status.Paint(accent.WithAlpha(0.06f), accent.WithAlpha(0.18f));
        panel.MaybeBelow("MatchFlowStatusNumberText").Ink(isReady ? GreenText : isCombat ? CyanSoft : Gold);

        // Cup alone departs from the bar's colour.
        var hero = mode == FlowMode.Cup ? Orange : bar;
        panel.MaybeBelow("MatchFlowHero").Paint(hero, hero.WithAlpha(hero == Gold ? 0.28f : 0.3f));
        ApplyFlowPills(panel, copy);
        ApplySeats(panel, copy.Seats, mode.IsArena);
        SizeSeats(new(panel), mode.IsArena ? ArenaSeats : OtherSeats);
    }

    static void ApplyFlowPills(Node panel, StageCopy copy)
    {
        // Numbers count from 1 like the step, node names from 0. At step 2, pill 0 is green, pill
        // 1 gold and the rest muted.
        for (var number = 1; number <= copy.FlowPills.Length; number++)
        {
            var pill = panel.MaybeBelow($"MatchFlowStatusPill_{number - 1}");
            if (number < copy.Step) pill.Paint(Green.WithAlpha(0.08f), Green.WithAlpha(0.18f), GreenText);
            else if (number == copy.Step) pill.Paint(Gold.WithAlpha(0.1f), Gold.WithAlpha(0.2f), Gold);
            else pill.Paint(Color.White.WithAlpha(0.055f), Color.White.WithAlpha(0.075f), Muted);
        }
    }

    static void ApplySeats(Node panel, SeatRow[] rows, bool isArena)
    {
        foreach (var (index, row) in (panel.MaybeBelow("MatchFlowSeatList")?.Children.ToArray() ?? []).Index())
        {
            // Seats beyond the copy's rows are hidden, and skipped before their row would be
            // looked up.
            row.Active = index < rows.Length;
            if (!row.Active) continue;
            var seat = new SheetSeat(row);
            seat.Write(SheetSeatTexts.Shown(rows[index], index));
            // In arena the second seat is blue and the third red; the first and fourth are gold,
            // as are all seats in other modes.
            seat.Avatar.Paint((isArena, index) switch { (true, 1) => Blue, (true, 2) => Red, _ => Gold });
            if (rows[index].Waiting) seat.Badge.Paint(Gold.WithAlpha(0.1f), label: GoldWaiting);
            else seat.Badge.Paint(Green.WithAlpha(0.11f), label: GreenText);
        }
    }

    static void SizeSeats(SeatSection section, float height)
    {
        // A sheet whose summary has no layout hint keeps its own heights. A card or list without
        // one is passed as null and skipped.
        if (section.Summary?.Get<LayoutHint>() is null) return;
        foreach (var node in (Node?[])[section.Summary, section.Card, section.List])
            LudoMivelAAAMatchFlowPanelLayoutUtility.ConfigureStackSection(node?.Get<LayoutHint>()?.Box,
                node == section.List ? height - AroundList : height, flexibleWidth: true);
    }
}
