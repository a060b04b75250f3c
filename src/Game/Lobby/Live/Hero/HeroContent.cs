/*
 * Answers what each built-in slide says at the moment. Slides holds the fixed words, playFree and
 * elite are copies with the sums of the player's market, and Take rebuilds the two contest slides
 * and their states from a spotlight reply. GetActiveSlide chooses among these by position, and
 * HeroView uses StateOf to decide which contest slides may be shown. RideroVarPrizeLabel is read
 * inside Take, so a new value shows only after the next Take.
 */
namespace LudoMivel.Game;

/// <summary>The hero's seven slides, as the academy and the contests have changed them.</summary>
public sealed class HeroContent
{
    /// <summary>
    /// These are indexes into Slides, and HeroView compares them with places in SlideObjectNames
    /// and SlideKeys as well. Moving a slide means keeping all of them in step.
    /// </summary>
    public const int PlayFree = 0, Cup = 1, Combat = 2, Elite = 3;

    public static readonly HeroSlide[] Slides =
    [
        new("PLAY FREE", "PRACTICE.\nPLAY.\nEARN.", "", "Start Free", "Rules", "playfree", "playfree_rules",
            ["50 FREE", "NO CASH", "D1 / WIN"], playFreeGradient: true),
        new("🏆 Local Cup", "Play.\nScore.\nWin.", "Solo score-run event. Best score climbs the leaderboard.",
            "View Cup", "Leaderboard", "cup", "cup_leaderboard"),
        new("🐉 Global Combat", "Score.\nClimb.\nEarn.", "Use Mivel Coins and compete with global players.",
            "Play Combat", "Prize Tiers", "combat", "combat_prize_tiers"),
        new("★ Elite Worldwide", "Play.\nCompete.\nWorldwide.",
            "Duel Elite and Arena Elite with globally normalized entry values.", "Play Elite", "View Modes", "elite",
            "elite", ["$10–500", "GLOBAL", "FX LOCKED"], eliteGradient: true),
        new("📱 MivelPay", "Top Up.\nData.\nGifts.",
            "Buy airtime, data bundles, and gift cards directly from LudoMivel.", "Open MivelPay", "Wallet", "pay",
            "wallet"),
        new("🎁 Offers", "Bonus.\nPacks.\nDeals.", "Claim daily rewards, deposit bonuses, and special coin offers.",
            "View Offers", "MivelShop", "rewards", "shop"),
        new("🤝 Refer & Earn", "Invite.\nEarn.\nGrow.",
            "Share your referral code and earn when friends join LudoMivel.", "Refer & Earn", "Profile", "refer",
            "profile"),
    ];

    static readonly Contest
        CupWords = new("🏆", "Local Cup", "Local Cup", "Join Cup", "View Cup", "Coming\nSoon.",
            "New Local Cup events will appear here."),
        CombatWords = new("🐉", "Global Combat", "Global Combat event", "Play Combat", "View Combat", "Global\nCombat",
            "Global Combat is currently unavailable.");

    /// <summary>
    /// The country is read once, when the object is made; a country that changes later does not
    /// reach these two slides.
    /// </summary>
    readonly HeroSlide playFree = InMarket(PlayFree), elite = InMarket(Elite);
    /// <summary>
    /// Before the first Take the contests have their built-in words and an empty state, which keeps
    /// their slide objects out of HeroView's rotation.
    /// </summary>
    HeroSlide cup = Slides[Cup], combat = Slides[Combat];
    string cupState = "", combatState = "";

    public PracticeHeroOverride Practice { get; set; }

    public string RideroVarPrizeLabel { get; set; } = "D2,000";

    /// <summary>What Elite costs, in the player's own money.</summary>
    static string EliteFees => LudoMivelSession.CountryCode switch
    {
        "GM" => "D100–5,000",
        "NG" => "₦500–25,000",
        _ => Slides[Elite].stats![0],
    };

