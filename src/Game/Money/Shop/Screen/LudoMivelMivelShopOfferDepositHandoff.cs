namespace LudoMivel.Game;

/// <summary>
/// Keeps an offer that was chosen in a shop without a lobby, until home has loaded and can open its deposit.
/// </summary>
public static class LudoMivelMivelShopOfferDepositHandoff
{
    public const string RunnerName = "MivelShopOfferDepositHandoff";

    static readonly PerRun<(int OfferId, string MinDeposit, string CurrencyCode)?> pending = new(() => null);

    public static void Queue(int offerId, string minDeposit, string currencyCode)
    {
        pending.Value = (offerId, minDeposit, currencyCode);
        EnsureRunner();
    }

    public static void EnsureRunner()
    {
        if (pending.Value is not null) Resident.Ensure<LudoMivelMivelShopOfferDepositHandoffRunner>(RunnerName);
    }

    public static bool TryConsume(HomeLobby? home)
    {
        if (home == null || pending.Value is not var (offerId, minDeposit, currencyCode)) return false;
        Clear();
        home.OpenDepositForOffer(offerId, minDeposit, currencyCode);
        return true;
    }

    public static void Clear() => pending.Value = null;
}
