using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The sheet that asks before a cup's entry is paid, as high as its text needs.</summary>
public sealed record CupConfirmation(
    Node Overlay, Engine.Box Safe, Engine.Box Sheet, Label Text, Button Cancel, Button Confirm)
{
    public void Place(float unit)
    {
        if (!Overlay.IsActive) return;
        HomePrototypeLayout.CanvasBounds(Overlay.Box);
        HomePrototypeLayout.PhysicalSafe(Safe);
        var height = Math.Min(Math.Max(Text.HeightAt(388 * unit) / unit + 167, 196), 0.94f * Safe.Height / unit);
        Sheet.At(Anchor.Bottom, Vector2.Zero, new(Safe.Width, height * unit));
        At(Text.Box, 21, 76, 388, height - 160, unit);
        At(Cancel.Box, 21, height - 67, 189, 42, unit);
        At(Confirm.Box, 220, height - 67, 189, 42, unit);
        Overlay.MoveLast();
    }
}
