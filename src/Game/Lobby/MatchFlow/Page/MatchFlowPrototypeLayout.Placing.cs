/*
 * Computes the position of each part of the matching page from the safe area, the mode and the
 * measured texts. Place sets unit first, and everything after it multiplies prototype pixels by
 * that. It then works downwards: seats, status card, info line, and the scroll content that must
 * hold them. The texts and the countdown's active state have to be written beforehand, because
 * PlaceSeat and PlaceStatus measure them.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Box = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

// Where everything stands. Lengths are the prototype's pixels.
public sealed partial class MatchFlowPrototypeLayout
{
    const float Width = 390, HeaderHeight = 69, FooterHeight = 32, Face = 52, RingGap = 7, GlowGap = 28;
    const float TitleMargin = 20, TitleHeight = 94;

    /// <summary>Below this height the Arena's four seats move closer, to leave room for title and status.</summary>
    const float RoomyHeight = 900, Tightening = 8;

    /// <summary>
    /// The own seat and a taken one differ only in the rim of the avatar.
    /// </summary>
    static readonly SeatColors
        WaitingSeat = new("#D6C087", "#0A1C30", "#0A1C30", "#9E885478", "#2C2F2A", "#5E563D96"),
        OwnSeat = new("#9FE0BE", "#345578", "#152E4B", "#6281A0", "#1A3939", "#45706296"),
        TakenSeat = new("#9FE0BE", "#345578", "#152E4B", "#7FC7A6", "#1A3939", "#45706296");

    /// <summary>
    /// unit is the screen length of one prototype pixel. scrolledTo is the offset that KeepInSight
    /// last set, not where the player has scrolled to.
    /// </summary>
    float unit, scrolledTo;

    void Place(MatchflowReferenceView view, FlowMode mode)
    {
        view.Box.Stretch();
        HomePrototypeLayout.PhysicalSafe(Safe);
        unit = Safe.Width / PrototypeWidth;
        // Without a width nothing can be placed, and the heights below are divided by unit.
        if (unit <= 0) return;
        FullBleed(Background);
        At(Header, 0, 0, PrototypeWidth, HeaderHeight, unit);
        At(Footer, 0, Safe.Height / unit - FooterHeight, PrototypeWidth, FooterHeight, unit);
        Viewport(Scroll, HeaderHeight, FooterHeight, unit);
        ActivityPrototypeLayout.Place(Page.Boxes, unit);
        foreach (var (text, size, weight) in Page.Types) Style(text, FontOf(weight), size, unit, smallest: 0.8f);
        // A local cup is called after its country.
        view.Title.MinSize = 18 * unit;
        foreach (var face in Page.Surfaces) face.Radius = face.PrototypeCssRadius * unit;

        var tight = Safe.Height / unit < RoomyHeight ? Tightening : 0;
        // The height of the seat list. An Arena has two rows of 176 and a gap of 10, so 362;
        // tightened by 8, each row loses 32 and the list is 298. A duel has its second row at 123,
        // and 123 + 92 is 215.
        var seats = mode.IsArena ? 362 - 8 * tight : mode.IsSolo ? 92 : 215;
        // An Arena tells both prizes under its figures.
        var down = mode.IsArena ? 12 : 0;
        At(Summary, 20, 101, Width, 63, unit);
        At(Section, 22, 188 + down, 386, 17, unit);
        At(List, 20, 217 + down, Width, seats, unit);
        // The single = is meant: it switches the row on or off, and only rows in use are placed.
        foreach (var (index, seat) in view.Seats.Index())
            if (seat.Row.Active = index < mode.Seats) PlaceSeat(seat, index, mode.IsArena, tight);
        view.Versus.Node.Active = mode.Seats == 2;
        // Lies in the gap between the two rows, which runs from 92 to 123.
        At(view.Versus.Box, 0, 102, Width, 11, unit);

        // The list ends 19 above the card in each layout. The 44 added to the bar's position
        // leaves room for the bar, the hint under it and a margin.
        var (top, height) = (seats + down + 236, PlaceStatus(view) + 44);
        At(Queue, 20, top, Width, height, unit);
        // The line starts 18 below the card and is 45 high, hence the 63 in the next test; the
        // content's 83 adds a margin of 20.
        At(Info, 23, top + height + 18, 384, 45, unit);
        // Nobody scrolls in the last seconds for a line that the fold cuts.
        Info.Node.Active = !Countdown.Node.Active || (top + height + 63) * unit <= Scroll.Viewport!.Height;
        Content(Scroll, (top + height + 83) * unit);
        KeepInSight(top + height + 8);
    }

    /// <summary>On a short phone status and seconds lie below the fold. The player may scroll away again.</summary>
    void KeepInSight(float y)
    {
        // How far y lies below the visible part. In prototype pixels, 10 scrolls by 10, but 30
        // exceeds the title's margin and becomes 94, while 120 stays 120.
        var hidden = Math.Max(0, y * unit - Scroll.Viewport!.Height);

        // A title that would be cut in half goes out of sight altogether.
        if (hidden > TitleMargin * unit) hidden = Math.Max(hidden, TitleHeight * unit);
        // Compared with the last offset set here, so repeated passes with the same result leave
        // the player's own scrolling alone.
        if (hidden != scrolledTo) Scroll.Content!.Position = new(0, scrolledTo = hidden);
    }

    /// <param name="tight">What each of the four gaps of a seat in the grid gives up.</param>
    void PlaceSeat(MatchflowSeat seat, int index, bool isGrid, float tight)
    {
        // The text's width plus 14 for padding, within 39 to 88. In the list the name gives up the
        // same width: a badge of 54 starts at 320, and the name ends at 308.
        var badge = Math.Clamp(seat.Badge.PreferredWidth / unit + 14, 39, 88);
        void Put(Box? part, Vector4 inList, Vector4 inGrid)
        {
            var place = isGrid ? inGrid : inList;
            At(part, place.X, place.Y, place.Z, place.W, unit);
        }

        // The height of a grid tile and the top of its country line: 176 and 108, or 144 and 90
        // when tightened by 8.
        var (high, line) = (176 - 4 * tight, 108 - 2.25f * tight);
        // In the grid, the remainder gives the column and the whole division the row. Seat 3 in a
        // tight Arena stands at 200, 154.
        Put(seat.Row.Box, new(0, 123 * index, Width, 92), new(index % 2 * 200, index / 2 * (high + 10), 190, high));
        Put(seat.Name.Box, new(81, 20, 281 - badge, 20), new(10, 82 - 1.625f * tight, 170, 20));
        Put(seat.Subtitle.Box, new(81, 49, 281 - badge, 28), new(10, line, 170, 14));
        Put(seat.BadgeFace.Box, new(374 - badge, 33, badge, 24), new((190 - badge) / 2, 136 - 3 * tight, badge, 24));
        seat.Name.Align = isGrid ? TextAlign.Center : TextAlign.Left;
        seat.Subtitle.Align = isGrid ? TextAlign.Center : TextAlign.TopLeft;

        // In the grid flag and country stand under the name, which is centred.
        var spare = Math.Max(0, 140 - seat.Country.PreferredWidth / unit) / 2;
        // The spare width shifts flag and country together. A country 40 wide leaves 50, so the
        // flag starts at 63 and the text ends at 128, around the tile's middle of 95.
        Put(seat.Country.Box, new(105, 47.5f, 183, 25), new(38 + spare, line, 142 - spare, 14));
        Put(seat.Flag.Box.Parent, new(81, 54, 18, 12), new(13 + spare, line + 1, 18, 12));

        // The middle of the face, which ring and glow share: 95 across in a tile 190 wide, and 46
        // down in a list row 92 high.
        var middle = (isGrid ? new Vector2(69, 17 - 0.75f * tight) : new(16, 20)) + new Vector2(Face / 2);
        Around(seat.Avatar.Box, middle, Face);
        Around(seat.Ring.Box, middle, Face + 2 * RingGap);
        Around(seat.Glow.Box, middle, Face + 2 * GlowGap);
        (seat.IsWaiting ? WaitingSeat : index == 0 ? OwnSeat : TakenSeat).Paint(seat);
    }

    /// <summary>Returns where the progress bar stands.</summary>
    float PlaceStatus(MatchflowReferenceView view)
    {
        var width = Math.Min(view.Status.PreferredWidth / unit + 1, 326);
        // Dot and text are centred as one group; the 15 is the dot's 7 and a gap of 8. A text 101
        // wide puts the dot at 137 and the text at 152.
        var (left, height) = ((Width - width - 15) / 2, Measure(view.Status, 326));
        At(view.Status.Box, left + 15, 18, width, height, unit);
        At(Pulse.Box, left, 18 + (height - 7) / 2, 7, 7, unit);
        var told = Measure(view.Description, 350);
        At(view.Description.Box, 18, height + 25, 354, told, unit);
        // With one line of 18 each for status and description, the bar stands at 74. An active
        // countdown takes 36 and a gap of 13, which moves it to 123.
        var y = height + 25 + told + 13;
        At(Countdown.Box, 18, y, 354, 36, unit);
        if (Countdown.Node.Active) y += 49;
        At(Track, 18, y, 354, 5, unit);
        At(QueueHint.Box, 18, y + 15, 354, 14, unit);
        return y;
    }

    /// <summary>
    /// The y is negated because positions count upwards from the top left anchor, while the layout
    /// counts down.
    /// </summary>
    void Around(Box part, Vector2 middle, float size) =>
        part.At(Anchor.TopLeft, new Vector2(middle.X, -middle.Y) * unit, new(size * unit), Anchor.Middle);

    /// <summary>
    /// Measures in screen lengths and returns prototype pixels. The floor of 18 keeps a line's room
    /// for an empty text.
    /// </summary>
    float Measure(Label text, float width) => Math.Max(18, text.HeightAt(width * unit) / unit);

    sealed class SeatColors(string ink, string top, string bottom, string rim, string badge, string badgeRim)
    {
        public void Paint(MatchflowSeat seat)
        {
            seat.Badge.Color = Color.Hex(ink);
            Paint(seat.Avatar, top, bottom, rim);
            Paint(seat.BadgeFace, badge, badge, badgeRim);
        }

        static void Paint(ProfileCardSurface face, string top, string bottom, string rim) =>
            (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) =
                (Color.Hex(top), Color.Hex(bottom), Color.Hex(rim));
    }
}
