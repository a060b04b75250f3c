namespace LudoMivel.Game;

/// <summary>Lights the shadow under a control while it is hovered, pressed or marked as active.</summary>
[Single]
public sealed class LudoMivelAAAHistoryButtonFx : PointerAware
{
    public static readonly Color BrandGold = Color.Hex("#FFD52A");

    Shadow? shadow;
    Color authoredIdleShadowColor, accentColor = BrandGold;
    Color? idleAccent;
    bool activeState;

    /// <summary>Only sets it up: this effect never scales its control.</summary>
    public void Configure(float hoverScale = 1, float pressedScale = 1, float response = 1) => EnsureInitialized();

    public void SetAccent(Color color)
    {
        accentColor = color.WithAlpha(1);
        ShowState();
    }

    public void SetIdleAccent(Color color, float alpha)
    {
        idleAccent = color.WithAlpha(Math.Clamp(alpha, 0, 1));
        ShowState();
    }

    public void ClearIdleAccent()
    {
        idleAccent = null;
        ShowState();
    }

    public void SetActiveState(bool value)
    {
        activeState = value;
        ShowState();
    }

    protected override void ShowState()
    {
        if (Node == null) return;
        var isPressed = IsPressed && Get<Button>() is null or { Interactable: true };
        var isLit = IsActiveAndEnabled && (IsInside || isPressed || activeState);
        EnsureInitialized().Color = isLit ? accentColor : idleAccent ?? authoredIdleShadowColor;
    }

    Shadow EnsureInitialized()
    {
        if (shadow is not null) return shadow;
        Get<Button>()?.ShowsState = false;
        shadow = Node.GetExact<Shadow>()
            ?? Node.Add<Shadow>(added => (added.Distance, added.Color) = (new(0, -4), BrandGold.WithAlpha(0)));
        authoredIdleShadowColor = shadow.Color;
        return shadow;
    }
}
