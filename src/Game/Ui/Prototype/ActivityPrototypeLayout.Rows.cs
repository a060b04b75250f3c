/*
 * Rows walks the list's active children in order with a running y in prototype pixels and answers
 * the page height at which the list ends, which decides where the pager goes. Each row loses its
 * competing writers, gets its face, and is then placed by Notice or HistoryRow, whose heights
 * follow from the measured text. Both rely on PlaceCopy for the texts and RowIcon for the tile.
 * Surfaces are not created here: CardOf looks for an existing child, and without one the step is
 * skipped.
 */
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

// The list: dividers, periods and the two kinds of row.
public sealed partial class ActivityPrototypeLayout
{
    const float ListTop = 364.6f;
    const string Period = "PrototypePeriod", Card = "PrototypeSurface", Vector = "PrototypeVector";

    /// <summary>
    /// The first rule with a matching word wins, so the order counts: "match reward" gives Gift,
    /// not Dice.
    /// </summary>
    static readonly (string[] Words, Icon Icon)[] RowIcons =
    [
        (["reward", "bonus"], Icon.Gift),
        (["wallet", "deposit", "withdraw", "refund"], Icon.Wallet),
        (["combat", "cup", "event"], Icon.History),
        (["duel", "match", "arena"], Icon.Dice),
    ];

    /// <summary>Answers where the list ends.</summary>
    float Rows()
    {
        if (List is null) return ListTop;
        var (y, periods, lastPeriod, hasRows) = (0f, 0, "", false);
        // The children are copied first, since PeriodHeader may switch on nodes of this same list
        // during the walk.
        foreach (var child in List.Node.Children.Where(child => child.Active).ToArray())
        {
            if (child.Name.StartsWith("HistoryDateDivider_")) y += Divider(child, y);
            if (!child.Name.StartsWith(Notifications ? "NotificationsNotice_" : "HistoryVisible_")) continue;
            // A header comes with each change of period, not once per period: today, earlier,
            // today uses three. The empty start value gives the first row one as well.
            if (Notifications && PeriodOf(child) is var period && period != lastPeriod)
                y += PeriodHeader(periods++, lastPeriod = period, y);
            RowFace(child);
            var height = Notifications ? Notice(child) : HistoryRow(child);
            Put(child.Box, 0, y, 390, height);
            (y, hasRows) = (y + height + 10, true);
        }
        // Headers left over from a longer list are switched off, up to number 2.
        for (; Notifications && periods < 3; periods++) F(Period + periods)?.Active = false;
        Put(List, 20, ListTop, 390, Math.Max(y, 20));
        // The empty state is looked at only when there are no rows; if it shows, 150 is kept free
        // for it in place of y.
        return ListTop + (hasRows || !PlaceEmptyState() ? y : 150);
    }

    bool PlaceEmptyState()
    {
        if (F(Notifications ? "NotificationsEmptyState" : "HistoryEmptyState") is not { Active: true } empty)
            return false;
        Put(empty.Box, 20, 385, 390, 100);
        Put(F("HistoryEmptyTitle")?.Box, 0, 16, 390, 22);
        Put(F("HistoryEmptyMessage")?.Box, 15, 46, 360, 36);
        Named("HistoryEmptyMessage")?.Wrap = true;
        return true;
    }

    float Divider(Node divider, float y)
    {
        StopWriters(divider);
        Put(divider.Box, 2, y, 386, 11);
        var text = divider.GetBelow<Label>(inactive: true);
        Put(text?.Box, 0, 0, 70, 11);
        Text(text, 9, 500, Color.Hex("#8DA5BD"), TextAlign.Left);
        // The text needed a box before it could be styled and measured. The line takes what is
        // left: a text of 70 gives a line from 80, 306 wide, ending at 386.
        var width = Math.Max(70, WidthOf(text, 0));
        Put(text?.Box, 0, 0, width, 11);
        Put(divider.MaybeChild("Line")?.Box, width + 10, 5, 376 - width, 1);
        return 21;
    }

