namespace LudoMivel.Game;

/// <summary>What loads the lobby's balances and figures.</summary>
public interface ILiveHomeData
{
    /// <summary>The body of the last wallet reply; empty before the first.</summary>
    string ReferenceWalletJson => "";

    void Refresh(string owner);
}
