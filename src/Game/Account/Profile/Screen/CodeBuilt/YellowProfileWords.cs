/*
 * Holds the colours and the node-building words that the profile's builder chains together. Most
 * words add a named child or style the node they are called on, then return a node or label so
 * that the caller can go on. Sizes are given in pixels of the 358 page and turned into layout
 * units by S, or by Inset for paddings. Larger words such as YellowPage, IconRow and Tiles are
 * made from the small ones, and repeat inner names such as "Label", "Title" and "Value" under
 * differently named parents.
 */
namespace LudoMivel.Game;

/// <summary>The pieces of the black and yellow profile. Measures are pixels of a page 358 wide.</summary>
static class YellowProfileWords
{
    public static readonly Color Black = Color.Hex("#070706"), Panel = Color.Hex("#171714"),
        Panel2 = Color.Hex("#20201C"), Yellow = LudoMivelAAAProfileV3Controller.YellowBrand,
        Dark = Color.Hex("#171100"),
        Muted = Color.Hex("#918E84"), Green = Color.Hex("#65DA89"), Blue = Color.Hex("#7FB7FF"), White = Color.White,
        Line = Color.White.WithAlpha(0.08f);

    /// <summary>
    /// Maps the 358 design width to 940 units: S(358) is 940 and S(14) is about 36.8.
    /// </summary>
    public static float S(float pixels) => pixels * 940 / 358;

    /// <summary>
    /// Paddings are whole numbers, so the scaled value is rounded: 18 becomes 47.26, then 47.
    /// </summary>
    static int Inset(float pixels) => (int)MathF.Round(S(pixels));

    /// <summary>
    /// Words defined here scale their own measures, while Row, Column, High and Wide take units
    /// already scaled. Hence Column(S(16)) beside Inside(18, 18, 18); wrapping the latter in S
    /// would scale it twice.
    /// </summary>
    extension(Node node)
    {
        public Node PixelsHigh(float height) => node.High(S(height));

        public Node Boxed(float side) => node.PixelsHigh(side).Wide(S(side), S(side), 0);

        // Takes top before bottom, whereas Padded takes bottom before top; the swap happens here.
        public Node Inside(float sides, float top, float bottom) =>
            node.Padded(Inset(sides), Inset(bottom), Inset(sides), Inset(top));

        /// <summary>A row whose children keep their own heights.</summary>
        public Node Beside(float spacing)
        {
            // Row has just added the group, so it is present. Left on, ExpandHeight would stretch
            // the children to the row's height.
            node.Row(S(spacing), Alignment.Left).Get<RowGroup>()!.ExpandHeight = false;
            return node;
        }

        public Node Rounded(Color fill, Color? rim = null)
        {
            // Tint also gives the node its Picture, which YellowEntry relies on after calling
            // Rounded.
            node.Tint(fill, corner: 14);
            if (rim is { } color) node.Add<Outline>(line => line.Color = color);
            return node;
        }

        public void Oval(Color fill) => node.Tint(fill).Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();

        /// <summary>Bold and on one line; it fills a parent that lays nothing out.</summary>
        public Label Strong(string name, string text, float size, Color color, TextAlign align = TextAlign.Left)
        {
            var label = node.Filled(name).Write(text, S(size), Font.Bold, color, align);
            // With markup off, tags inside a text, a player's name for one, show as plain
            // characters.
            label.Markup = false;
            return label;
        }

        public Label Small(string name, string text, float size, TextAlign align = TextAlign.Left)
        {
            var label = node.Prose(name, text, S(size), Font.Regular, Muted);
            label.Align = align;
            return label;
        }

        public Node YellowKey(string name, string text, float size, Color fill, Color ink, Color? rim = null)
        {
            // The key gets no size here; callers add PixelsHigh, Wide or Boxed to the node that
            // comes back.
            var key = node.Item(name).Rounded(fill, rim);
            key.Filled("Label", 6, 0, 6).Say(text, S(size), Font.Bold, ink);
            return key.Tappable().Node;
        }

        public Node PrimaryKey(string name, string text) => node.YellowKey(name, text, 12, Yellow, Dark).PixelsHigh(52);

        public Node SecondaryKey(string name, string text) =>
            node.YellowKey(name, text, 12, Panel2, White, Line).PixelsHigh(50);

        /// <summary>A header over a list; what comes back is the list's column.</summary>
        public Node YellowPage(string prefix, string kicker, string title, string rightText = "", string rightName = "")
        {
            // The header's height and the scroll's top below are the same S(96). Change them
            // together, or the two overlap or leave a gap.
            var header = node.Topped(prefix + "Header", S(96)).Beside(10).Inside(16, 20, 12);
            header.YellowKey(prefix + "BackButton", "<", 14, Panel, White, Line).Boxed(44);
            // The heading takes what the two 44 boxes leave: 358 - 32 - 88 - 20 = 218. Without a
            // right key a spacer of the same size stands in, so the heading keeps its width and
            // place.
            var heading = header.Item(prefix + "Heading").Column(S(3)).Share(1);
            heading.Strong(prefix + "HeaderKicker", kicker, 9, Yellow);
            heading.Strong(prefix + "HeaderTitle", title, 24, White);
            (rightName == ""
                ? header.Item(prefix + "HeaderSpacer")
                : header.YellowKey(rightName, rightText, 14, Panel, White, Line))
                .Boxed(44);
            return node.Filled(prefix + "Scroll", top: S(96)).Scrolling(S(8)).Inside(14, 8, 44);
        }

