/*
 * Draws the V3 rewards centre from the backend binder and handles its buttons and inner pages.
 * OnWake binds the buttons and subscribes to the binder; each StateChanged then leads to
 * RefreshPresentation, which rewrites the screen, and each successful claim to the burst in the
 * motion component. Pages are panels over the overview, opened through OpenInternalPage and closed
 * through TryHandleBack. Between replies OnUpdate looks at intervals whether the next claim time
 * has come. Nodes are found through Part, which puts Prefix before the name.
 */
namespace LudoMivel.Game;

/// <summary>Presents the rewards centre: its overview, and four pages that open over it.</summary>
[Single]
public sealed class LudoMivelAAARewardsCenterV3Controller : Component, IScreenOwner
{
    public const string Prefix = "RewardsCenterV3";

    /// <summary>
    /// Name gives the panel, Opener and Back the buttons. For Daily,
    /// "RewardsCenterV3DailyDetailsButton" opens "RewardsCenterV3DailyPanel" and
    /// "RewardsCenterV3DailyPageBackButton" closes it.
    /// </summary>
    static readonly (string Name, string Opener, string Back)[] Pages =
    [
        ("Daily", "DailyDetails", "DailyPage"), ("Missions", "Missions", "Missions"),
        ("History", "History", "History"), ("Milestone", "Milestone", "Milestone"),
    ];

    const float LookEvery = 15;

    Routine? filling;
    double nextLookAt;

    public ScreenKind Screen => ScreenKind.Settings;

    LudoMivelAAARewardsCenterPanelBackendBinder Backend => Get<LudoMivelAAARewardsCenterPanelBackendBinder>()!;

    LudoMivelAAARewardsCenterPanelMotion? Motion => Get<LudoMivelAAARewardsCenterPanelMotion>();

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    public bool StyleText(Label text) => true;

    /// <summary>
    /// The answer tells Back whether a page was closed; the other callers use just the closing.
    /// </summary>
    public bool TryHandleBack()
    {
        var open = Pages.Select(page => Part(page.Name + "Panel")).FirstOrDefault(page => page is { Active: true });
        open?.Active = false;
        return open is not null;
    }

    public void OpenInternalPage(string name)
    {
        // Closing first keeps two pages from lying over each other. It happens before the lookup,
        // so an unknown name leads back to the overview.
        TryHandleBack();
        if (Node.FindBelow(name) is not { } page) return;
        page.Active = true;
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(page.GetBelow<ScrollView>());
    }

    public void ShowOverview(bool scrollToTop)
    {
        TryHandleBack();
        EnsureLayout(scrollToTop);
    }

    /// <summary>The page is columns, so only its scroll position is left to set.</summary>
    public void EnsureLayout(bool scrollToTop)
    {
        if (scrollToTop) LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(Node.GetBelow<ScrollView>());
    }

    public void OpenOffers() => Home?.OpenMivelShopOffers();

    public void OpenPractice() => Home?.OpenPlayFree();

    /// <summary>
    /// Claims without the overlay. If no claim can be made, the binder's reason arrives through the
    /// same callback.
    /// </summary>
    public void InvokeMainClaim() => Backend.ClaimDailyReward((_, message) => HomeLobby.Tell(message));

    public void RefreshPresentation()
    {
        // A hidden screen is not repainted; OnEnable does it when the screen returns.
        if (!Node.IsActive) return;
        var (texts, card) = (new RewardsTexts(Backend), Backend.Card ?? new());
        foreach (var (name, text) in texts.All()) Write(name, text);
        Part("ReadyPillText")?.Get<Label>()?.Color = Backend.State is RewardsState.Claimable or RewardsState.Claimed
            ? ActivityPrototypeLayout.Green : ActivityPrototypeLayout.Muted;
        // The overview's button and the daily page's button take the same text and state, so they
        // cannot disagree.
        foreach (var claim in (Node?[])[Node.FindBelow("RewardsCenterClaimButton"), Part("DailyPageClaimButton")])
        {
            claim?.GetBelow<Label>(inactive: true)?.Text = texts.Daily.Claim;
            claim?.Get<Button>()?.Interactable = Backend.CanClaimDaily;
        }
        Part("MissionDailyClaimButton")?.Get<Button>()?.Interactable = Backend.CanClaimDaily;
        foreach (var (row, mission) in texts.Missions())
        {
            Write(row + "/LiTitle", mission.Title);
            Write(row + "/LiSub", mission.Subtitle);
            Write(row + "/LiSide", mission.ActionLabel);
            Part(row)?.GetOrAdd<FadeGroup>().Alpha = mission.Completed ? 0.68f : 1;
        }
        for (var day = 1; day <= RewardsCard.Week; day++)
            ShowDay(day, card.GetDayRewardLabel(day), card.GetDayState(day));
        Part("OffersButton/Badge")?.Active = card.OffersCount > 0;
        ShowCoins(LudoMivelHomeDataHub.Instance?.Current ?? default);
        Write("TimeLeftText", RewardsTexts.TimeLeft(Backend.Card));
        Motion?.SetClaimReady(Backend.CanClaimDaily);
        // Replies can follow each other quickly; the old routine must stop, or two would move the
        // bar at once.
        filling?.Stop();
        // The cast comes before the division and keeps the fraction: day 3 of a 7-day cycle fills
        // about 0.43 of the bar.
        if (Part("WeeklyProgressFill") is { } fill)
            filling = Run(FillBar.To(fill.Box, (float)card.WeeklyProgressDay / card.CycleLength, 0.35f));
    }

