/*
 * Builds the nodes of the result page's cards: the hero card, a titled section with a card still
 * to be filled, a player's row, and a line of label and value. Each Build method hangs its parts
 * on the node it is given and returns them in one object, so that they can be filled and moved
 * later without a search through the tree. No result is read here, and the methods share no state
 * but the PrototypePage passed in, which makes their faces and most of their labels.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.ResultPrototypeLayout;

namespace LudoMivel.Game;

// The cards in the page's scrolling content.
public static partial class ResultPage
{
    static ResultHeroCard BuildHero(PrototypePage page, Node card)
    {
        var face = page.Face(page.Filled(card, "ResultPrototypeSurface"));
        var rings = page.Filled(card, "ResultPrototypeRings").Add<ProfilePrototypeGraphic>(ornament =>
            (ornament.Shows, ornament.TakesHits) = (ProfilePrototypeGraphic.Shape.SummaryRings, false));
        var sky = card.Filled("Sky");
        sky.Add<ClipRect>().Softness = new(36);
        // Fireworks go off in the upper half of their rectangle, so that half is all the sky shows of it.
        var show = sky.Filled("Show");
        // The lower anchor of -1 makes Show twice as high as the sky, with the extra half below
        // it: for a sky of 200 it is 400 high, and the clip leaves the upper 200 to be seen.
        show.Box.AnchorMin = new(0, -1);
        var emblem = card.Filled("Emblem");
        var rays = page.Filled(emblem, "Rays", -40, -40, -40, -40).Add<ResultRays>();
        var emblemFace = page.Face(page.Filled(emblem, "Face"), radius: 22);
        var pill = card.Filled("Status");
        var money = card.Filled("Money").Write("", 34, Font.Bold, Gold);
        money.Gradient = new(Color.Hex("#FFF4D0"), Color.Hex("#EDBE5C"));
        // MoneyFade sits on the amount alone, inside the card that Fade covers, so the money can
        // be faded apart from the rest. Rockets and Fireworks hang on Show and are therefore cut
        // by the sky.
        return new()
        {
            Box = card.Box,
            Fade = card.Add<FadeGroup>(),
            Face = face,
            Rings = rings,
            Sky = sky.Box,
            Rockets = show.Filled("Rockets").Add<SparkLayer>(),
            Fireworks = show.Filled("Fireworks").Add<ResultColourFireworks>(sparks => sparks.Bursts = true),
            Rays = rays,
            Emblem = emblem.Box,
            EmblemFace = emblemFace,
            EmblemIcon = Icon(emblem.Filled("Icon"), ActivityPrototypeIcon.Kind.Cup),
            Pill = pill.Box,
            PillFace = page.Face(page.Filled(pill, "Face"), radius: 12),
            PillText = page.Write(page.Filled(pill, "Text"), 13, 700, Gold),
            Kicker = page.Write(card.Filled("Kicker"), 12, 700, Gold),
            Title = page.Write(card.Filled("Title"), 30, 700, ResultText),
            Subtitle = page.Write(card.Filled("Subtitle"), 15, 400, ResultSecondary),
            MoneyTitle = page.Write(card.Filled("MoneyTitle"), 13, 600, ResultSecondary),
            Money = money,
            MoneyFade = money.Node.Add<FadeGroup>(),
        };
    }

    /// <summary>
    /// The heading stands outside the card, but both hang on the section, so its one FadeGroup
    /// covers them together. The caller gets the card's node through the out parameter, to put the
    /// content in.
    /// </summary>
    static ResultSection BuildSection(PrototypePage page, Node content, string name, out Node card)
    {
        var section = content.Filled(name);
        var title = page.Write(section.Filled("Heading"), 17, 700, ResultText, TextAlign.Left);
        card = section.Filled("Card");
        page.Face(page.Filled(card, "Face"));
        return new(section.Box, section.Add<FadeGroup>(), title, card.Box);
    }

    static ResultViewRow BuildRow(PrototypePage page, Node row)
    {
        var number = page.Write(row.Filled("Rank"), 14, 600, ResultSecondary);
        var avatar = row.Filled("Avatar");
        var face = page.Face(page.Filled(avatar, "Face"), radius: 18);
        var initials = page.Write(page.Filled(avatar, "Initials"), 14, 700, White);
        initials.Verbatim = true;
        var frame = row.Filled("ResultCountryFlag");
        page.Face(frame, radius: 3.5f).Depth = 0;
        // Uses the face on the same node only as the outline to cut by: the flag gets its corners
        // of 3.5, and the face itself isn't shown.
        frame.Add<ClipShape>().ShowsGraphic = false;
        var flag = frame.Filled("Flag").Add<TexturePicture>();
        // Keeps the flag whole and in proportion within the frame, so a size has to be given to
        // the frame, not to the flag.
        flag.Node.Add<KeepAspect>().Mode = AspectMode.FitInParent;
        var name = page.Write(row.Filled("Name"), 16, 600, ResultText, TextAlign.Left);
        var subtitle = page.Write(row.Filled("Subtitle"), 13, 400, ResultSecondary, TextAlign.Left);
        // Both keep to one line and end in an ellipsis when too long, so a long name doesn't
        // change the row's height.
        foreach (var line in (ReadOnlySpan<Label>)[name, subtitle])
            (line.Wrap, line.Overflow) = (false, TextOverflow.Ellipsis);
        var score = page.Write(row.Filled("Score"), 22, 700, ResultText, TextAlign.Right);
        // One line as well, but no ellipsis is set here: a score cut short would read as another
        // number.
        score.Wrap = false;
        return new(row, number, avatar, face, initials, name, subtitle, score, flag);
    }

    static ResultViewDetail BuildDetail(PrototypePage page, Node row) => new(
        row,
        page.Write(row.Filled("Label"), 13, 400, ResultSecondary, TextAlign.Left),
        page.Write(row.Filled("Value"), 14, 600, ResultText, TextAlign.Right));

    /// <summary>
    /// Takes no hits, so the icon doesn't catch a tap meant for what it lies on.
    /// </summary>
    static ActivityPrototypeIcon Icon(Node node, ActivityPrototypeIcon.Kind kind) =>
        node.Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, White, false));
}
