namespace LudoMivel.Game;

/// <summary>The shop as it was left, or is asked for.</summary>
public sealed record LudoMivelMivelShopSceneState
{
    public string ActiveTab { get; init; } = "";
    public string SelectedPackId { get; init; } = "";
    public string SelectedOfferId { get; init; } = "";
    public int HighlightCoinPackId { get; init; }
    public int HighlightOfferId { get; init; }
    public float ScrollPosition { get; init; }
    public bool HasScrollPosition { get; init; }
    public bool ReopenPurchaseReview { get; init; }
    public LudoMivelMivelShopParentRoute ParentRoute { get; init; }
}
