namespace LudoMivel.Game;

/// <summary>A chip of the filter sheet.</summary>
[Single]
public sealed class LudoMivelAAAHistoryFilterChipVisual() : HistorySelectionVisual("#20201C", "#B7B4AA");
