/*
 * Moves and scales a button's child boxes by one eased depth: 0 at rest, 1 when lit, below 0 when
 * pressed. OnEnable records the resting places once, OnLateUpdate steps the depth towards its
 * target, and Show applies it. Each write starts from the recorded values, so movement never
 * accumulates.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lifts a fee button's parts under the pointer and sinks them when pressed. <see cref="PrototypeButtonFace"/> replaced
/// it; shown in "Legacy.Entry.Duel" and its twin.
/// </summary>
public abstract class FeeDepthHover : PointerAware, ISelect, IDeselect
{
    const float Sunk = -0.55f, Speed = 12, Lift = 5, Growth = 0.025f;
    static readonly Color LitRim = Color.Hex("#FFDA79"), IdleRim = Color.Hex("#486B9A");

    (Box Box, Vector2 Position, Vector2 Scale)[]? visuals;
    HomeReferenceSurface? surface;
    float amount;
    bool focused;

    public void OnSelect() => focused = true;

    public void OnDeselect() => focused = false;

    protected override void OnEnable()
    {
        base.OnEnable();
        surface ??= Node.GetBelow<HomeReferenceSurface>(inactive: true);
        visuals ??= [.. Node.Children.Select(child => (child.Box, child.Box.Position, child.Box.Scale))];
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        focused = false;
        Show(0);
    }

    protected override void OnLateUpdate()
    {
        if (Get<Button>() is not { } button || surface == null) return;
        var isLit = button.Interactable && (IsInside || focused);
        // Unscaled time keeps the motion going while the game's time is slowed. A step of 1/60
        // second moves the depth by 0.2, so rest to lit takes five frames.
        var (target, step) = (!isLit ? 0 : IsPressed ? Sunk : 1, Speed * App.Clock.UnscaledStep);
        // Landing on the target when it is within one step prevents trembling around it.
        Show(Math.Abs(target - amount) <= step ? target : amount + MathF.CopySign(step, target - amount));
        surface.Rim = isLit || surface.Top is { R: > 0.65f, G: > 0.5f, B: < 0.8f } ? LitRim : IdleRim;
    }

    protected override void ShowState() { }

    void Show(float depth)
    {
        amount = depth;
        foreach (var (box, position, scale) in visuals ?? [])
            (box.Position, box.Scale) = (position + new Vector2(0, Lift * depth), scale * (1 + Growth * depth));
    }
}
