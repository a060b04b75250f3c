namespace LudoMivel.Game;

/// <summary>A page button; an arrow that leads nowhere is dimmed.</summary>
[Single]
public sealed class LudoMivelAAAHistoryPagerVisual() : HistorySelectionVisual("#1A1A17", "#8E8B82", lockedAlpha: 0.46f);
