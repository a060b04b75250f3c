/*
 * Gives the stage its places, in units of a grid 1080 wide. Place runs the parts in order: the
 * header from the top, then the buttons, one middle card and the money upwards from the foot, each
 * taking the y it must end at and returning where it begins, and last the stage in the room
 * between. It reads isCup, localRank, accent and which nodes are active, so Paint settles all of
 * these before it calls Place.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

// One column on a grid 1080 wide: from the foot up the buttons, a card, the money, and the stage in what is left.
public sealed partial class ResultStageLook
{
    const float GridWidth = 1080, Margin = 48, Column = GridWidth - 2 * Margin, StageTop = 410;

    static readonly Color
        soft = Color.Hex("#B3C9E0"), note = Color.Hex("#B6CCE4"), faint = Color.Hex("#A0B9D3"),
        ownTop = Color.Hex("#22384E"), ownBottom = Color.Hex("#122234"),
        otherTop = Color.Hex("#102035"), otherBottom = Color.Hex("#0B182A"),
        otherRim = new(0.26f, 0.38f, 0.54f, 0.25f), onMedal = Color.Hex("#291D0C");

    /// <summary>
    /// Size of one grid unit on screen: a safe area 540 wide gives 0.5. Place sets it first, since
    /// At, Style and Measure all depend on it.
    /// </summary>
    float unit;

    void Place()
    {
        HomePrototypeLayout.PhysicalSafe(Safe);
        unit = Safe.Width / GridWidth;
        // Without a width there is no scale, and the next line would divide by zero; the parts
        // then stay where they were.
        if (unit <= 0) return;
        // In grid units: a safe area of 540 by 960 is 1920 high, which makes tall 1; at 1750 it is
        // 0.5, at 1580 or less 0.
        var height = Safe.Height / unit;
        // Tall screens give everything a little more room.
        var tall = Math.Clamp((height - 1580) / 340, 0, 1);
        PlaceHeader();
        var y = PlaceButtons(height - 26 - 8 * tall, tall) - 20 - 6 * tall;
        // The three cases match the one card Paint leaves active, so a change here needs the same
        // change there.
        y = isCup ? PlaceCells(y) : RankingCard.Node.Active ? PlaceRows(y, tall) : PlaceDetail(y);
        y = PlaceMoney(y - 20 - 6 * tall, tall);
        PlaceStage(Math.Max(y - 20 - 6 * tall - StageTop, 0), tall);
    }

    void PlaceHeader()
    {
        At(Wordmark, 0.33f * GridWidth, 76, 0.34f * GridWidth, 72);
        At(KickerRule.Box, Margin, 176, Column, 42);
        At(Kicker, Margin + 120, 176, Column - 240, 42, 25, accent);
        At(Title, Margin, 232, Column, 92, 82, AppVisualPalette.Text);
        At(Subtitle, Margin + 16, 338, Column - 32, 72, 31, soft);
    }

    /// <summary>From the foot up; like all that follow it returns where the part begins.</summary>
    float PlaceButtons(float foot, float tall)
    {
        var (low, high) = (88 + 12 * tall, 112 + 16 * tall);
        var half = (Column - 20) / 2;
        At(Home.Box, Margin, foot - low, isCup ? half : Column, low);
        At(Leaderboard.Box, Margin + half + 20, foot - low, half, low);
        At(Primary.Box, Margin, foot - low - 18 - high, Column, high);
        Caption(HomeLabel, 32, AppVisualPalette.Text);
        Caption(LeaderboardLabel, 30, AppVisualPalette.Text);
        Caption(PrimaryLabel, 36, Color.Black);
        return foot - low - 18 - high;
    }

    /// <summary>
    /// Takes 184: a card of 122, a gap of 12, the status line of 44 and 6 to spare. The cells count
    /// from the card's corner, Status from the safe area's.
    /// </summary>
    float PlaceCells(float foot)
    {
        var top = foot - 184;
        At(StatsCard, Margin, top, Column, 122);
        var width = Column / Cells.Count;
        for (var i = 0; i < Cells.Count; i++)
        {
            At(Cells[i].Name, 12 + i * width, 18, width - 24, 32, 25, soft);
            At(Cells[i].Value, 12 + i * width, 60, width - 24, 44, 38, AppVisualPalette.Text);
        }
        At(Status, Margin, top + 134, Column, 44, 25, faint);
        Status.Align = TextAlign.Center;
        return top;
    }

    float PlaceDetail(float foot)
    {
        // Styled before it is measured, because the height follows from the text size. Measure
        // assumes the width Column - 72, which the note is then given.
        Style(DetailNote, 30, note);
        var text = Measure(DetailNote);
        var height = Math.Max(116, 44 + text);
        At(DetailCard, Margin, foot - height, Column, height);
        At(DetailNote.Box, 36, 22, Column - 72, height - 44);
        return foot - height;
    }

    float PlaceMoney(float foot, float tall)
    {
        Style(MoneyNote, 30, note);
        var text = Math.Max(40, Measure(MoneyNote));
        // The note starts at 210 and keeps 22 below it, hence 232 + text. With tall 1 a note up to
        // 54 high leaves the card at 286; one of 80 makes it 312.
        var height = Math.Max(266 + 20 * tall, 232 + text);
        var top = foot - height;
        At(MoneyCard.Box, Margin, top, Column, height);
        At(MoneyTitle, 44, 26, 0.54f * Column, 36, 26, soft);
        At(Money, 32, 72, Column - 64, 118, 108, Color.White);
        At(MoneyNote.Box, 36, 210, Column - 72, text);
        Money.HasGradient = true;
        // In a cup PlaceCells has already put Status under the cells. Otherwise it goes to this
        // card's upper right, but counted from the safe area, hence Margin and top.
        if (isCup) return top;
        At(Status, Margin + 0.6f * Column, top + 25, 0.4f * Column - 44, 38, 23, accent);
        Status.Align = TextAlign.Right;
        return top;
    }

    void PlaceStage(float room, float tall)
    {
        // Of the 48 held back, 42 are for the plinth, which reaches that far below the picture.
        // With tall 1 and a room of 578 the picture is 480 high and starts at 410 + (578 - 480 -
        // 42) / 2 = 438.
        var height = Math.Min(400 + 80 * tall, Math.Max(room - 48, 0));
        var top = StageTop + Math.Max((room - height - 42) / 2, 0);
        At(Hero.Node.Parent!.Box, 0.17f * GridWidth, top, 0.66f * GridWidth, height);
        At(Halo.Box, 0.18f * GridWidth, top - 0.1f * height, 0.64f * GridWidth, 1.18f * height);
        At(Plinth.Box, 0.23f * GridWidth, top + height - 20, 0.54f * GridWidth, 62);
    }

    float PlaceRows(float foot, float tall)
    {
        // PaintRows activates rows from the first on without gaps, so their number is enough to
        // index them below.
        var count = 0;
        foreach (var row in Rows)
            if (row.Face.Node.Active) count++;
        // From three rows on each is lower: with tall 0 four take 4 × 76 = 304, two take 2 × 88 =
        // 176. A face is 8 less than its share, which makes the gap between rows.
        var (height, head) = (count > 2 ? 76 + 14 * tall : 88 + 10 * tall, 66 + 12 * tall);
        var top = foot - 14 - head - count * height;
        At(RankingCard, Margin, top, Column, foot - top);
        At(RankingTitle, 28, 18, Column - 56, 34, 26, soft);
        for (var i = 0; i < count; i++) PlaceRow(Rows[i], i, head + i * height, height - 8);
        return top;
    }

    void PlaceRow(ResultStageRow row, int index, float y, float height)
    {
        var width = Column - 36;
        var number = row.Number.Text.AsSpan().TrimStart('#');
        // Reads "#2" as 2. Text that is no number falls back on the row's place in the list, so
        // the third row counts as 3.
        var rank = int.TryParse(number, CultureInfo.InvariantCulture, out var known) ? known : index + 1;
        var isOwn = localRank >= 1 && rank == localRank;
        var (badge, avatar) = (Math.Min(58, height - 12), Math.Min(62, height - 14));
        At(row.Face.Box, 18, y, width, height);
        (row.Face.Top, row.Face.Bottom) = isOwn ? (ownTop, ownBottom) : (otherTop, otherBottom);
        row.Face.Rim = isOwn ? accent.WithAlpha(0.65f) : otherRim;
        row.Badge.Emphasis = rank == 1;
        row.Avatar.Rim = isOwn ? accent.WithAlpha(0.6f) : Color.Hex("#4B6C92");
        At(row.Badge.Box, 14, (height - badge) / 2, badge, badge);
        At(row.Number, 14, (height - badge) / 2, badge, badge, 26, rank == 1 ? onMedal : AppVisualPalette.Text);
        At(row.Avatar.Box, 92, (height - avatar) / 2, avatar, avatar);
        At(row.Initial, 92, (height - avatar) / 2, avatar, avatar, 29, isOwn ? accent : AppVisualPalette.Text);
        // Overlaps the avatar's lower right corner: an avatar 62 wide ends at 154, and the flag
        // runs from 128 to 164.
        At(row.Flag.Node.Parent!.Box, 66 + avatar, (height + avatar) / 2 - 22, 36, 24);
        At(row.Name, 184, 6, width - 354, height - 12, 31, AppVisualPalette.Text);
        At(row.Score, width - 152, 6, 126, height - 12, 37, isOwn ? accent : AppVisualPalette.Text);
    }

    void At(Engine.Box box, float x, float y, float width, float height) =>
        ActivityPrototypeLayout.At(box, x, y, width, height, unit);

    void At(Label text, float x, float y, float width, float height, float size, Color color)
    {
        At(text.Box, x, y, width, height);
        Style(text, size, color);
    }

    void Caption(Label text, float size, Color color)
    {
        (text.Box.AnchorMin, text.Box.AnchorMax) = (new(0.035f, 0.15f), new(0.965f, 0.85f));
        text.Box.OffsetMin = text.Box.OffsetMax = default;
        Style(text, size, color);
    }

    void Style(Label text, float size, Color color)
    {
        size *= unit;
        // The text may shrink to fit, but only to 82%: a size of 30 at unit 0.5 gives 15 at most
        // and 12.3 at least.
        text.TextStyle = text.TextStyle with { AutoSize = true, Size = size, MaxSize = size, MinSize = 0.82f * size };
        text.Color = color;
    }

    /// <summary>How high a note is that fills a card.</summary>
    float Measure(Label text) => text.HeightAt((Column - 72) * unit) / unit;
}
