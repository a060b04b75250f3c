/*
 * Shows what labels can do: markup, signs, alignment, ellipsis, letter spacing, automatic size and
 * a styled title. Heading writes the page's title, and Fill stacks the examples in a card. Line
 * creates each ordinary example with the same defaults and returns its label, on which Fill then
 * changes only what the example is about.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's texts.</summary>
static class TextSamples
{
    static readonly TextLook Raised = new()
    {
        OutlineColor = Color.Hex("#6B4300"), OutlineWidth = 0.05f,
        ShadowColor = Color.Black.WithAlpha(0.7f), ShadowOffset = new Vector2(0, -0.07f), ShadowSoftness = 0.06f,
    };

    public static void Heading(Node row)
    {
        // The golden fill comes from the gradient set below; Raised adds the dark outline and the
        // shadow.
        var title =
            row.Item("Title").Share(width: 1).Write("LudoMivel", 104, Font.Black, Color.White, TextAlign.Midline);
        (title.HasGradient, title.Gradient, title.Look) =
            (true, new TextGradient(AppVisualPalette.GoldTop, Color.Hex("#E8961D")), Raised);
        title.CharacterSpacing = 4;
    }

    public static void Fill(Node inside)
    {
        Line(inside,
            "<b>Bold</b>, <i>italic</i>, <u>underlined</u>, <color=#FFDA79>gold</color>, <size=130%>large</size>", 26);
        Line(inside, "🏆 You win ₦2,500 · ★★★ · <link=rules><u><color=#7FB2FF>Rules</color></u></link>", 26);
        // With markup off, the b tags appear as plain characters, which is the point of this
        // example.
        var shown = Line(inside, "<b>shown</b> as written", 26);
        (shown.Markup, shown.Align) = (false, TextAlign.Right);
        Line(inside, "This one is too long for its single line and ends in dots", 26).Overflow = TextOverflow.Ellipsis;
        var wide = Line(inside, "SPACED OUT", 24);
        (wide.CharacterSpacing, wide.Align, wide.Font) = (30, TextAlign.Center, Font.SemiBold);
        // The shares in this card add up to 8, so 2.2 gives this text over a quarter of the
        // height. AutoSize then looks for a size from 16 to 60 in place of the 26 passed in.
        var fitted = Line(inside,
            "This text takes the largest size at which all its words find room in the box that it was given.", 26,
                2.2f);
        (fitted.Wrap, fitted.AutoSize, fitted.MinSize, fitted.MaxSize) = (true, true, 16, 60);
        // PlainLabel is a different component from the Label that Write returns, so its text and
        // style are set by hand.
        var old = inside.Item("Older").Share(height: 0.8f).Add<PlainLabel>();
        (old.Text, old.Size, old.Color, old.Align) =
            ("The older kind of text", 24, AppVisualPalette.Muted, TextAlign.Left);
    }

    /// <summary>
    /// The nodes share the name "Line", so use the returned label, not a search by name, to reach
    /// one of them.
    /// </summary>
    static Label Line(Node inside, string text, float size, float share = 1) =>
        inside.Item("Line").Share(height: share)
            .Write(text, size, Font.Regular, AppVisualPalette.Text, TextAlign.Left);
}
