/*
 * Styles a PlainLabel on a button as a call to action. ButtonCaptions attaches it while gathering
 * labels; from then on the base class calls Apply when it is enabled or moved, and before draws.
 */
namespace LudoMivel.Game;

/// <summary>The caption of a call to action in the older kind of text, with a slight shadow.</summary>
[Single, Needs(typeof(PlainLabel))]
public sealed class LegacyCtaLabelStyle : ActionCaptionStyle
{
    internal static void AttachIfAction(Button button, PlainLabel text)
    {
        var node = text.Node;
        if (!App.IsRunning || CtaLabelStyle.IsInField(node) || !CtaLabelStyle.IsAction(button, node.Name, text.Text))
            return;
        // The shadow goes first, because enabling the style already applies it.
        node.GetOrAdd<Shadow>();
        node.GetOrAdd<LegacyCtaLabelStyle>();
    }

    protected override void Apply()
    {
        var (label, isBright, unit) = (Get<PlainLabel>()!, IsBright(Fill), Unit);
        // At one unit to the design pixel, 15.5 rounds to 16 and the least size to 15.
        var size = MathF.Round(UsualSize * unit);
        (label.Font, label.FontStyle) = (VisualPolishTheme.Current.LegacyCtaFont, FontStyle.Normal);
        (label.BestFit, label.Size, label.MaxSize, label.MinSize) = (true, size, size, MathF.Round(Shrink * size));
        label.Color = isBright ? DarkInk : Color.White;
        if (Get<Shadow>() is not { } depth) return;
        depth.Distance = new Vector2(0.15f, -0.35f) * unit;
        depth.Color = Color.Black.WithAlpha(isBright ? 0.18f : 0.4f);
    }
}
