namespace LudoMivel.Game;

/// <summary>Marks an object that is only there while the panel is laid out by hand; no player sees it.</summary>
public sealed class LudoMivelAAAResultPanelEditorPreviewOnly : Component
{
    protected override void OnWake() => Node.Active = false;
}