    /// <summary>
    /// The page's own answer comes first, then the wording of the time; with neither, the row
    /// counts as earlier.
    /// </summary>
    string PeriodOf(Node row) =>
        Told?.NoticeOf(row.Name)?.IsToday ?? TextAt(row, "Side/Time")?.Text.HoldsAny("today", "now", "min", "h ago")
            ?? false
            ? "TODAY"
            : "EARLIER";

    float PeriodHeader(int number, string period, float y)
    {
        // The room is kept even when there is no such header node.
        if (F(Period + number) is not { } header) return 21;
        header.Active = true;
        // A header outside the list lacks the list's own offset, so ListTop is added here and the
        // 20 pixels to the left edge in the next line.
        Put(header.Box, 2, y + (header.Parent == List!.Node ? 0 : ListTop), 386, 11);
        if (header.Parent != List.Node) header.Box.Position += new Vector2(20 * unit, 0);
        header.MaybeChild("Label")?.Get<Label>()?.Text = period;
        return 21;
    }

    float HistoryRow(Node row)
    {
        var (amount, date) = (TextAt(row, "Side/Amount"), TextAt(row, "Side/Date"));
        var (title, subtitle) = (TextAt(row, "Copy/Title"), TextAt(row, "Copy/Subtitle"));
        Put(amount?.Box, 0, 0, 110, 16);
        Put(date?.Box, 0, 23, 110, 11);
        Text(amount, 13, 650, Tone(amount?.Text), TextAlign.Right);
        Text(date, 9, 400, Muted, TextAlign.Right);
        amount?.MinSize = 8 * unit;
        // Both texts were styled in the widest box, 110, before being measured. An amount of 80
        // over a date of 60 gives a side of 80 and leaves 210 for the copy.
        var side = Math.Clamp(Math.Max(WidthOf(amount, 65), WidthOf(date, 65)), 65, 110);
        Put(amount?.Box, 0, 0, side, 16);
        Put(date?.Box, 0, 23, side, 11);

        var copy = 290 - side;
        var pillTop = PlaceCopy(title, subtitle, copy, mostBelow: 28) + 7;
        // The 51 is 16 above the copy, 19 for the pill and 16 below: a title of 16.2 and a
        // subtitle of 14 put the pill at 42.2 and make the row 93.2 high.
        var height = Math.Max(pillTop + 51, 74);
        RowIcon(row.MaybeAt("EntryIcon"), $"{title?.Text} {subtitle?.Text}", height, Told?.IconOf(row));
        Put(row.MaybeAt("Copy")?.Box, 71, 16, copy, pillTop + 19);
        Put(row.MaybeAt("Side")?.Box, 374 - side, (height - 34) / 2, side, 34);
        if (row.MaybeAt("Copy/StatusPill") is { } pill) StatusPill(pill, pillTop, copy);
        return height;
    }

    void StatusPill(Node pill, float top, float widest)
    {
        Put(pill.Box, 0, top, 40, 19);
        if (TextAt(pill, "Status") is not { } status) return;
        status.Box.Stretch(7 * unit, 4 * unit, 7 * unit, 4 * unit);
        Text(status, 9, 400, Tone(status.Text), TextAlign.Center);
        // The 14 makes up for the insets of 7 on both sides. The widest is at least 180, so the
        // clamp's limits stay in order.
        Put(pill.Box, 0, top, Math.Clamp(WidthOf(status, 0) + 14, 32, widest), 19);
        Flatten(pill, status.Color.WithAlpha(0.1f), radius: 6)?.PrototypeRim = Color.Clear;
    }

