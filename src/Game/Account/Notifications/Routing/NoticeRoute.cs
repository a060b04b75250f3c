namespace LudoMivel.Game;

/// <summary>One place that a notification can lead to.</summary>
/// <param name="Aliases">Its other names as an action, with blanks between.</param>
/// <param name="Paths">Its names as a link.</param>
sealed record NoticeRoute(string Key, string Label, string Aliases, string Paths, NoticeRoute.Opener Open)
{
    public delegate void Opener(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference);

    public static readonly NoticeRoute[] All =
    [
        new("wallet", "View Wallet", "open_wallet", "wallet", (home, _, _) => home.OpenWallet())
        { Scene = Routes.Wallet },
        new("deposit", "Deposit Now", "open_deposit deposit_panel depositpanel", "deposit", Deposit),
        new("deposit_offer", "Deposit Now", "open_deposit_offer", "", Deposit),
        new("withdraw", "Withdraw", "open_withdraw withdraw_panel withdrawpanel", "withdraw wallet/withdraw",
            (home, _, _) => home.OpenWithdraw()) { Scene = Routes.Wallet },
        new("mivelshop", "Open Shop", "open_mivelshop shop", "mivelshop", (home, _, _) => home.OpenMivelShop()),
        new("mivelshop_offers", "View Offer", "offer offers open_offer open_offers",
            "mivelshop/offers mivelshop_offers", (home, payload, _) => home.OpenMivelShopOffer(Id(payload.offer_id))),
        new("mivelshop_coins", "View Coins", "coin_pack coin_packs coinpack open_coin_pack open_coin_packs",
            "mivelshop/packs mivelshop/coin-packs mivelshop/coins mivelshop_coins",
            (home, payload, _) => home.OpenMivelShopCoinPack(Id(payload.coin_pack_id))),
        new("gift_card", "Buy Gift Card", "giftcard open_gift_card", "giftcard gift-card",
            (home, _, _) => home.OpenGiftCard()),
        new("airtime_data", "Buy Airtime/Data", "airtime data open_airtime_data", "airtime-data airtime data",
            (home, _, _) => home.OpenAirtimeData()),
        new("game_history", "View Result", "history open_game_history", "game-history history",
            (home, _, _) => home.OpenGameHistory()),
        new("match_result", "View Result", "", "", Result),
        new("transaction_history", "View Result", "transactions open_history", "transactions transaction-history",
            (home, _, reference) => home.OpenTransactionHistoryForReference(reference)),
        new("match", "Open", "", "match", Match),
        new("open_match", "Open", "", "", Mode),
        new("duel", "Open", "open_duel", "duel", (home, _, _) => home.OpenDuel()),
        new("arena", "Open", "open_arena", "arena", (home, _, _) => home.OpenArena()),
        new("global_combat", "Open", "open_global_combat open_tournament show_tournament_winner", "global-combat",
            (home, _, _) => home.OpenGlobalCombat()) { Scene = Routes.GlobalCombat },
        new("local_cup", "Open", "open_local_cup dalasi_cup", "local-cup", (home, _, _) => home.OpenRideroVar())
        { Scene = Routes.LocalCup },
        new("rewards", "Claim/View", "reward open_rewards", "rewards",
            (home, _, _) => home.OpenDailyReward()),
        new("referral", "View Referral", "open_referral", "profile/referral referral",
            (home, _, _) => home.OpenProfileReferral()),
        new("profile", "View Profile", "open_profile", "profile", (home, _, _) => home.OpenProfile()),
        new("settings", "Open Settings", "open_settings security open_security", "settings settings/security",
            (home, _, _) => home.OpenSettings()),
        new("maintenance", "Open Settings", "", "", (home, _, _) => home.OpenSettings()),
        new("support", "View Ticket", "open_support", "support",
            (home, _, _) => home.OpenSupport(clearRelatedContext: true, preparePanel: true)),
        new("tickets", "View Ticket", "ticket open_ticket", "ticket tickets",
            (home, payload, _) => home.OpenSupportViewTickets(Id(payload.ticket_id))),
        new("legal", "View Legal", "", "legal", (home, _, _) => home.OpenSettingsLegal()),
        new("responsible_play", "View", "responsible", "responsible responsible-play responsible_play",
            (home, _, _) => home.OpenResponsiblePlay()),
        new("practice", "Practice", "", "practice", (home, _, _) => home.OpenPracticeIfAvailable())
        { Scene = Routes.Practice },
        new("home", "Home", "", "home", (_, _, _) => ThroughLobby.Show()),
    ];

    /// <summary>The scene that it needs room for; some openers make it themselves.</summary>
    RouteTraits? Scene { get; init; }

    public static NoticeRoute? Named(string? name) =>
        name.IsBlank() ? null : Array.Find(All, route => route.Key == name || route.Aliases.Split(' ').Contains(name));

    public static NoticeRoute? AtPath(string path) =>
        path == "" ? null : Array.Find(All, route => route.Paths.Split(' ').Contains(path));

    public void Follow(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference)
    {
        if (Scene is not null) home.Navigator.GoOnTo(Scene);
        Open(home, payload, reference);
    }

    /// <summary>One that does not fit would name another record.</summary>
    static int Id(long id) => id is > 0 and <= int.MaxValue ? (int)id : 0;

    /// <summary>The lobby tells whether there is a match to go on with.</summary>
    static void Match(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference)
    {
        LudoMivelUtilitySceneCache.CloseAll();
        home.TryRejoinActiveMatch(Id(payload.match_id));
    }

    static void Deposit(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference) =>
        home.OpenDepositForOffer(Id(payload.offer_id), payload.min_deposit, payload.currency_code);

    static void Result(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference)
    {
        if (Id(payload.match_id) is > 0 and var match) home.OpenGameHistoryForMatch(match);
        else home.OpenGameHistoryForReference(reference);
    }

    static void Mode(LudoMivelAAAHomeController home, NotificationActionPayload payload, string reference) =>
        Named(payload.mode_key.Word() is ("arena" or "duel") and var mode ? mode : "match")!
            .Open(home, payload, reference);
}
