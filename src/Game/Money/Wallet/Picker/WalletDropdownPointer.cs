namespace LudoMivel.Game;

/// <summary>Lies over a drop-down and takes its taps, so that its own list never opens.</summary>
public sealed class WalletDropdownPointer : Component, IPointerPress, IPointerClick
{
    [MayBeEmpty] public LudoMivelAAAWalletDropdownRuntimeFix? owner;

    public void OnPointerPress(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary) owner.OrNull()?.OpenPicker();
    }
}
