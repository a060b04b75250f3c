/*
 * Reads the shop catalogue once for a binder. Start sends two requests at once, each answer fills
 * its own list, and CountDown waits for both before it chooses the next step. Where a list is
 * still lacking, the older combined list is asked, and after it, for offers alone, the home list.
 * The done callback gets this object at the end of that chain; once isWanted turns false, answers
 * are dropped and done is not called. An instance serves a single reading, as its count is not set
 * back.
 */
using static LudoMivel.Game.LudoMivelMivelShopLegacyAdapter;

namespace LudoMivel.Game;

/// <summary>One reading of the catalogue: both lists at once, then the older ones for what is lacking.</summary>
/// <param name="isWanted">False once a newer reading has begun, or the shop has gone.</param>
sealed class ShopLoad(LudoMivelAAAMivelShopPanelBackendBinder binder, Func<bool> isWanted, Action<ShopLoad> done)
{
    readonly string query = "?country_code=" + Uri.EscapeDataString(
        LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode));

    /// <summary>
    /// One for each request that Start sends. A failed answer counts down too, so one bad endpoint
    /// cannot hold up the other list.
    /// </summary>
    int pending = 2;
    bool needsOlderPacks, needsOlderOffers;

    /// <summary>
    /// The setter drops entries whose id is below 1, so the list can be empty although ReadPacks is
    /// true.
    /// </summary>
    public MivelShopCoinPack[] Packs { get; private set => field = [.. value.Where(pack => pack.Id > 0)]; } = [];
    public MivelShopDepositOffer[] Offers { get; private set => field = [.. value.Where(offer => offer.Id > 0)]; } = [];
    public MivelShopWallets? Wallets { get; private set; } = binder.WalletSnapshot;
    public bool HasOlderPacks { get; private set; }

    /// <summary>An answer came, be it an empty list.</summary>
    public bool ReadPacks { get; private set; }
    public bool ReadOffers { get; private set; }

    public void Start()
    {
        Get(binder.coinPacksEndpoint, TakePacks);
        Get(binder.depositOffersEndpoint, TakeOffers);
    }

    /// <summary>
    /// Both the transport and the body's own success flag must agree; otherwise the answer is null
    /// and the caller leaves its list as it was.
    /// </summary>
    static ReplyRow? Accepted(LudoMivelBackendResult result) =>
        result.Success && ReplyRow.Of(result.Body) is var reply && reply.Flag("success") ? reply : null;

    void Get(string path, Action<LudoMivelBackendResult> take) => binder.backendClient!.Get(path + query, result =>
    {
        // Asked when the answer arrives, not when the request is sent, since the shop may have
        // closed in between.
        if (isWanted()) take(result);
    });

    void TakePacks(LudoMivelBackendResult result)
    {
        needsOlderPacks = ShouldFallback(result);
        if (Accepted(result) is { } reply)
        {
            (Packs, ReadPacks) = (MivelShopCoinPack.ListIn(reply), true);
            Wallets = MivelShopWallets.Read(reply.Inner("wallets"))
                ?? MivelShopWallets.Read(reply.Inner("data").Inner("wallets"));
        }
        CountDown();
    }

    void TakeOffers(LudoMivelBackendResult result)
    {
        needsOlderOffers = ShouldFallback(result);
        if (Accepted(result) is { } reply)
        {
            // An accepted but empty list is read, yet still sends CountDown to the older list. For
            // packs ShouldFallback alone decides that.
            var listed = MivelShopDepositOffer.ListIn(reply);
            (Offers, ReadOffers, needsOlderOffers) = (listed, true, listed is []);
        }
        CountDown();
    }

    void CountDown()
    {
        // The first answer takes pending from 2 to 1 and stops here; the second takes it to 0 and
        // goes on.
        if (--pending > 0) return;
        if (needsOlderPacks || needsOlderOffers) Get(binder.legacyOffersEndpoint, TakeOlderList);
        else done(this);
    }

    void TakeOlderList(LudoMivelBackendResult result)
    {
        if (result.Success && TryParseLegacyOffers(result.Body, out var older))
        {
            // The older list replaces only what was lacking, and wallets already read stay when it
            // brings none.
            Wallets = older.Wallets ?? Wallets;
            if (needsOlderPacks) (Packs, ReadPacks, HasOlderPacks) = (older.CoinPacks, true, older.CoinPacks is not []);
            if (needsOlderOffers) (Offers, ReadOffers) = (older.DepositOffers, true);
        }
        // This also runs when the older list failed, so offers get one more chance before done is
        // called.
        if (needsOlderOffers && Offers is []) Get(LegacyHomeOffersEndpoint, TakeHomeOffers);
        else done(this);
    }

    void TakeHomeOffers(LudoMivelBackendResult result)
    {
        if (Accepted(result) is { } reply)
        {
            // In the older shape the list also holds packs, which are no deposit offers.
            TryParseLegacyOffers(result.Body, out var older);
            var isMixed = older.CoinPacks is not [];
            (Offers, ReadOffers) = (isMixed ? older.DepositOffers : MivelShopDepositOffer.ListIn(reply), true);
        }
        done(this);
    }
}
