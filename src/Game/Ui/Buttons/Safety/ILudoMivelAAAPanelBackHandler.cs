namespace LudoMivel.Game;

/// <summary>A panel that may have a sheet, page or overlay of its own to close on Back.</summary>
public interface ILudoMivelAAAPanelBackHandler
{
    /// <summary>True when it closed something.</summary>
    bool TryHandleBack();
}
