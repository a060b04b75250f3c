namespace LudoMivel.Game;

/// <summary>Scales a page drawn 430 units wide to the safe area, its parent, and gives it the height left.</summary>
public sealed class DesignFrame : Component
{
    public const float Width = ActivityPrototypeLayout.PrototypeWidth, UsualUnit = 2.5f;

    /// <summary>How much the on-screen keyboard covers, in design units.</summary>
    public float Keyboard =>
        App.Screen.KeyboardHeight / Math.Max(1, App.Screen.Height) * Box.Parent!.Parent!.Height / Box.Scale.Y;

    public void Fit()
    {
        var safe = Box.Parent!;
        HomePrototypeLayout.PhysicalSafe(safe);
        var unit = safe.Width / Width;
        if (unit > 0) (Box.SizeDelta, Box.Scale) = (new(Width, safe.Height / unit), new(unit));
    }

    protected override void OnLateUpdate() => Fit();
}
