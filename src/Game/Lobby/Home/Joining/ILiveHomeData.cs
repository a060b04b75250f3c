namespace LudoMivel.Game;

/// <summary>What loads the lobby's balances and figures.</summary>
public interface ILiveHomeData
{
    void Refresh(string owner);
}
