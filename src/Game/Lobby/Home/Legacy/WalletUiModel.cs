namespace LudoMivel.Game.Legacy;

/// <summary>What an earlier home showed of the wallet; the lobby now reads the backend's own records.</summary>
public sealed record WalletUiModel(
    string PlayBalanceLabel, string WithdrawableBalanceLabel, string CashTotalLabel, string WyvornCoinsLabel);
