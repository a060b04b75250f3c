namespace LudoMivel.Operator;

/// <summary>Where a withdrawal goes. One that was never saved has the id 0.</summary>
/// <param name="Network">The name of the mobile network, the bank or the chain.</param>
/// <param name="Holder">The owner's name; for a stablecoin wallet, its coin.</param>
public sealed record PayoutAccount(int Id, string Method, string Network, string Holder, string Number, bool IsDefault)
{
    public string Label => $"{Network} · •••• {Number[^4..]}";
}
