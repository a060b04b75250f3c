namespace LudoMivel.Game;

/// <summary>The rules of Classic's Duel and Arena.</summary>
[Single]
public sealed class LudoMivelAAAClassicAuthoredOverlayController() : RulesOverlay("Classic")
{
    protected override bool IsArena => Get<LudoMivelAAAClassicPanelController>()?.SelectedMode == ClassicMode.Arena;
}
