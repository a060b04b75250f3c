namespace LudoMivel.Game;

/// <summary>The Wallet's controller, which also takes the deposits that other screens propose.</summary>
public interface IWalletScene : IRouteScene<LudoMivelWalletSceneState>
{
    /// <summary>The tab of the deposit or the withdraw page while that is on show.</summary>
    string? MoneyPage => null;

    /// <summary>Opens the deposit tab with the amount filled in; offer 0 is none.</summary>
    void ApplyDepositOffer(int offerId, string minDeposit, string currencyCode);
}
