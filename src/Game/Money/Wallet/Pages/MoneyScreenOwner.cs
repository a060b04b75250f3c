namespace LudoMivel.Game;

/// <summary>Keeps the kit's passes off the rest of a wallet: its overview and its overlays.</summary>
public sealed class MoneyScreenOwner : Component, IScreenOwner
{
    public ScreenKind Screen => ScreenKind.Money;

    public Font? FontFor(Label text) => text.Font;
}
