namespace LudoMivel.Game;

/// <summary>Keeps a margin inside the safe area. The older drawer look spares an overlay with one.</summary>
public sealed class WalletOverlayReference : Component
{
    const float Margin = 0.035f;

    protected override void OnLateUpdate()
    {
        if (Box.Parent is not { } parent) return;
        var safe = HomePrototypeLayout.SafeArea;
        var (min, max) = (parent.FromScreen(safe.Min), parent.FromScreen(safe.Max));
        Box.At(Vector2.Zero, min + Margin * (max - min) - parent.Rect.Min, (1 - 2 * Margin) * (max - min));
        Box.Scale = Vector2.One;
    }
}
