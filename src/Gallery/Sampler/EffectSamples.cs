/*
 * Fills one section of the sampler with a row of tiles, each showing one graphic effect with its
 * name below. Tile makes the square and returns the art node inside it. Token and Filled build on
 * that for the shadowed tokens and the partly drawn icons.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's effects.</summary>
static class EffectSamples
{
    public static void Fill(Node inside)
    {
        var row = inside.Item("Tiles").Share(height: 1).Add<RowGroup>();
        (row.Spacing, row.ChildAlignment, row.ExpandHeight) = (20, Alignment.Center, false);
        Add<Shadow>(Token(row.Node, "Shadow", 1), Color.Black.WithAlpha(0.6f), 8);
        Add<Outline>(Token(row.Node, "Outline", 2), AppVisualPalette.GoldRim, 3);
        var both = Token(row.Node, "Both", 3);
        Add<Outline>(both, Color.White, 3);
        Add<Shadow>(both, Color.Black.WithAlpha(0.6f), 10);

        var round = Tile(row.Node, "Cut out");
        round.PaintRound(Color.White, 30);
        // The white round shape only cuts out the face. With ShowsGraphic off it is not drawn
        // itself.
        round.Add<ClipShape>().ShowsGraphic = false;
        round.Filled("Face").Show("Avatars/avatar_3");
        var soft = Tile(row.Node, "Soft edge");
        soft.Add<ClipRect>().Softness = new Vector2(24);
        soft.Filled("Board").Show("Board/board");

        Filled(row.Node, "Part", PictureMode.FilledAcross);
        Filled(row.Node, "Clock", PictureMode.FilledAround);
        Tile(row.Node, "Turned").Filled("Die").Show("Board/die6").Box.Rotation = new Vector3(0, 50, 12);
        var faded = Tile(row.Node, "Faded");
        faded.Add<FadeGroup>().Alpha = 0.35f;
        faded.Filled("Die").Show("Board/die5");
    }

    static Node Tile(Node row, string name)
    {
        var tile = row.Item(name).Share(width: 1);
        // The row shares out widths only, as ExpandHeight is off, so the height must follow from
        // the width.
        tile.Add<KeepAspect>().Mode = AspectMode.WidthControlsHeight;
        tile.Hung("Caption", Anchor.Bottom, new(0, -14), new(110, 28), new(0.5f, 1))
            .Write(name, 20, Font.Regular, AppVisualPalette.Muted);
        // The caption hangs on the tile and the effects go on "Art", so turning or fading the art
        // leaves the caption as it is.
        return tile.Filled("Art");
    }

    static Picture Token(Node row, string name, int seat) => Tile(row, name).Show($"Board/token{seat}");

    static void Filled(Node row, string name, PictureMode mode)
    {
        // A faint whole icon lies under the drawn part, so the missing share can be seen. At 0.65
        // the round mode covers 234 of 360 degrees, from the top.
        var tile = Tile(row, name);
        tile.Filled("Whole").Show("Brand/appIcon").Color = Color.White.WithAlpha(0.25f);
        var part = tile.Filled("Part").Show("Brand/appIcon");
        (part.Mode, part.Fill, part.FillStart) = (mode, 0.65f, FillStart.Top);
    }

    /// <summary>
    /// Outline is accepted because it is a kind of Shadow. A distance of 8 becomes (8, -8), to the
    /// right and down.
    /// </summary>
    static void Add<T>(Graphic graphic, Color color, float distance) where T : Shadow, new() =>
        graphic.Node.Add<T>(effect => (effect.Color, effect.Distance) = (color, new Vector2(distance, -distance)));
}