    float Notice(Node row)
    {
        var notice = Told?.NoticeOf(row.Name);
        // Without a notice the negation stays null, and the row's own flag decides. Unread rows
        // get 20 less copy, which leaves room for the dot at 367.
        var isUnread = !notice?.IsRead ?? TextAt(row, "Meta/UnreadFlag")?.Text == "1";
        var (copy, title) = (isUnread ? 283 : 303, TextAt(row, "Copy/Title"));
        var end = PlaceCopy(title, TextAt(row, "Copy/Sub"), copy, mostBelow: 42);
        var height = end + 51;
        RowIcon(row.MaybeAt("NoticeIcon"), $"{notice?.Category} {notice?.Type} {title?.Text}", height);
        Put(row.MaybeAt("Copy")?.Box, 71, 16, copy, height - 32);

        var meta = TextAt(row, "Copy/PrototypeNoticeMeta");
        // The pill and the time are hidden further down but remain the source of this text, so the
        // search must include inactive nodes.
        var type = row.MaybeAt("Copy/TypePill")?.GetBelow<Label>(inactive: true)?.Text;
        meta?.Text = $"{TextAt(row, "Side/Time")?.Text} · {type.Or((notice?.Category).Or("System"))}";
        Put(meta?.Box, 0, end + 5, copy, 14);
        Text(meta, 10, 400, Muted, TextAlign.Left);

        // Side spans the whole row, so the dot's place counts from the row's left edge.
        Fill(row.MaybeAt("Side")?.Box);
        if (row.MaybeAt("Side/UnreadDot") is { } dot)
        {
            dot.Active = isUnread;
            Put(dot.Box, 367, (height - 7) / 2, 7, 7);
            dot.Get<Graphic>()?.Enabled = false;
            Flatten(dot, Gold, radius: 3.5f);
        }
        foreach (var path in (string[])
            ["Side/ReadDot", "Side/Time", "Side/MarkReadButton", "Copy/TypePill", "Copy/ReadStatus"])
            row.MaybeAt(path)?.Active = false;
        return height;
    }

    /// <summary>A title over its line; answers their height.</summary>
    float PlaceCopy(Label? title, Label? line, float width, float mostBelow)
    {
        // Measuring also styles each text and moves its box to the origin, so the final places
        // come afterwards.
        var above = Measure(title, 12, 650, width, 16.2f, 32.4f);
        var below = Measure(line, 10, 400, width, 14, mostBelow);
        Put(title?.Box, 0, 0, width, above);
        Put(line?.Box, 0, above + 5, width, below);
        return above + 5 + below;
    }

    void RowFace(Node row)
    {
        StopWriters(row);
        row.Get<Picture>()?.Enabled = false;
        if (CardOf(row, radius: 18) is not { } face || row.Get<Button>() is not { } button) return;
        face.TakesHits = true;
        Faced(button, face);
    }

    void RowIcon(Node? tile, string key, float rowHeight, Icon? known = null)
    {
        if (tile is null) return;
        Put(tile.Box, 16, (rowHeight - 42) / 2, 42, 42);
        // When no rule matches, Find answers the default tuple, whose words are null; the page's
        // general icon then stands in.
        var (words, kind) = Array.Find(RowIcons, rule => key.HoldsAny(rule.Words));
        if (words is null) kind = Notifications ? Icon.Bell : Icon.Dice;
        // A gift found by its words outranks the icon the page knows; any other kind gives way to
        // it.
        if (kind != Icon.Gift) kind = known ?? kind;
        if (tile.MaybeChild(Vector)?.Get<ActivityPrototypeIcon>() is { } icon)
        {
            Put(icon.Box, 11, 11, 20, 20);
            (icon.Shows, icon.Color) = (kind, kind == Icon.Wallet ? Green : Gold);
        }
        CardOf(tile, radius: 13)?.PrototypeRim = (kind == Icon.Wallet ? Green : Color.Hex("#A98B4D")).WithAlpha(0.4f);
    }

    ProfileCardSurface? Flatten(Node node, Color color, float radius)
    {
        if (CardOf(node, radius) is not { } face) return null;
        (face.PrototypeTop, face.PrototypeBottom, face.Depth, face.Shadow) = (color, color, 0, 0);
        return face;
    }

    ProfileCardSurface? CardOf(Node node, float radius)
    {
        // The radius is kept in prototype pixels as well, because LayOut works out the canvas
        // radius from it again.
        if (node.MaybeChild(Card)?.Get<ProfileCardSurface>() is not { } face) return null;
        (face.Node.Active, face.Enabled, face.PrototypeCssRadius, face.Radius) = (true, true, radius, radius * unit);
        return face;
    }

    /// <summary>Rounded up, so that a box of this width does not break the line.</summary>
    float WidthOf(Label? text, float without) => text == null ? without : MathF.Ceiling(text.PreferredWidth / unit);

    static Label? TextAt(Node row, string path) => row.MaybeAt(path)?.Get<Label>();
}
