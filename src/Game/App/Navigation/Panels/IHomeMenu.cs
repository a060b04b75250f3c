namespace LudoMivel.Game;

/// <summary>A lobby with a drawer menu, and the places that the menu leads to.</summary>
public interface IHomeMenu
{
    bool IsHomeMenuOpen { get; }

    void ToggleHomeMenu();
    void CloseHomeMenu();
    void OpenWallet();
    void OpenProfile();
    void OpenSupport(bool clearRelatedContext, bool preparePanel);
    void OpenResponsiblePlay();
    void OpenSettings();
    void OpenDailyReward();
    void OpenMivelShop();
    void OpenMivelPay();
    void OpenTransactionHistory();
    void OpenNotifications();
    void OpenReferEarn();
    void OpenLegal();
}
