namespace LudoMivel.Game;

/// <summary>A panel's template as the scene lists it for the loader.</summary>
public sealed record LudoMivelAAAPanelPrefabEntry(string PanelName, Node? Template = null)
{
    public bool UseRuntimePrefab { get; init; } = true;
    public bool AttachSharedGlow { get; init; } = true;
    public bool KeepSceneBackupAsFallback { get; init; }
}
