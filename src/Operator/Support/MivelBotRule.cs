using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>What MivelBot answers to a question that holds one of these words.</summary>
/// <param name="Words">
/// Without accents and apostrophes, and cut where players misspell the rest. A blank stands for a word's end.
/// </param>
sealed record MivelBotRule(string Category, string[] Words, string Advice)
{
    const string FriendCoins = "Referral coins come when your friend has finished a paid match.",
        Disputed = "For a disputed result, send us the match number.";

    /// <summary>The first that fits answers.</summary>
    public static readonly MivelBotRule[] All =
    [
        new("account",
            [
                "play too much", "playing too much", "play too many", "spending too much", "lost too much",
                "stop playing", "gambling", "addict", "joue trop", "jouer trop", "trop joue", "perdu trop",
                "trop perdu", "arreter de jouer", "marreter", "suis accro", "accro au",
            ],
            FrequentQuestions.PlayLess.Answer),
        // What only a person can settle, whatever else the question names.
        new("general",
            [
                "cheat", "trich", "truqu", "hack", "pirat", "scam", "arnaq", "used my", "utilise mon", "twice",
                "deux fois", "wrong", "mauvais", "blocked", "compte est bloque", "suspend", "complain", "customer",
                "service client", "human", "humain", "an agent", "conseiller", "talk to", "speak", "parler", "contact",
            ],
            "Our team reads every ticket and answers in it."),
        new("game", ["removed from", "kicked", "retire du", "elimine", "exclu du"],
            FrequentQuestions.LostConnection.Answer),

        // Money.
        new("payment", ["withd", "withr", "witdr", "widr", "cash out", "cashout", "payout", "retrai", "retir"],
            FrequentQuestions.Withdraw.Answer + "\n" + FrequentQuestions.Withdrawable.Answer)
        { Kinds = [Withdrawals.Kind], Others = [Withdrawals.ReturnKind], Noun = "withdrawal" },
        new("payment", ["bank account", "wave number", "compte banc", "numero wave", "numero de wave"],
            "Where your withdrawals go is under Payout accounts in the wallet."),
        new("payment",
            [
                "airtime", "data bundle", "buy data", "gift card", "mivelpay", "forfait", "carte cadeau", "du credit",
                "mon credit", "credit tel",
            ],
            "MivelPay sells airtime, data and gift cards.\n"
            + "An order that cannot be delivered is paid back the way you paid it.")
        { Kinds = [Orders.TopUpKind, Orders.GiftCardKind], Others = [Orders.RefundKind], Noun = "MivelPay order" },
        new("game",
            [
                "platform fee", "commission", "much do you take", "much can i win", "much do i win", "vous prenez",
                "prenez-vous", "combien on gagne", "combien je gagne", "gagner combien",
            ],
            "The prize that you see before a match is what you get. The platform fee is already taken off."),
        new("reward", ["invit", "referr", "refer a", "parrain"],
            "Your code and your link to share are under Refer & Earn.\n" + FriendCoins),
        new("game",
            [
                "to win", "do i win", "can i win", "how to play", "do i play", "the rule", "understand", "point",
                "comment gagn", "comment on gagn", "on gagne", "gagne-t-on", "pour gagner", "comment jouer",
                "comment on joue", "les regles", "regles du", "comprend",
            ],
            FrequentQuestions.Winning.Answer),
        new("game", ["prize", "i won", "winning", "gagne", "mes gains", "mon gain"],
            "Prizes are added to your wallet as soon as the result is final. You can withdraw them or play with them.\n"
            + Disputed)
        { Kinds = [Settlement.Kind, Contests.PrizeKind], Noun = "prize" },
        new("payment",
            [
                "to depo", "do i depo", "can i depo", "minimum depo", "add money", "fund my", "pay with", "how to pay",
                "can i pay", "comment depo", "comment faire un depo", "recharg", "comment payer", "payer avec",
                "payer par",
            ],
            FrequentQuestions.AddMoney.Answer),
        new("payment",
            [
                "depo", "wave", "orange money", "mobile money", "afrimoney", "opay", "bank transfer", "sent money",
                "money left", "i paid", "i pay ", "reflect", "enter wallet", "no enter", "never enter", "virement",
                "debit", "jai paye",
            ],
            FrequentQuestions.MissingDeposit.Answer + "\n" + FrequentQuestions.AddMoney.Answer)
        { Kinds = [Deposits.Kind], Noun = "deposit" },
        new("reward", ["reward", "bonus", "recompense"], "The daily reward can be claimed once a day.\n" + FriendCoins)
        {
            Kinds =
            [
                DailyBonus.Kind, Referrals.Kind, Contests.PrizeKind, Academy.RewardKind, Academy.BonusKind,
                DepositOffers.Kind,
            ],
            Noun = "reward",
        },

        // Matches.
        new("game", ["00:00", " clock", "time ran out", "chrono", "my turn", "mon tour", "same score", "egalite"],
            $"{MatchRuleTexts.LastRound}\n{MatchRuleTexts.Turns}\n{MatchRuleTexts.Ties}"),
        new("game",
            [
                "robot", " bot", "real player", "players real", "real pe", "vrai joueur", "vrais joueurs", "vraie pers",
                "vraies pers",
            ],
            MatchRuleTexts.House),
        new("game",
            [
                "connection", "conection", "disconnec", "internet", "network", "froze", "freez", "crash", "connexion",
                "conexion", "ete deconnec", "suis deconnec", "reseau", "plante",
            ],
            FrequentQuestions.LostConnection.Answer),
        new("game", ["for free", "practi", "mr mivel", "gratuit", "entraine"],
            "Play Free and the practice with Mr Mivel cost nothing."),
        new("game", ["quit", " leave", "left the", "player left", "opponent left", "abandon"],
            "If you quit, you lose this match. Your entry comes back only if too few players make a move.\n"
            + "If everyone else leaves, you win."),
        new("game", ["long is a", "long is one", "many minutes", "temps dure", "combien de min"],
            $"A Duel takes about {MatchClocks.DuelMinutes} minutes, an Arena {MatchClocks.ArenaMinutes}."),
        new("game",
            [
                "refund", "rembours", "no opponent", "a player", "find player", "did not play", "pas dadversaire",
                "pas de joueur",
            ],
            FrequentQuestions.NoOpponent.Answer)
        { Kinds = [Wallets.EntryKind], Others = [Wallets.RefundKind], Noun = "match entry" },
        new("game", ["match", "game", "duel", "arena", "opponent", "partie", "adversaire", "histor", "transac"],
            "Every match and payment is under History.\n" + Disputed),
        new("game", [" cup", "tournament", "combat", "la coupe", "une coupe", "coupes", "tournoi"],
            "You join an event on home or under More games.\n"
            + "An entry that was never played comes back when its event is over.")
        { Kinds = [ContestEntries.Kind], Others = [ContestEntries.RefundKind], Noun = "event entry" },

        // The account.
        new("account",
            [
                "change my name", "change name", "my number", "phone number", "photo", "verif", "identit", "kyc",
                "mon nom", "de nom", "pseudo", "mon numero", "de numero",
            ],
            "Your name, photo, phone number and identity check are in your profile."),
        new("general", ["coin", "piece", "mvc"],
            "Mivel Coins are for play and cannot be withdrawn.\nThey come as rewards, and MivelShop sells them."),
        new("account", ["limit", "break", "exclu", "pause"], FrequentQuestions.PlayLess.Answer),
        new("account",
            [
                "delete", "close my account", "device", "new phone", "language", "sound", "notif", "log out", "logout",
                "supprim", "fermer mon compte", "appareil", "de telephone", "langue", " le son", "deconnecter",
            ],
            "Your sound, language and device are in Settings, and so is deleting your account."),
    ];

    public static readonly MivelBotRule Otherwise =
        new("general", [], "I can help with deposits, withdrawals, matches and rewards.");

    /// <summary>The bookings of which it tells the latest.</summary>
    public string[] Kinds { get; init; } = [];

    /// <summary>Bookings that it can answer for, but that are not what it looks for by itself.</summary>
    public string[] Others { get; init; } = [];

    /// <summary>What one of its bookings is called.</summary>
    public string Noun { get; init; } = "";
}
