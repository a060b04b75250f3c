/*
 * Brings a built match-flow sheet back to its compact look and repeats this at a short interval,
 * so that whatever changed in between is overwritten. A pass runs through ApplyNow, which reads
 * the seat count off the sheet's title and hands it to the hero and seat steps. Parts are looked
 * up by name on every pass, and one that is absent is passed over. Only the time of the next pass
 * and the last seat count are kept in between. Seat texts are read from the labels and written
 * back, so the rules must give the same result when fed their own output.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Holds a sheet outside the match-flow scene to its compact look. <see cref="LudoMivelAAAMatchFlowModeBranding"/>
/// replaced it; shown in "Legacy.MatchFlow.Compact".
/// </summary>
[Single, Order(10000)]
public sealed class LudoMivelAAAMatchFlowCompactRuntimeGuard : Component
{
    /// <summary>
    /// Seconds on App.Clock.RealTime.
    /// </summary>
    const double RefreshInterval = 0.12;

    static readonly Color
        DarkInk = Color.Hex("#11120E"), Cream = Color.Hex("#FFF8EA"), Soft = Color.Hex("#C8C0B4"),
        Gold = Color.Hex("#FFD600"), GoldSoft = Color.Hex("#FFF0AE"), GreenSoft = Color.Hex("#B9FFD9"),
        BlueSoft = Color.Hex("#CCEAFF"), Card = Color.Hex("#202020"), CardRaised = Color.Hex("#2A2A2A"),
        Done = new(0.2f, 0.75f, 0.46f, 0.18f);

    static readonly (string Name, Color Fill)[] Palette =
    [
        ("MatchFlowCard", Card), ("MatchFlowDynamicStatus", Color.Hex("#332D16")),
        ("MatchFlowSeatCard", Card.WithAlpha(0.98f)), ("MatchFlowProtection", Color.Hex("#153756")),
        ("ProgressTrack", Color.White.WithAlpha(0.14f)),
    ];

    static readonly string[]
        PillWords = ["Searching", "Found", "Sync", "Start"],
        KeyTexts = ["Title", "TimerPill", "ProgressNum", "StatusTitle", "StatusDesc", "ProtectTitle", "ProtectText"];

    double nextRefresh;
    /// <summary>
    /// No title yields -1, so the first pass always rebuilds the layout.
    /// </summary>
    int lastExpectedRows = -1;

    public void ApplyNow()
    {
        // OnEnable makes the same check, but ApplyNow is public and can be called while the
        // component is disabled.
        if (LudoMivelAAAMatchFlowSceneRuntime.IsAuthoredDirectPanel(Node)) return;
        var title = $"{Part("MatchFlowTopTitleText").Reads} {Part("MatchFlowTitleText").Reads}";
        // Arena is tested first, so a title with both "arena" and "cup" gives 4 rows. A title with
        // none of these words, or no title at all, gives 2.
        var rows = title.HoldsAny("arena") ? 4 : title.HoldsAny("cup", "combat", "solo", "run flow") ? 1 : 2;
        foreach (var (name, fill) in Palette) Part(name).Paint(fill);
        // Only a fill that has faded below 0.95 alpha turns gold; a more solid one keeps the
        // colour it was given.
        if (Part("MatchFlowProgressFill")?.Get<Picture>() is { Color.A: < 0.95f } faded) faded.Color = Gold;
        RepairHero(rows);
        Restyle(Part("MatchFlowSpinner")?.MaybeBelow("Emoji"), Cream, 16, 34, "...")?.CharacterSpacing = 8;
        RepairPills();
        Restyle(Part("ProtectIcon")?.MaybeBelow("Label"), BlueSoft, 7, 14, "SAFE");
        RepairSeats(rows);
        // Raises the alpha to 1 and keeps the hue, so colours set elsewhere survive.
        foreach (var name in KeyTexts)
            if (Part($"MatchFlow{name}Text")?.Get<Label>() is { } text)
                (text.Color, text.TakesHits) = (text.Color.WithAlpha(1), false);
        // Seats appear or vanish only when the count changes, so other passes skip the rebuild.
        if (rows != lastExpectedRows) Layout.Rebuild(Box);
        lastExpectedRows = rows;
    }

    protected override void OnEnable()
    {
        // Disabling also ends the repeated passes of OnLateUpdate.
        if (LudoMivelAAAMatchFlowSceneRuntime.IsAuthoredDirectPanel(Node)) Enabled = false;
        else ApplyNow();
    }

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime < nextRefresh) return;
        nextRefresh = App.Clock.RealTime + RefreshInterval;
        ApplyNow();
    }

    Node? Part(string name) => Node.MaybeBelow(name);

    void RepairHero(int rows)
    {
        var (stage, title) = (Part("HeroMivelStage"), Part("MatchFlowHeroTitleText"));
        stage?.GetBelow<LudoMivelAAASpinner>(inactive: true)?.Enabled = false;
        Restyle(stage?.MaybeBelow("Emoji"), DarkInk, 13, 30, rows switch { 4 => "4P", 1 => "RUN", _ => "1V1" });
        // The title's own alignment is passed in, because Restyle would otherwise centre it.
        Restyle(title, DarkInk, 18, 34, align: title?.Get<Label>()?.Align ?? default)?.Node.Active = true;
        title.HoldHeight(40);
        if (Part("MatchFlowHeroSubText")?.Get<Label>() is { } sub)
            (sub.Color, sub.Wrap, sub.Overflow) = (DarkInk, true, TextOverflow.Free);
    }

    void RepairPills()
    {
        // The step comes from the number printed on the sheet: "7" becomes 4, "0" becomes 1, and
        // text that is no number counts as 1.
        var step = int.TryParse(Part("MatchFlowStatusNumberText").Reads, out var read) ? Math.Clamp(read, 1, 4) : 1;
        foreach (var (index, word) in PillWords.Index())
        {
            if (Part($"MatchFlowStatusPill_{index}") is not { } pill || pill.MaybeBelow("Label") is not { } label)
                continue;
            // Index counts from 0 and step from 1. At step 2, pill 0 gives -1 and is done, pill 1
            // gives 0 and is current, and pills 2 and 3 are still to come.
            var (fill, ink) = (index + 1 - step) switch
            {
                0 => (Gold.WithAlpha(0.26f), GoldSoft),
                < 0 => (Done, GreenSoft.WithAlpha(0.78f)),
                _ => (Color.White.WithAlpha(0.1f), Cream.WithAlpha(0.78f)),
            };
            pill.Paint(fill);
            // The word from PillWords only stands in for a label without text.
            Restyle(label, ink, 7, 16, label.Reads.Or(word))?.Box.Stretch(4, 1, 4, 1);
        }
    }

    void RepairSeats(int rows)
    {
        if (Part("MatchFlowSeatList") is not { } list) return;
        var (column, height) = (list.Get<ColumnGroup>(), 0f);
        foreach (var (index, seat) in SheetSeat.Of(Node))
        {
            var hint = seat.Row.Get<LayoutHint>();
            // A surplus seat is both hidden and ignored by the layout; the flag is cleared again
            // when the mode needs the seat.
            hint?.Ignore = index >= rows;
            seat.Row.Active = index < rows;
            if (!seat.Row.Active) continue;
            // A seat without a layout hint counts with its current box height, and with at least
            // 1.
            height += hint is null ? Math.Max(1, seat.Row.Box.Height) : Math.Max(hint.MinHeight, hint.PreferredHeight);
            RepairSeat(seat, index == 0, isSolo: rows == 1);
        }
        // Two rows of 60 with a spacing of 8 and a padding of 10 above and below give 120 + 8 + 20
        // = 148.
        height += column is null ? 0 : column.Spacing * (rows - 1) + column.Padding.Top + column.Padding.Bottom;
        SetHeight(list, height);
        // The list's parent needs its own padding on top of the list; the node above it then gets
        // that same height.
        if (list.Parent?.Get<ColumnGroup>() is { } card) height += card.Padding.Top + card.Padding.Bottom;
        SetHeight(list.Parent, height);
        SetHeight(list.Parent?.Parent, height);
    }

    static void RepairSeat(SheetSeat seat, bool isLocal, bool isSolo)
    {
        var (name, subtitle, badge) = (seat.Name.Reads, seat.Subtitle.Reads, seat.BadgeText.Reads);
        // Whether a seat waits is judged by the texts it shows now. The local seat never waits,
        // whatever it says.
        var waits = !isLocal
            && $"{name} {subtitle} {badge}".HoldsAny("wait", "search", "opponent", "player 2", "player 3", "player 4");
        if (isLocal || waits)
        {
            if (name.Word() is "" or "player" or "waiting" or "?" or "...") name = isLocal ? "You" : "Opponent";
            if (subtitle.Word() is "" or "waiting" || (isLocal && subtitle.HoldsAny("waiting")))
                subtitle = waits ? "Waiting for player" : isSolo ? "Solo run ready" : "Ready to play";
            if (badge.IsBlank() || badge.HoldsAny("search", "wait")) badge = waits ? "Searching" : "Ready";
        }
        seat.Row.Paint(isLocal ? CardRaised : Card);
        if (seat.Row.MaybeBelow("SeatText")?.Get<LayoutHint>() is { } text)
            (text.FlexibleWidth, text.MinWidth) = (1, 0);
        Restyle(seat.Name, Cream, 10, 19, name, TextAlign.Left)?.Node.Active = true;
        Restyle(seat.Subtitle, Soft, 8, 15, subtitle, TextAlign.Left, FontStyle.Normal)?.Node.Active = true;
        seat.Badge.Paint(waits ? Gold.WithAlpha(0.18f) : Done);
        // Widths are only ever raised: a preferred 80 becomes 112, while 120 stays.
        if (seat.Badge?.Get<LayoutHint>() is { } room)
            (room.PreferredWidth, room.MinWidth) = (Math.Max(room.PreferredWidth, 112), Math.Max(room.MinWidth, 92));
        Restyle(seat.BadgeText, waits ? GoldSoft : GreenSoft, 7, 15, badge)?.Box.Stretch(4, 1, 4, 1);
        seat.Avatar.Paint(isLocal ? Gold : waits ? Gold.WithAlpha(0.9f) : GoldSoft);
        // With no name label there may be no name to shorten, so "Player" stands in and gives
        // "PL".
        Restyle(seat.Initials, DarkInk, 8, 18, waits ? "..." : Initials(seat.Name is null ? name.Or("Player") : name));
    }

    /// <summary>
    /// "Anna Maria" gives "AM", "anna" gives "AN", and an empty name gives "P".
    /// </summary>
    static string Initials(string name) =>
        (name.Or("P").Split([' ', '-', '_'], StringSplitOptions.RemoveEmptyEntries) is [var first, var second, ..]
            ? $"{first[0]}{second[0]}"
            : string.Concat(name.Or("P").Take(2))).ToUpperInvariant();

    static void SetHeight(Node? node, float height)
    {
        // Nothing measured means nothing to hold, so the node keeps its height.
        if (height <= 0) return;
        node?.Get<LayoutHint>()?.Ignore = false;
        node.HoldHeight(height);
    }

    /// <summary>One line that shrinks between two sizes.</summary>
    static Label? Restyle(Node? node, Color ink, float least, float most, string? text = null,
        TextAlign align = TextAlign.Center, FontStyle style = FontStyle.Bold)
    {
        // Returns null when there is no label, so callers can chain further changes with "?.". A
        // null text leaves the label's own.
        if (node?.Get<Label>() is not { } label) return null;
        (label.Text, label.Color, label.TakesHits) = (text ?? label.Text, ink, false);
        (label.Align, label.FontStyle, label.Wrap, label.Overflow) = (align, style, false, TextOverflow.Ellipsis);
        (label.AutoSize, label.MinSize, label.MaxSize) = (true, least, most);
        return label;
    }
}
