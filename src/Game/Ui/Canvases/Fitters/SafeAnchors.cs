namespace LudoMivel.Game;

/// <summary>Hangs a rectangle, whose parent fills the screen, on the screen's safe part.</summary>
public abstract class SafeAnchors : Component
{
    PhoneShape applied;

    protected virtual (Vector2 Min, Vector2 Max) Anchors => applied.Anchors;

    protected override void OnWake() => Fit();

    protected override void OnUpdate()
    {
        if (applied != PhoneShape.Now) Fit();
    }

    protected void Fit()
    {
        applied = PhoneShape.Now;
        (Box.AnchorMin, Box.AnchorMax) = Anchors;
        Box.Position = Box.SizeDelta = Vector2.Zero;
    }
}