    /// <summary>With the sums of the player's own money; the reward of a free win is one of it.</summary>
    public static HeroSlide InMarket(int index) => (index, Slides[index]) switch
    {
        (PlayFree, { stats: [.. var rest, _] } slide) =>
            slide with { stats = [.. rest, $"{WalletFigures.Money(1, LudoMivelSession.CountryCode)} / WIN"] },
        (Elite, { stats: [_, .. var rest] } slide) => slide with { stats = [EliteFees, .. rest] },
        var (_, slide) => slide,
    };

    /// <summary>Words the contest slides anew.</summary>
    public void Take(ContestSpotlightResponse? spotlights)
    {
        // The reply's label goes before RideroVarPrizeLabel. "D5,000" gives the title "Win",
        // "D5,000", "Today." on three lines; if nothing is left after trimming, the built-in title
        // stands.
        var prize = (spotlights?.local_cup?.prize_pool_label).Or(RideroVarPrizeLabel).Trim();
        var live = prize == "" ? Slides[Cup].title : $"Win\n{prize}\nToday.";
        // Each telling starts from the built-in slide and not from the current one, so words of an
        // earlier state cannot linger.
        cup = CupWords.Tell(Slides[Cup], spotlights?.local_cup, live);
        combat = CombatWords.Tell(Slides[Combat], spotlights?.global_combat, Slides[Combat].title);
        (cupState, combatState) = ((spotlights?.local_cup?.state).Word(), (spotlights?.global_combat?.state).Word());
    }

    /// <summary>Of a slide's contest, in lower case; empty for other slides and while it is unknown.</summary>
    public string StateOf(int index) => index switch { Cup => cupState, Combat => combatState, _ => "" };

    /// <summary>
    /// The practice arm must stand before the plain PlayFree arm, or the override would not be
    /// reached.
    /// </summary>
    public HeroSlide GetActiveSlide(int position) => Wrap(position, Slides.Length) switch
    {
        PlayFree when Practice.active => Practice.Over(Slides[PlayFree]),
        PlayFree => playFree,
        Elite => elite,
        Cup => cup,
        Combat => combat,
        var index => Slides[index],
    };

    /// <summary>
    /// The remainder of a negative number is negative in C#, hence the added count: with 7 slides,
    /// -1 gives 6 and 7 gives 0. A count of zero gives 0 instead of a division by zero.
    /// </summary>
    internal static int Wrap(int position, int count) => count == 0 ? 0 : (position % count + count) % count;

    sealed record Contest(
        string Mark, string Name, string Noun, string Join, string View, string ClosedTitle, string ClosedSubtitle)
    {
        public HeroSlide Tell(HeroSlide slide, ContestSpotlight? spotlight, string liveTitle)
        {
            // An event titled "Spring Run" is named "🏆 Spring Run • " and the state's word is
            // added behind it; without a title the contest's own name is used.
            var (mode, named) = ($"{Mark} {Name}", $"{Mark} {(spotlight?.event_title).Or(Name)} • ");
            // A missing spotlight or a state not listed here leaves the slide as it was passed in.
            return (spotlight?.state).Word() switch
            {
                "live" => Say(named + "LIVE", liveTitle, slide.subtitle, Join),
                "upcoming" => Say(named + "UPCOMING", "Starts\nSoon.", $"The next {Noun} is scheduled and opens soon.",
                    View),
                "ended" => Say(named + "ENDED", "Results\nProcessing.", "Final rankings and rewards are being settled.",
                    "View Event"),
                "settled" => Say(mode, "Next Event\nComing Soon.", spotlight!.next_event is { available: true } next
                    ? $"Next: {next.event_title.Or(Name)}"
                    : $"A new {Noun} will appear here soon.", View),
                "disabled" or "unavailable" or "none" => Say(mode, ClosedTitle, ClosedSubtitle, View),
                _ => slide,
            };

            // Only these four texts change. The second button, both actions and the stats stay
            // those of the slide, so "View Event" leads where "View Cup" does.
            HeroSlide Say(string eyebrow, string title, string subtitle, string primary) =>
                slide with { eyebrow = eyebrow, title = title, subtitle = subtitle, primary = primary };
        }
    }
}
