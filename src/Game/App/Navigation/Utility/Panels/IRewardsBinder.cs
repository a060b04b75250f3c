namespace LudoMivel.Game;

/// <summary>What loads the data of the rewards panel or the refer panel.</summary>
public interface IRewardsBinder
{
    /// <summary>Sample data for a player who is signed out.</summary>
    bool UseEditorPreviewWhenUnauthenticated { set; }

    void Refresh();
}
