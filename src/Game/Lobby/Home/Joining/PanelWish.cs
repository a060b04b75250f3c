namespace LudoMivel.Game;

/// <summary>What a panel is asked to show: a tab or sheet, the pack or offer to mark, an amount to fill in.</summary>
public sealed record PanelWish(
    string Tab = "", int CoinPackId = 0, int OfferId = 0, string? Amount = null, string? CurrencyCode = null);