        public void YellowSection(string title, string action = "", string actionName = "")
        {
            // Spaces go and "&" becomes "And", so "Account Identity" is named
            // "ProfileV3Section_AccountIdentity". Changing a title therefore changes the node's
            // name.
            var section = node.Item("ProfileV3Section_" + title.Replace(" ", "").Replace("&", "And"))
                .Beside(8).Inside(2, 10, 0).PixelsHigh(34);
            section.Strong("Title", title, 13, White).Node.Share(1);
            // The width follows the text's length, with 72 as the least: "View History" has 12
            // characters, 69.6, and gets 72; "Open Refer & Earn" has 17 and gets 98.6.
            if (action != "")
                section.YellowKey(actionName, action, 10, Color.Clear, Yellow)
                    .PixelsHigh(24).Wide(S(Math.Max(72, 5.8f * action.Length)));
        }

        public Node SheetCard(string name) => node.Item(name).Rounded(Panel, Line).Column(S(10)).Inside(14, 14, 14);

        public void Note(string text) => node.Item("ProfileV3ProtectionNote")
            .Rounded(Yellow.WithAlpha(0.06f)).Column().Inside(12, 14, 14)
            .Small("Body", text, 9.2f).Color = Color.Hex("#BBB7A8");

        /// <summary>Tiles of a "Label" over a "Value", side by side.</summary>
        public Node Tiles(string name, float height, Color fill, float size, Color ink,
            params (string, string)[] tiles) =>
            node.Item(name).Row(S(8)).PixelsHigh(height).With(row =>
            {
                // Tiles share the width equally, however many are passed. The value starts as "-"
                // until a figure is written.
                foreach (var (tileName, caption) in tiles)
                {
                    var tile = row.Item(tileName).Rounded(fill).Share(1).Column(S(4), Alignment.Left).Inside(11, 8, 7);
                    tile.Strong("Label", caption, 7.5f, Color.Hex("#AAA695"));
                    tile.Strong("Value", "-", size, ink);
                }
            });

        public Node IconBox(string name, string glyph, Color color, float side) => node.Item(name).Boxed(side)
            .Rounded(color.WithAlpha(0.1f)).With(box => box.Strong("Glyph", glyph, 15, color, TextAlign.Center));

        /// <summary>An icon beside a "Title" over a "Sub", with a line above all rows but the first.</summary>
        public Node IconRow(string name, string glyph, Color color, string title, string line)
        {
            // The test counts all children, so the card must be empty before its first row, or
            // that row gets a line as well. Five rows make four dividers. The height of 1 is in
            // units, not scaled.
            if (node.Children.Count > 0) node.Item("Divider").High(1).Tint(Line);
            // The height of 72 less the insets of 13 above and below is 46, exactly the icon's
            // side; change these three together.
            var row = node.Item(name).PixelsHigh(72).Beside(11).Inside(13, 13, 13);
            row.IconBox("Icon", glyph, color, 46);
            var copy = row.Item("Copy").Share(1).Column(S(3));
            copy.Strong("Title", title, 12, White);
            // Made even for an empty line, as in the identity rows, so that a text can be put
            // there later.
            copy.Small("Sub", line, 8.8f);
            return row;
        }

        public Node Pill(string name, string text, Color fill, Color ink) =>
            node.Item(name).PixelsHigh(28).Wide(S(84), S(76), 0).With(pill =>
            {
                // Only a look: the pill takes no taps until the caller adds Tappable.
                pill.Tint(fill, corner: 31);
                pill.Filled("Label", 12, 0, 12).Say(text, S(8.5f), Font.Bold, ink);
            });

        public void YellowEntry(string name, string caption, string hint, int limit)
        {
            var group = node.Item(name + "Group").Column(S(6));
            group.Strong("Label", caption, 8.5f, Color.Hex("#C7C3B8"));
            var face = group.Item(name).PixelsHigh(48).Rounded(Color.Hex("#10100E"), Line);
            // Rounded has already added the Picture. It must take hits for a tap on the field's
            // face to reach the input.
            face.Get<Picture>()!.TakesHits = true;
            // Clipping keeps text longer than the field inside its edges; the input uses this area
            // as its viewport.
            var area = face.Filled("Text Area", S(12), S(4), S(12), S(4)).Clipped();
            var empty = area.Filled("Placeholder")
                .Write(hint, S(12), Font.Regular, Muted.WithAlpha(0.75f), TextAlign.Left);
            var typed = area.Filled("Text").Write("", S(12), Font.Regular, White, TextAlign.Left);
            (typed.Verbatim, typed.Markup) = (true, false);
            // Added last, because it is wired to the area and the two labels made above.
            face.Add<InputField>(input =>
            {
                (input.Viewport, input.Placeholder, input.Label, input.Limit) = (area.Box, empty, typed, limit);
                (input.CaretColor, input.SelectionColor) = (Yellow, Yellow.WithAlpha(0.25f));
            });
        }

        /// <summary>A square in the middle of a column.</summary>
        public Node Portrait(string name, float side, Color fill) =>
            node.Item(name + "Row").PixelsHigh(side).Centred(name, S(side), S(side)).Rounded(fill);
    }
}
