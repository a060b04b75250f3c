namespace LudoMivel.Game;

/// <summary>Knows whether a pointer is over its object and whether it presses there.</summary>
public abstract class PointerAware : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease
{
    protected bool IsInside { get; private set; }

    protected bool IsPressed { get; private set; }

    public void OnPointerEnter(PointerEvent pointer) => Become(isInside: true, IsPressed);

    public void OnPointerLeave(PointerEvent pointer) => Become(isInside: false, isPressed: false);

    public void OnPointerPress(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary) Become(IsInside, isPressed: true);
    }

    public void OnPointerRelease(PointerEvent pointer) => Become(IsInside, isPressed: false);

    protected override void OnEnable() => Become(isInside: false, isPressed: false);

    protected override void OnDisable() => Become(isInside: false, isPressed: false);

    /// <summary>After every change, and when this is switched on or off.</summary>
    protected abstract void ShowState();

    void Become(bool isInside, bool isPressed)
    {
        (IsInside, IsPressed) = (isInside, isPressed);
        ShowState();
    }
}