    protected override void OnWake()
    {
        Bind(Backend.Refresh, "Refresh", "MissionsRefresh", "HistoryRefresh");
        Bind(InvokeMainClaim, "DailyPageClaim", "MissionDailyClaim");
        Bind(() => Home?.OpenMivelShop(), "MivelShop");
        Bind(OpenOffers, "Offers");
        Bind(() => Home?.OpenReferEarn(), "Refer", "MissionRefer");
        Bind(OpenPractice, "MissionPractice");
        Bind(() => Home?.OpenMivelPay(), "MissionMivelPay");
        Bind(() => Home?.OpenClassic(), "MissionTenMatches");
        // The loop variables are new in each round, so each lambda keeps its own page name.
        foreach (var (name, opener, back) in Pages)
        {
            Bind(() => OpenInternalPage($"{Prefix}{name}Panel"), opener);
            Bind(() => TryHandleBack(), back + "Back");
        }
        // Subscribed for the component's life, unlike the coin updates below, so replies are heard
        // while it is disabled too.
        Backend.StateChanged += RefreshPresentation;
        Backend.ClaimSucceeded += _ => Motion?.PlayClaimSuccess();
    }

    protected override void OnEnable()
    {
        // Paired with the removal in OnDisable; without that, each new enabling would add another
        // handler.
        LudoMivelHomeDataHub.Instance?.SnapshotChanged += ShowCoins;
        RefreshPresentation();
    }

    protected override void OnDisable()
    {
        LudoMivelHomeDataHub.Instance?.SnapshotChanged -= ShowCoins;
        // Leaves no page open, so the next visit starts at the overview.
        TryHandleBack();
    }

    protected override void OnUpdate()
    {
        // Looks at once and then every LookEvery seconds. Without a card or a claim time the
        // comparison below is false, so just the text is renewed. When the time has passed the
        // card is asked for again, and the binder ignores the call if a request is already
        // running.
        if (App.Clock.RealTime < nextLookAt) return;
        nextLookAt = App.Clock.RealTime + LookEvery;
        // The page may stand open when the next day begins. A fast clock sees it begin too early, again and again.
        if (Backend.Card?.NextClaimAt <= App.Clock.UtcNow) Backend.RefreshDailyCard();
        else Write("TimeLeftText", RewardsTexts.TimeLeft(Backend.Card));
    }

    /// <summary>
    /// Days count from 1, and day 3 in state "claimable" is labelled "D3 NOW". An unknown state is
    /// drawn as "NEXT".
    /// </summary>
    void ShowDay(int day, string reward, string state)
    {
        (string Word, float Alpha, Color Face, Color Rim) look = state switch
        {
            "claimed" => ("OK", 1, new(0.16f, 0.42f, 0.24f), new(0.22f, 0.86f, 0.48f, 0.62f)),
            "claimable" => ("NOW", 1, Color.Hex("#2F5F94"), AppVisualPalette.GoldRim),
            "inactive" => ("OFF", 0.48f, Color.Hex("#142437"), new(0.55f, 0.55f, 0.55f, 0.28f)),
            _ => ("NEXT", 0.78f, Color.Hex("#152C45"), Color.Hex("#476480")),
        };
        Write($"PageDay{day}/Value", reward);
        Write($"PageDay{day}/Label", $"D{day} {look.Word}");
        // The texts are already written here; a cell without a surface goes without colours and
        // fading.
        if (Part($"PageDay{day}")?.Get<ProfileCardSurface>() is not { } cell) return;
        (cell.PrototypeTop, cell.PrototypeBottom, cell.PrototypeRim) = (look.Face, look.Face, look.Rim);
        cell.Node.GetOrAdd<FadeGroup>().Alpha = look.Alpha;
    }

    void ShowCoins(LudoMivelHomeSnapshot home) => Write("CoinBalanceText", RewardsTexts.CoinBalance(home.WyvornCoins));

    /// <summary>
    /// The prefix goes on the first name alone: "PageDay3/Value" looks for
    /// "RewardsCenterV3PageDay3" and then for "Value" below it. A missing step makes the result
    /// null.
    /// </summary>
    Node? Part(string path) => (Prefix + path).Split('/').Aggregate((Node?)Node, (node, name) => node?.FindBelow(name));

    void Write(string path, string? text) => Part(path)?.Get<Label>()?.Text = text ?? "";

    /// <summary>
    /// Part adds the prefix and this adds the ending, so "Offers" binds
    /// "RewardsCenterV3OffersButton". Names without a button are skipped.
    /// </summary>
    void Bind(Action tapped, params string[] names)
    {
        foreach (var name in names) Part(name + "Button")?.Get<Button>()?.Calling(tapped);
    }
}
