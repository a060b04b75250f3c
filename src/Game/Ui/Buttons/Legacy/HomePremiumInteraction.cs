namespace LudoMivel.Game.Legacy;

/// <summary>Tints the picture of a button by its state, colder than the button itself would.</summary>
[Single]
public sealed class HomePremiumInteraction : PointerAware
{
    static readonly Color Locked = new(0.58f, 0.62f, 0.7f);
    static readonly Color Pressed = new(0.78f, 0.85f, 0.94f);
    static readonly Color Hovered = new(0.92f, 0.97f, 1);

    public Picture? Face { get; set; }

    protected override void OnLateUpdate() => ShowState();

    protected override void ShowState()
    {
        if (Face.OrNull() is not { } face) return;
        var isUsable = Get<Button>() is { IsInteractable: true };
        face.Color = !IsActiveAndEnabled ? Color.White
            : !isUsable ? Locked
            : IsPressed ? Pressed
            : IsInside ? Hovered
            : Color.White;
    }
}
