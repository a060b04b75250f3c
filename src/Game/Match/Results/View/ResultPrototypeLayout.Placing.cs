/*
 * Works out every position of the page in prototype pixels and scales them by one unit, taken from
 * the width of the safe area. Place sets the registered boxes and text styles first, then stacks
 * hero, standings, details and note from top to bottom. The helpers for the hero, sections and
 * note return where they end or how high they are, and the next part starts from that. Inactive
 * sections and the inactive note take no room, so painting must have set the flags before.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

// Where everything stands. Lengths are the prototype's pixels.
public sealed partial class ResultPrototypeLayout
{
    const float Width = 390, HeaderHeight = 84, Foot = 32;

    bool isCompact;
    /// <summary>
    /// Real length of one prototype pixel. Measure divides by it, so the placing helpers may run
    /// only after Place has set it.
    /// </summary>
    float unit;

    void Place()
    {
        HomePrototypeLayout.PhysicalSafe(Safe);
        unit = Safe.Width / PrototypeWidth;
        // Without a width there is nothing to scale by, and the divisions below would fail to give
        // usable numbers.
        if (unit <= 0) return;
        FullBleed(Background);
        // Comes before the single placements below, which override some of these boxes, such as
        // the two buttons.
        ActivityPrototypeLayout.Place(Page.Boxes, unit);
        foreach (var (text, size, weight) in Page.Types) Style(text, FontOf(weight), size, unit, 0.9f);
        foreach (var face in Page.Surfaces) face.Radius = face.PrototypeCssRadius * unit;
        foreach (var (_, _, label, gold) in Page.Controls) label?.Color = gold ? Color.Black : White;

        // Height kept free at the bottom, including the foot. Stacked buttons end at 65 + 44 = 109
        // within 149 - 32 = 117; side by side they end at 57 within 67.
        var bar = isCompact ? 99f : 149;
        At(Header, 0, 0, PrototypeWidth, HeaderHeight, unit);
        At(Actions, 0, Safe.Height / unit - bar, PrototypeWidth, bar - Foot, unit);
        At(Primary.Box, 20, 8, isCompact ? 190 : Width, 49, unit);
        if (isCompact) At(Home.Box, 220, 8, 190, 49, unit);
        else At(Home.Box, 20, 65, Width, 44, unit);
        Viewport(Scroll, HeaderHeight, bar, unit);

        var y = 9 + (isCompact ? PlaceLargeHero() : PlaceHero());
        At(Hero.Box, 20, 9, Width, y - 9, unit);
        if (Standings.Box.Node.Active) y = PlaceStandings(y + 17);
        if (Details.Box.Node.Active) y = PlaceDetails(y + 22);
        if (Note.Node.Active) y = PlaceNote(y + 16);
        Content(Scroll, (y + 21) * unit);
    }

    /// <summary>The picture, and below it the texts. Returns the card's height.</summary>
    float PlaceLargeHero()
    {
        // The pill ends at 14 + 29 = 43, where the emblem starts, and that ends at 43 + 136 = 179,
        // where the title starts. Change one and the next must follow.
        PlacePill(14, 29);
        PlaceEmblem(43, 136);
        var y = Below(Hero.Title, 179, 350, 37);
        y = Below(Hero.Subtitle, y + 6, 330, 23);
        y += 11;
        if (Hero.Money.Node.Active) y = Below(Hero.Money, y, 350, 42);
        if (Hero.MoneyTitle.Node.Active) y = Below(Hero.MoneyTitle, y, 350, 18);
        return y + 14;
    }

    float PlaceHero()
    {
        PlaceEmblem(20, 72);
        var y = Below(Hero.Kicker, 108, 350, 13);
        y = Below(Hero.Title, y + 8, 350, 30);
        y = Below(Hero.Subtitle, y + 6, 300, 18) + 15;
        if (Hero.MoneyTitle.Node.Active) y = Below(Hero.MoneyTitle, y, 350, 14) + 4;
        y = Below(Hero.Money, y, 350, 38) + 12;
        PlacePill(y, 25);
        return y + 46;
    }

    void PlaceEmblem(float y, float size)
    {
        // Anchored to the middle of the card's top edge, with upward offsets positive, hence the
        // minus. The pivot is the centre, so half the size is added: 43 + 68 = 111 below the edge
        // for the large emblem.
        Hero.Emblem.At(new(0.5f, 1), new(0, -(y + size / 2) * unit), new(size * unit), new(0.5f));
        var rim = isCompact ? 0 : 16;
        At(Hero.EmblemIcon.Box, rim, rim, size - 2 * rim, size - 2 * rim, unit);
    }

    void PlacePill(float y, float height)
    {
        // The pill follows its text with 13 on each side: a text of 100 gives 126, one of 20 is
        // raised to 64.
        var width = Math.Clamp(Hero.PillText.PreferredWidth / unit + 26, 64, 350);
        At(Hero.Pill, (Width - width) / 2, y, width, height, unit);
    }

    float PlaceStandings(float y)
    {
        var row = isCompact ? 67f : 62;
        var count = 0;
        foreach (var line in Rows)
        {
            if (!line.Node.Active) continue;
            // Hidden rows are skipped before the count rises, so they leave no gap. Three compact
            // rows stand at 5, 72 and 139 in a card of 211.
            At(line.Node.Box, 17, row * count++ + 5, 356, row, unit);
            // Makes room for the rank number, which is shown only on the compact page.
            var left = isCompact ? 36f : 0;
            At(line.Number.Box, 0, (row - 24) / 2, 27, 24, unit);
            At(line.Avatar.Box, left, (row - 36) / 2, 36, 36, unit);
            At(line.Name.Box, left + 48, 12, 172, 23, unit);
            At(line.Subtitle.Box, left + 48, 37, 172, 19, unit);
            At(line.Score.Box, 262, 15, 94, 36, unit);
        }
        return PlaceSection(Standings, y, row * count + 10);
    }

    float PlaceDetails(float y)
    {
        var height = 5f;
        foreach (var (row, name, value) in DetailRows)
        {
            if (!row.Active) continue;
            // The taller of the two texts sets the row's height: single lines give 15 + 28 = 43.
            var text = Math.Max(Measure(name, 144, 15), Measure(value, 190, 15));
            At(row.Box, 17, height, 356, text + 28, unit);
            At(name.Box, 0, 14, 144, text, unit);
            At(value.Box, 156, 14, 200, text, unit);
            height += text + 28;
        }
        return PlaceSection(Details, y, height + 5);
    }

    /// <summary>Returns where the section ends.</summary>
    float PlaceSection(ResultSection section, float y, float height)
    {
        // The extra 27 holds the heading above the card.
        At(section.Box, 20, y, Width, height + 27, unit);
        At(section.Title.Box, 2, 0, Width - 4, 23, unit);
        At(section.Card, 0, 27, Width, height, unit);
        return y + 27 + height;
    }

    float PlaceNote(float y)
    {
        var height = Measure(NoteText, 348, 16);
        At(Note, 24, y, 382, height, unit);
        At(NoteText.Box, 23, 0, 348, height, unit);
        return y + height;
    }

    /// <summary>Puts a text in the middle of the hero card, as high as it needs. Returns where it ends.</summary>
    float Below(Label text, float y, float width, float least)
    {
        var height = Measure(text, width, least);
        At(text.Box, (Width - width) / 2, y, width, height, unit);
        return y + height;
    }

    /// <summary>
    /// HeightAt works in real lengths, so the width is scaled up and the result back down. Short or
    /// empty texts still get the least height.
    /// </summary>
    float Measure(Label text, float width, float least) => Math.Max(least, text.HeightAt(width * unit) / unit);
}
