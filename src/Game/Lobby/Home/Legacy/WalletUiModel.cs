namespace LudoMivel.Game.Legacy;

/// <summary>
/// Offered: what an earlier home showed of the wallet. The lobby now reads the backend's own records.
/// </summary>
public sealed record WalletUiModel(
    string PlayBalanceLabel, string WithdrawableBalanceLabel, string CashTotalLabel, string WyvornCoinsLabel);
