namespace LudoMivel.Game;

/// <summary>Follows the strip above the safe area, where a phone has its notch.</summary>
public sealed class TopInset : Component
{
    float authoredY;

    /// <summary>Fills the strip, and is not seen without one. Else this object keeps its distance below it.</summary>
    public bool Fills { get; set; }

    /// <summary>The strip's height in the units of a canvas.</summary>
    public static float On(Canvas? canvas) =>
        Math.Max(0, App.Screen.Height - HomePrototypeLayout.SafeArea.Max.Y) / (canvas?.ScaleFactor ?? 1);

    protected override void OnWake() => authoredY = Box.Position.Y;

    protected override void OnLateUpdate()
    {
        var inset = On(Node.GetAbove<Canvas>());
        if (Fills)
        {
            Box.SetHeight(inset);
            Node.GetOrAdd<FadeGroup>().Alpha = inset > 0 ? 1 : 0;
        }
        else Box.Position = Box.Position with { Y = authoredY - inset };
    }
}
