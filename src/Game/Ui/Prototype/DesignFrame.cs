namespace LudoMivel.Game;

/// <summary>Scales a page drawn 430 units wide to the safe area, its parent, and gives it the height left.</summary>
public sealed class DesignFrame : Component
{
    public const float Width = ActivityPrototypeLayout.PrototypeWidth, UsualUnit = 2.5f;

    /// <summary>How much the on-screen keyboard covers, in design units.</summary>
    public float Keyboard =>
        App.Screen.KeyboardHeight / Math.Max(1, App.Screen.Height) * Box.Parent!.Parent!.Height / Box.Scale.Y;

    /// <summary>The page ends where an on-screen keyboard begins.</summary>
    public bool RisesAboveKeyboard { get; set; }

    public void Fit()
    {
        var safe = Box.Parent!;
        ActivityPrototypeLayout.Safe(safe);
        var unit = safe.Width / Width;
        if (unit <= 0) return;
        var covered = RisesAboveKeyboard && App.Screen.KeyboardHeight > 0
            ? Math.Clamp(safe.FromScreen(new(0, App.Screen.KeyboardHeight)).Y - safe.Rect.Min.Y, 0, safe.Height - 1)
            : 0;
        (Box.SizeDelta, Box.Scale, Box.Position) =
            (new(Width, (safe.Height - covered) / unit), new(unit), new(0, covered / 2));
    }

    protected override void OnLateUpdate() => Fit();
}
