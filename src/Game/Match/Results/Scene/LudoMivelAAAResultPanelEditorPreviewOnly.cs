namespace LudoMivel.Game;

/// <summary>Offered to panels that are laid out by hand: marks what only the author sees.</summary>
public sealed class LudoMivelAAAResultPanelEditorPreviewOnly : Component
{
    protected override void OnWake() => Node.Active = false;
}
