namespace LudoMivel.Game;

/// <summary>A screen that puts a solo run on the sheet, and must know when the player backs out of it.</summary>
public interface ISoloRunStarter
{
    /// <summary>Null for another screen's mode, and without an event.</summary>
    SoloRunTerms? TermsOf(LudoMivelAAAMatchFlowPrototypeCopy.FlowMode mode);

    void OnSoloRunCancelled(LudoMivelAAAMatchFlowPrototypeCopy.FlowMode mode);
}
