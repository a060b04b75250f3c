namespace LudoMivel.Game.Legacy;

/// <summary>Tells what a connector has bound a button to.</summary>
public abstract class WalletBindingMarker : Component
{
    public string key = "";
}
