namespace LudoMivel.Game;

/// <summary>A screen that puts a solo run on the sheet, and must know when the player backs out of it.</summary>
public interface ISoloRunStarter
{
    void OnSoloRunCancelled(LudoMivelAAAMatchFlowPrototypeCopy.FlowMode mode);
}
