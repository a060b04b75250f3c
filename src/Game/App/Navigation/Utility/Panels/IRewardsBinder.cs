namespace LudoMivel.Game;

/// <summary>What loads the data of the rewards panel or the refer panel.</summary>
public interface IRewardsBinder
{
    void Refresh();
}
