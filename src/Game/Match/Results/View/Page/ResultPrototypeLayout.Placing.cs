/*
 * Gives every box its position and size, measured in prototype pixels and multiplied by unit.
 * Place finds the scale, styles the texts and sets the fixed bars, then leaves the scrolling part
 * to PlaceContent. PlaceParts stacks hero, standings, details and note, each step returning the y
 * at which the next begins. Lengths that may shrink go through Between, which reads squeeze and
 * adds to give; PlaceContent uses both to work out how tight a second pass must be.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

// Where everything stands. Lengths are the prototype's pixels.
public sealed partial class ResultPrototypeLayout
{
    /// <summary>
    /// Width is that of the cards, which start 20 from the left, not that of the page. Fade is how
    /// far the footer reaches up above the buttons.
    /// </summary>
    const float Width = 390, HeaderHeight = 84, FooterHeight = 86, Fade = 30, Slack = 6;

    bool isCompact, isAmount;
    /// <summary>
    /// Unit is screen length per prototype pixel. Squeeze runs from 0, roomy, to 1, tight, and is
    /// kept between paints. Give is the total that the current pass could save.
    /// </summary>
    float unit, squeeze, give;
    Vector2 emblemPlace;

    void Place()
    {
        HomePrototypeLayout.PhysicalSafe(Safe);
        // The safe area must be settled before its width is read. Without a width nothing is
        // placed, and Tick waits as well.
        unit = Safe.Width / PrototypeWidth;
        if (unit <= 0) return;
        FullBleed(Background);
        ActivityPrototypeLayout.Place(Page.Boxes, unit);
        // Styles come before any measuring, since text heights depend on font and size.
        foreach (var (text, size, weight) in Page.Types) Style(text, FontOf(weight), size, unit, smallest: 0.9f);
        // An amount is the largest thing on the page.
        var money = (isAmount ? 46 : 26) * unit;
        // Replaces the size the loop above may have given, and lets a long amount shrink to half:
        // 46 down to 23.
        Hero.Money.TextStyle = Hero.Money.TextStyle with
        {
            AutoSize = true,
            Size = money,
            MaxSize = money,
            MinSize = money / 2,
        };
        foreach (var face in Page.Surfaces) face.Radius = face.PrototypeCssRadius * unit;
        foreach (var (_, _, label, gold) in Page.Controls) label?.Color = gold ? Color.Black : White;

        var height = Safe.Height / unit;
        At(Header, 0, 0, PrototypeWidth, HeaderHeight, unit);
        At(Footer, 0, height - FooterHeight - Fade, PrototypeWidth, FooterHeight + Fade, unit);
        At(Actions, 0, height - FooterHeight, PrototypeWidth, FooterHeight, unit);
        Viewport(Scroll, HeaderHeight, FooterHeight, unit);
        PlaceContent(height - HeaderHeight - FooterHeight);
        // Runs after the placing, once the boxes the parts move have their new places.
        foreach (var part in Parts) part.Settle();
    }

    /// <summary>A page that is too long for the screen draws together, and only then scrolls.</summary>
    void PlaceContent(float room)
    {
        // Adding squeeze * give back to the end yields the roomy length, whatever the last squeeze
        // was. With a roomy end of 680, room for 630 and a give of 100, the needed squeeze is 0.5.
        // Give is never zero here, as the closing margin alone adds 9.
        var end = PlaceParts();
        var needed = Math.Clamp((end + squeeze * give - room) / give, 0, 1);
        // A second pass is only worth it for a visible change.
        if (MathF.Abs(needed - squeeze) > 0.01f)
        {
            squeeze = needed;
            end = PlaceParts();
        }
        // A page that was drawn together to fit may miss by a hair, which its margin takes.
        var isLong = end > room + Slack;
        Footer.Node.Active = isLong;
        // A long page gets extra length, so that its end can scroll clear of the fade. With room
        // for 630, an end of 635 is cut to 630 and does not scroll, while 637 becomes 667.
        Content(Scroll, (isLong ? end + Fade : Math.Min(end, room)) * unit);
    }

    /// <summary>Returns where the content ends.</summary>
    float PlaceParts()
    {
        // Counts afresh in each pass; otherwise the second would add to the first.
        give = 0;
        // The texts are placed first, as their sum is the height of the card. Hidden sections
        // below add neither height nor give.
        var y = 9 + (isCompact ? PlaceLargeHero() : PlaceHero());
        At(Hero.Box, 20, 9, Width, y - 9, unit);
        if (Standings.Box.Node.Active) y = PlaceStandings(y + Between(17, 12));
        if (Details.Box.Node.Active) y = PlaceDetails(y + Between(20, 12));
        if (Note.Node.Active) y = PlaceNote(y + Between(16, 12));
        return y + Between(21, 12);
    }

    /// <summary>The picture, and below it the texts. Returns the card's height.</summary>
    float PlaceLargeHero()
    {
        // The pill ends at 14 + 29 = 43, just above the picture at 46. Hidden money lines take no
        // room.
        PlacePill(14, 29);
        var y = 46 + PlaceEmblem(46, Between(224, 84));
        y = Below(Hero.Title, y + Between(4, 0), 350, 37);
        y = Below(Hero.Subtitle, y + 4, 340, 23) + Between(10, 4);
        if (Hero.Money.Node.Active) y = Below(Hero.Money, y, 350, 30);
        if (Hero.MoneyTitle.Node.Active) y = Below(Hero.MoneyTitle, y, 350, 18);
        return y + Between(16, 12);
    }

    /// <summary>The texts of a run, and below them how it stands.</summary>
    float PlaceHero()
    {
        // Here the pill closes the card instead of opening it, so its y is known only after all
        // texts are measured.
        var y = 16 + PlaceEmblem(16, Between(170, 80));
        y = Below(Hero.Kicker, y + Between(10, 4), 350, 14);
        y = Below(Hero.Title, y + 4, 350, 30);
        y = Below(Hero.Subtitle, y + 4, 320, 18) + Between(14, 8);
        if (Hero.MoneyTitle.Node.Active) y = Below(Hero.MoneyTitle, y, 350, 16);
        y = Below(Hero.Money, y, 350, 30) + Between(10, 6);
        PlacePill(y, 25);
        return y + 25 + Between(18, 14);
    }

    /// <summary>Returns its size, which is less for a mere sign.</summary>
    float PlaceEmblem(float y, float size)
    {
        // A sign has a fixed size, whatever the caller offered.
        if (Hero.EmblemFace.Node.Active) size = 72;
        Hero.Emblem.At(new(0.5f, 1), new(0, -(y + size / 2) * unit), new(size * unit), new(0.5f));
        // Remembered as the rest position around which Tick sways the emblem.
        emblemPlace = Hero.Emblem.Position;
        At(Hero.Sky, 0, 0, Width, y + size, unit);
        // The icon of a sign keeps a quarter free on each side: 72 leaves 18 around an icon of 36.
        // Without a face it fills the whole emblem.
        var rim = Hero.EmblemFace.Node.Active ? size / 4 : 0;
        At(Hero.EmblemIcon.Box, rim, rim, size - 2 * rim, size - 2 * rim, unit);
        return size;
    }

    void PlacePill(float y, float height)
    {
        // The text plus 26 of padding, within limits. A text 100 wide gives a pill of 126,
        // starting at 132.
        var width = Math.Clamp(Hero.PillText.PreferredWidth / unit + 26, 64, 350);
        At(Hero.Pill, (Width - width) / 2, y, width, height, unit);
    }

    float PlaceStandings(float y)
    {
        var count = 0;
        foreach (var row in Rows)
            if (row.Node.Active) count++;
        // Every row can give up 16, so the count goes along: three rows add 48 to give, and at
        // half squeeze each is 59 high.
        var height = Between(67, 51, count);
        var top = 5f;
        foreach (var row in Rows)
        {
            if (!row.Node.Active) continue;
            PlaceRow(row, top, height);
            top += height;
        }
        return PlaceSection(Standings, y, top + 5);
    }

    void PlaceRow(ResultViewRow row, float y, float height)
    {
        // The 30 on the left make room for the place number, which is hidden unless the page is
        // compact.
        var (left, middle) = (isCompact ? 30f : 0, height / 2);
        At(row.Node.Box, 14, y, 362, height, unit);
        At(row.Number.Box, 0, middle - 12, 24, 24, unit);
        At(row.Avatar.Box, left, middle - 21, 42, 42, unit);
        At(row.Flag.Node.Parent!.Box, left + 25, middle + 9, 21, 14, unit);
        At(row.Name.Box, left + 56, middle - 21, 208, 22, unit);
        // A word in the score's place reaches further left than a number.
        var beyond = Math.Max(0, row.Score.PreferredWidth / unit - 64);
        // The subtitle gives up what the score needs beyond its 64. A score 100 wide leaves 208 -
        // 36 = 172.
        At(row.Subtitle.Box, left + 56, middle + 1, 208 - beyond, 19, unit);
        At(row.Score.Box, 298, middle - 18, 64, 36, unit);
    }

    float PlaceDetails(float y)
    {
        var count = 0;
        foreach (var row in DetailRows)
            if (row.Node.Active) count++;
        // Each row has padding above and below, hence twice the count.
        var pad = Between(12, 7, 2 * count);
        var top = 6f;
        foreach (var (row, name, value) in DetailRows)
        {
            if (!row.Active) continue;
            // Name and value share the height of the taller one, so that a value that wraps pushes
            // the next row down.
            var text = Math.Max(Measure(name, 144, 17), Measure(value, 200, 17));
            At(row.Box, 17, top, 356, text + 2 * pad, unit);
            At(name.Box, 0, pad, 144, text, unit);
            At(value.Box, 156, pad, 200, text, unit);
            top += text + 2 * pad;
        }
        return PlaceSection(Details, y, top + 6);
    }

    /// <summary>Returns where the section ends.</summary>
    float PlaceSection(ResultSection section, float y, float height)
    {
        // The title takes the first 28, and the card begins below it.
        At(section.Box, 20, y, Width, height + 28, unit);
        At(section.Title.Box, 2, 0, Width - 4, 23, unit);
        At(section.Card, 0, 28, Width, height, unit);
        return y + 28 + height;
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
        // The height follows the words, so the returned y, not a fixed step, is where the next
        // text goes.
        var height = Measure(text, width, least);
        At(text.Box, (Width - width) / 2, y, width, height, unit);
        return y + height;
    }

    /// <summary>A length that may give way, so many times over, when there is little room.</summary>
    float Between(float roomy, float tight, int times = 1)
    {
        // Each call counts towards give, so a length should be asked for once per pass and its
        // result reused.
        give += (roomy - tight) * times;
        return float.Lerp(roomy, tight, squeeze);
    }

    /// <summary>
    /// Text is measured in screen lengths and the answer turned back into prototype pixels; a short
    /// text still gets the least height.
    /// </summary>
    float Measure(Label text, float width, float least) => Math.Max(least, text.HeightAt(width * unit) / unit);
}
