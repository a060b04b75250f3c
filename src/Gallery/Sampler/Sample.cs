/*
 * Keeps the looks, state colours and helpers that the samples have in common. Card sets up a
 * titled surface and returns the column that a sample fills; Dress recolours a finished control;
 * ShowSign and PaintRound change the picture on a single node. The looks are shared static values,
 * so a sample that needs a variation copies one using a with expression and leaves the shared one
 * as it is.
 */
namespace LudoMivel.Gallery;

/// <summary>The look that all samples share.</summary>
static class Sample
{
    public static readonly SurfaceLook
        Dark = new(Color.Hex("#1B3A5C"), Color.Hex("#0E2340"), AppVisualPalette.BlueRim, 20, 0.4f),
        Sunk = new(Color.Hex("#050D1A"), Color.Hex("#0A182C"), AppVisualPalette.BlueRim.WithAlpha(0.7f), 18),
        Gold = new(AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, AppVisualPalette.GoldRim, 20, 0.55f),
        Flat = new(AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, Color.Clear, 12);

    static readonly SurfaceLook Surface =
        new(AppVisualPalette.NavyTop, Color.Hex("#0B1D35"), AppVisualPalette.BlueRim.WithAlpha(0.6f), 28, 0, 1);

    public static readonly StateColors States = new()
    {
        Hover = new(1.1f, 1.1f, 1.1f), Selected = Color.White,
        Pressed = new(0.75f, 0.75f, 0.75f), Disabled = new(0.6f, 0.6f, 0.65f, 0.5f),
    };

    /// <summary>A card with a title; what comes back is the column inside it.</summary>
    public static Node Card(Node row, string title)
    {
        var card = row.Item(title).Share(width: 1);
        card.Surface(Surface);
        // The title takes up 18 + 36 = 54 from the top edge, so the inset of 68 below leaves 14
        // between it and the column.
        card.Hung("Title", Anchor.TopLeft, new(28, -18), new(600, 36))
            .Write(title, 24, Font.SemiBold, AppVisualPalette.GoldRim, TextAlign.Left);
        return card.Filled("Inside", 28, 28, 28, 68).Column(16);
    }

    /// <summary>Gives a control's own texts and faces the colours of the page.</summary>
    public static T Dress<T>(this T control, SurfaceLook look, Color ink, float size = 30) where T : Control
    {
        control.Colors = States;
        // A control without a surface of its own is passed over here and still gets its state
        // colours and label style.
        if (control.Get<HomeReferenceSurface>() is { } face) face.Look = look;
        // Inactive labels are included, so a text that is hidden now has the right colours when it
        // is switched on later.
        foreach (var label in control.Node.AllBelow<Label>(inactive: true))
            (label.Color, label.Size, label.Font) = (ink, size, Font.Medium);
        return control;
    }

    /// <summary>Shows one of the app's signs, white in itself.</summary>
    public static void ShowSign(this Node part, string code, Color color)
    {
        // The part must already have a Picture: unlike PaintRound, this method adds none.
        var picture = part.Get<Picture>()!;
        (picture.Sprite, picture.KeepAspect, picture.Color) = (Art.Sprite($"Emoji/{code}"), true, color);
    }

    public static void PaintRound(this Node? part, Color color, float radius)
    {
        // Null is let through, so a caller can pass an optional part of a control without checking
        // it first.
        if (part is null) return;
        var picture = part.GetOrAdd<Picture>();
        picture.Color = color;
        picture.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(radius);
        // Sliced mode stretches the middle of the sprite and not its corners, so the radius holds
        // at any size of the node.
        picture.Mode = PictureMode.Sliced;
    }
}
