/*
 * Steps that bring the player into the state a screen needs, to be listed in order in a
 * LiveScreen's way. They hold only actions, so nothing happens until a Visitor takes them. Many
 * act straight on the operator in memory, others by the hand on the app's screen. Those that use
 * app.Player need SignedIn before them, and those that tap or fill need an opened app.
 */
using LudoMivel.Operator;

namespace LudoMivel.Tour;

/// <summary>The player of the tour.</summary>
static class Amie
{
    public const string Name = "Amie Ceesay";

    /// <summary>The app stays closed.</summary>
    public static readonly Step SignedIn = new(visitor =>
    {
        // Must come first, since the next line finds the player by the id of the session.
        visitor.App.SignIn(Name, language: visitor.Language);
        AuthService.SavePlayerEmail(visitor.App.Player.Email);
    });

    /// <summary>A deposit, winnings, a payout account, a ticket, and the news of them.</summary>
    public static readonly Step HasAPast = Step.Do(app =>
    {
        var amie = app.Player;
        app.Get<Deposits>().Pay(app.Get<Deposits>().Begin(amie, "card", 500));
        app.Get<Ledger>().Move(new(Contests.PrizeKind, "1", "Mivel Cup #2"), Account.House(amie.Currency),
            Account.Withdrawable(amie), 850);
        app.Get<Wallets>().GiveCoins(new("welcome", "coins", "Welcome"), amie, 500);
        // Takes the first network on offer to her, so mobile money must have at least one.
        var network = app.Get<PayoutMethods>().Networks(amie, "mobile_money")[0].Name;
        app.Get<PayoutAccounts>().Add(amie, new(0, "mobile_money", network, Name, "7001234", false), Tongue.English);
        app.Get<Tickets>().Open(amie, "general", "Wave 7001234", "D500 ?", 0);
    });

    /// <summary>
    /// Unlike AtHome it does not wait for the home scene, so the next step meets whatever the app
    /// opens with.
    /// </summary>
    public static readonly Step Starts = Step.Do(app => app.Open());

    /// <summary>By way of the splash, which brings the connectivity pill.</summary>
    public static readonly Step AtHome = Step.Do(app =>
    {
        app.Open();
        app.WaitForScene(SceneNames.Home, seconds: 30);
    });

    public static readonly Step HerLanguage =
        new(visitor => Hand.Tap(visitor.Language == "fr" ? "FrenchCardBorder" : "EnglishCardBorder"));

    public static readonly Step Offline = Step.Do(app => app.Http.Fault = HttpFault.NoConnection);

    /// <summary>
    /// Binds the id of the device in use to Lamin's account, not to hers.
    /// </summary>
    public static readonly Step FindsHerDeviceTaken = Step.Do(app =>
        app.Get<Devices>().Bind(app.Get<Players>().Named("Lamin"), LudoMivelDeviceIdentity.GetStableDeviceId(null)));

    /// <summary>
    /// Finds her account by name and not by app.Player, so it does not depend on a session.
    /// </summary>
    public static readonly Step HasAnotherDevice =
        Step.Do(app => app.Get<Devices>().Bind(app.Get<Players>().Named(Name), "old-phone"));

    /// <summary>
    /// Each Skip is a single frame, however long. The half second between them gives the app
    /// ordinary frames at the new time before five more minutes pass.
    /// </summary>
    public static readonly Step StaysForAnHour = Step.Do(app =>
    {
        app.Skip(DepositOffers.Grace);
        Hand.Wait(0.5);
        app.Skip(TimeSpan.FromMinutes(5));
    });

    /// <summary>
    /// The function ignores its argument, so every call gives the same settled cup with Lamin as
    /// its winner.
    /// </summary>
    public static readonly Step HearsOfAChampion = Step.Do(app => app.Get<Spotlights>().LocalCup =
        _ => new("settled", 4) { Winner = new(app.Get<Players>().Named("Lamin"), 540, "D5,000") });

    /// <summary>As if the splash took no time: it outlasts the countdown of a match.</summary>
    public static readonly Step AtHomeAtOnce = Step.Do(app => app.Open(SceneNames.Home));

    /// <summary>
    /// Start needs the entry that Join returns. The run is then closed at once, without a game
    /// being played.
    /// </summary>
    public static readonly Step UsedHerFreeRun = Step.Do(app =>
    {
        var entries = app.Get<ContestEntries>();
        var cup = app.Get<ContestCalendar>().Current(Operator.Contest.MivelCup, app.Player);
        entries.Start(entries.Join(cup, app.Player), app.Player);
        app.Get<SoloRuns>().Close(Operator.Contest.MivelCup.PlayedAs, cup.Id);
    });

    public static readonly Step GoesBack = new(_ => Hand.Back());

    public static readonly Step GetsNews = new(_ => ((PushMessagesStandIn)App.Device.Push).Deliver(
        new("Deposit received", "D 500 has been added to your wallet.", new Dictionary<string, string>())));

    /// <summary>
    /// The code is made only when the step is taken: Begin returns what Of needs to look the link
    /// up.
    /// </summary>
    public static readonly Step TypesABrowsersCode = Step.Do(app =>
    {
        var links = app.Get<BrowserLinks>();
        Hand.Fill("PairingCodeInput", links.Of(links.Begin("Firefox"))!.Code);
    });

    /// <summary>
    /// The picker is tapped as a child of its own dropdown, and the options get half a second
    /// before one is chosen.
    /// </summary>
    public static readonly Step PaysByCheckout = new(_ =>
    {
        Hand.Tap(Find.Any("MivelPayPayWithDropdown")!.Child("WalletPickerHit")!);
        Hand.Wait(0.5);
        Hand.Tap("Option_1");
    });

    /// <summary>In place of fifty games.</summary>
    public static readonly Step HasGraduated = Step.Do(app => app.Http.Answers["home/get-practice-academy.php"] =
        (200, """
            {"success":true,"practice":{"games_completed":50,"wins":31,"earned_amount":31,"bonus_unlocked":true,
            "first_deposit_bonus_percent":20,"first_deposit_minimum":100,"first_deposit_bonus_most":200}}
            """));

    /// <param name="order">The path of a form on the operator's own page.</param>
    public static Step IsKeptOut(string order) =>
        Step.Do(app => app.Backend.Ask("POST", order, "", """{"market":"ALL","minimum_version_code":2}"""));
}
