namespace LudoMivel.Game;

/// <summary>A tab of the timeline.</summary>
[Single]
public sealed class LudoMivelAAAHistoryTabVisual() : HistorySelectionVisual("#1A1A17", "#8E8B82");
