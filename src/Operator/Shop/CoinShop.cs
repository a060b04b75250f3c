using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// Sells coin packs from the wallet, once for each request id, and lists the deposit offers beside them.
/// </summary>
public sealed class CoinShop(
    Database database, Ledger ledger, Wallets wallets, DepositOffers offers, PaymentMethods deposits,
    TimeProvider clock) : IArea
{
    public const string Kind = "coin_pack";

    sealed record Purchase(int Id, int PackId, int Coins, int Cents);

    public void Map(Desk desk)
    {
        desk.Post("mivelshop/create-web-handoff.php", ask => new
        {
            url = $"https://{Sites.Local.mivelShop}{LudoMivelWebMivelShopLauncher.Centre}?page="
                + LudoMivelWebMivelShopLauncher.NormalizePage(ask.Text("page")),
        });
        desk.Get("wallet/mivelshop/get-coin-packs.php", ask => new
        {
            country_code = ask.Player.Country,
            wallets = Balances(ask.Player),
            coin_packs = Rows(ask.Player),
        });
        desk.Get("wallet/offers/get-active-offers.php", ask => new { offers = offers.Listed(ask.Player) });
        desk.Post("wallet/mivelshop/buy-coin-pack.php", ask => Buy(ask, ask.Int("coin_pack_id")));
        desk.Get(LudoMivelMivelShopLegacyAdapter.LegacyOffersEndpoint, ask => new
        {
            wallet = Balances(ask.Player),
            offers = Rows(ask.Player).Concat(offers.Listed(ask.Player)),
        });
        desk.Get(LudoMivelMivelShopLegacyAdapter.LegacyHomeOffersEndpoint, ask =>
            new { offers = offers.Listed(ask.Player) });
        desk.Post(LudoMivelMivelShopLegacyAdapter.LegacyBuyCoinPackEndpoint, ask => Buy(ask, ask.Int("offer_id")));
        desk.Post("operator/coin-packs/switch", Switch, Access.Operator);
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Coin packs", Section.Table(database.All<CoinPack>($"SELECT * FROM coin_pack ORDER BY id"),
            ("Id", pack => pack.Id),
            ("Pack", pack => pack.Title),
            ("Coins", pack => pack.Total),
            ("Price", pack => Wallets.Label(pack.Price, pack.Currency)),
            ("", pack => Section.Button(pack.IsActive ? "Stop" : "Sell", "operator/coin-packs/switch",
                new { id = pack.Id, on = !pack.IsActive })))),
    ];

    /// <summary>None when nothing was sold under this request id.</summary>
    public object? Outcome(Player player, string requestId) =>
        SoldAs(player, requestId) is { } purchase ? Receipt(player, purchase) : null;

    IEnumerable<CoinPack> PacksOf(Player player) =>
        database.All<CoinPack>($"SELECT * FROM coin_pack WHERE currency={player.Currency} AND is_active ORDER BY id")
            .Where(pack => pack.EndFor(player) is not { } end || end > clock.GetUtcNow());

    object[] Rows(Player player) =>
    [
        .. PacksOf(player).Select((pack, place) => new
        {
            id = pack.Id,
            offer_id = pack.Id,
            offer_type = Kind,
            title = pack.Title,
            description = pack.Description,
            country_code = player.Country,
            currency_code = pack.Currency,
            purchase_wallet_type = "all_balance",
            purchase_price = Wallets.Exact(pack.Price),
            coin_amount = pack.Coins,
            bonus_coin_amount = pack.Bonus,
            total_coin_amount = pack.Total,
            end_at = pack.EndFor(player),
            priority = 100 - place,
        }),
    ];

    object Balances(Player player) => new
    {
        play_balance = Held(Account.Play(player)),
        withdrawable_balance = Held(Account.Withdrawable(player)),
        combined_balance = Wallets.Exact(wallets.Cash(player)),
        wyvorn_coins = $"{wallets.Coins(player):0}",
        least_deposit = deposits.Least(player),
    };

    object Buy(Ask ask, int packId)
    {
        var (player, requestId) = (ask.Player, ask.Needed("client_request_id"));
        // A repeat is answered even when its pack has since left the shelf.
        var purchase = SoldAs(player, requestId) ?? Sell(player, packId, requestId);
        if (purchase.PackId != packId)
            throw new Refusal(409, "REFERENCE_CONFLICT", "Something else was booked under this reference.");
        return Receipt(player, purchase);
    }

    Purchase? SoldAs(Player player, string requestId) =>
        database.One<Purchase>($"SELECT * FROM coin_purchase WHERE player_id={player.Id} AND request_id={requestId}");

    object Receipt(Player player, Purchase purchase)
    {
        return new
        {
            message = "Coin pack purchased successfully.",
            purchase_ref = $"{purchase.Id}",
            offer_id = purchase.PackId,
            data = new
            {
                purchase_id = purchase.Id,
                coin_pack_id = purchase.PackId,
                coins_added = purchase.Coins,
                wallet_type_used = "all_balance",
                wallet_amount = Wallets.Exact(purchase.Cents / 100m),
                currency_code = player.Currency,
                new_wyvorn_coins = $"{wallets.Coins(player):0}",
                play_balance = Held(Account.Play(player)),
                withdrawable_balance = Held(Account.Withdrawable(player)),
            },
        };
    }

    /// <summary>Cash and coins move in one booking, so there is never one without the other.</summary>
    Purchase Sell(Player player, int packId, string requestId)
    {
        var pack = PacksOf(player).FirstOrDefault(pack => pack.Id == packId)
            ?? throw new Refusal(404, "PACK_NOT_FOUND", "This coin pack is no longer on sale.");
        var id = database.Insert($"""
            INSERT INTO coin_purchase(player_id, request_id, pack_id, coins, cents)
            VALUES({player.Id}, {requestId}, {pack.Id}, {pack.Total}, {pack.Cents})
            """);
        ledger.Book(new(Kind, $"{id}", pack.Title),
        [
            .. wallets.Paying(player, pack.Price), new(Account.Fees(player.Currency), pack.Price),
            new(Account.Mint, -pack.Total), new(Account.Coins(player), pack.Total),
        ]);
        return new(id, pack.Id, pack.Total, pack.Cents);
    }

    object Switch(Ask ask) =>
        database.Run($"UPDATE coin_pack SET is_active={ask.Flag("on")} WHERE id={ask.Int("id")}") == 0
        ? throw Refusal.Unknown("pack")
        : new { message = ask.Flag("on") ? "The pack is on sale." : "The pack is off the shelf." };

    string Held(Account account) => Wallets.Exact(ledger.Balance(account));
}
