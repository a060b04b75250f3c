/*
 * Colours the buttons of a panel by their role. ApplyFinalResultActionColors takes the accent from
 * the model and sends the home and the primary button through DressButton, which dresses the fill
 * first and then tints the labels and the other pictures to stand out from it. The branding uses
 * DressButton for the back and share buttons as well.
 */
namespace LudoMivel.Game;

public static partial class LudoMivelAAAResultPanelUiFactory
{
    static readonly StateColors ButtonStates = new()
    {
        Hover = new(1, 1, 1, 0.94f),
        Pressed = new(0.8f, 0.8f, 0.8f),
        Selected = new(1, 1, 1, 0.94f),
        Disabled = new(0.48f, 0.48f, 0.48f, 0.62f),
    };

    public static void ApplyFinalResultActionColors(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        var accent = GetDynamicResultOutcomeAccent(model);
        DressButton(refs.HomeButtonRoot, isPrimary: false, accent);
        DressButton(refs.PrimaryButton?.Node, isPrimary: true, accent);
    }

    /// <summary>The primary button is filled with the accent, the others are only outlined with it.</summary>
    static void DressButton(Node? node, bool isPrimary, Color accent)
    {
        if (node is null) return;
        var button = node.GetBelow<Button>(inactive: true);
        var pictures = node.AllBelow<Picture>(inactive: true);
        // The fill is the button's target graphic if that is a picture, else the node's own
        // picture, else the first one below it that has no sprite or a sliced one, else simply the
        // first.
        var fill = button?.TargetGraphic as Picture ?? node.Get<Picture>()
            ?? pictures.Find(picture => picture.Sprite is null || picture.Mode == PictureMode.Sliced)
            ?? pictures.FirstOrDefault();
        Dress(fill?.Node, isPrimary ? accent : QuietButton, accent.WithAlpha(isPrimary ? 0.98f : 0.82f),
            isPrimary ? accent.WithAlpha(0.18f) : Color.Black.WithAlpha(0.32f));
        foreach (var label in node.AllBelow<Label>(inactive: true)) label.Color = isPrimary ? Dark : White;
        foreach (var picture in pictures)
        {
            // The fill has its colour already, and the tints for icons and layers would overwrite
            // it.
            if (picture == fill) continue;
            if (IsDecorativeButtonFillLayer(picture)) picture.Color = Color.White.WithAlpha(isPrimary ? 0.08f : 0.035f);
            else if (picture.Sprite is not null) picture.Color = isPrimary ? Dark : LightTextFor(accent);
        }
        // Only the state tints are replaced; the button keeps its own multiplier and fade time.
        button?.Colors =
            ButtonStates with { Multiplier = button.Colors.Multiplier, FadeSeconds = button.Colors.FadeSeconds };
    }

    static bool IsDecorativeButtonFillLayer(Picture picture) => picture.Node.Name is var name
        && (name.Equals("Inner", StringComparison.OrdinalIgnoreCase)
            || name.Contains("Glow", StringComparison.OrdinalIgnoreCase)
            || name.Contains("Gradient", StringComparison.OrdinalIgnoreCase));
}
