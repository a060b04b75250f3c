using static LudoMivel.Game.LudoMivelAAAPanelInteractiveFxKind;

namespace LudoMivel.Game;

/// <summary>The fill, outline and shadow of a panel's button under the pointer.</summary>
sealed class PanelButtonPaint(Node node)
{
    static readonly Color WalletGreen = new(0.086f, 0.725f, 0.404f), Gold = new(1, 0.8392157f, 0);
    static readonly Vector2 LiftedShadow = new(0, -2 * LudoMivelAAAPanelInteractiveFX.Hpx);

    readonly Picture? face = (node.Get<Button>() is { } button ? button.TargetGraphic : node.Get<Graphic>()) as Picture;
    readonly Outline? outline = node.Get<Outline>();
    readonly Shadow? shadow = node.GetExact<Shadow>();
    RestingValue<Color> fill, rim, shade;
    RestingValue<Vector2> drop;

    public void Show(LudoMivelAAAPanelInteractiveFX effect, bool hovered, bool pressed)
    {
        if (face != null) face.Color = fill.Show(Warmed(fill.Behind(face.Color), effect, hovered, pressed));
        if (outline != null)
        {
            var rest = rim.Behind(outline.Color);
            outline.Color = rim.Show(hovered || pressed ? Lit(rest, effect.OutlineHoverBoost) : rest);
        }
        if (shadow == null) return;
        var (color, distance) = (shade.Behind(shadow.Color), drop.Behind(shadow.Distance));
        var isLifted = hovered && !pressed && effect.HoverLiftY > 0;
        shadow.Color = shade.Show(isLifted ? color.WithAlpha(color.A + 0.08f).Clamped() : color);
        shadow.Distance = drop.Show(isLifted ? distance + LiftedShadow : distance);
    }

    static Color Warmed(Color rest, LudoMivelAAAPanelInteractiveFX effect, bool hovered, bool pressed)
    {
        var lift = (hovered ? effect.HoverFillLift : 0) + (pressed ? effect.PressFillLift : 0);
        var color = new Color(rest.R + lift, rest.G + lift, rest.B + 0.45f * lift, rest.A).Clamped();
        if (!hovered || effect.Kind is not (ListRow or ActionCard or Chip)) return color;
        return new Color(color.R + 0.04f, color.G + 0.03f, color.B * 0.92f, color.A).Clamped();
    }

    Color Lit(Color rest, float boost) => rest
        .Blend(node.MaybeAbove("WalletV3Root") is null ? Gold : WalletGreen, 0.55f)
        .WithAlpha(boost + Math.Max(rest.A, 0.12f)).Clamped();
}
