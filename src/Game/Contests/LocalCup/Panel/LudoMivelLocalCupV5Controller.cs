namespace LudoMivel.Game;

/// <summary>The Local Cup's event card, with the player's standing and cash balance.</summary>
[Single]
public sealed class LudoMivelLocalCupV5Controller() : CupEventBlock(CupKind.LocalCup)
{
    LudoMivelHomeDataHub? hub;

    protected override (string Upcoming, string Ended, string Running, string Counted) Words => (
        "Join early and keep one unused paid entry ready for the local score run.",
        "The event has ended. Open Leaderboard to view the finalized local results.",
        "Use your allowed turns wisely. Your best valid score determines your final country rank.",
        "joined");

    public static string FormatAttemptsLeftForV5(LocalCupEventDto contest)
    {
        var (left, most) = (contest.attempts_remaining, contest.max_attempts);
        if (most > 0) return $"{(left > 0 ? left : Math.Max(most - Math.Max(contest.attempts_used, 0), 0))} of {most}";
        return left > 0 ? $"{left}" : contest.attempts_label.Or(contest.has_player_state ? "0" : CupTexts.Missing);
    }

    public static string FormatPlayerRank(LocalCupEventDto contest) => CupTexts.RankLabel(contest) switch
    {
        "-" or CupTexts.Missing => "",
        "" => CupTexts.Rank(contest) ?? (CupTexts.HasTakenPart(contest) ? "Not ranked" : "-"),
        var label => int.TryParse(label, out _) ? "#" + label : label,
    };

    protected override string TitleOf(LocalCupEventDto contest) => CupTexts.LocalCupTitle(contest.title);

    protected override void Present(LocalCupEventDto contest)
    {
        LudoMivelLocalCupSeparateTitleClassicParityV1.ApplyExistingHierarchy(Node, TitleOf(contest));
        Node.MaybeBelow("RideroVarPanelHeaderTitleText")?.Get<Label>()?.Text = TitleOf(contest);
        foreach (var part in (string[])["PrizePoolValueText", "PrizePoolText", "PoolText"])
            Write(part, CupTexts.Clean(contest.prize_pool_label));
        Write("EntryText", CupTexts.Clean(contest.entry_label));
        Write("RankText", FormatPlayerRank(contest));
        if (!LudoMivelAAARideroVarPanelVisualUtility.HasOrangeHtmlStack(Node)) return;
        Write("AttemptsRemainingText", FormatAttemptsLeftForV5(contest));
        Write("HeroMetaMoves", $"{(contest.allowed_moves > 0 ? contest.allowed_moves : 30)} Turns");
    }

    protected override void OnWake()
    {
        base.OnWake();
        BindHeader(Kind.OpenHistory, "History");
        Bind(OpenWallet, "ViewWalletButton");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        hub = LudoMivelHomeDataHub.Instance ?? Find.First<LudoMivelHomeDataHub>();
        hub?.SnapshotChanged += OnHomeSnapshotChanged;
        ShowBalance(hub?.Current.WalletBalance);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        hub?.SnapshotChanged -= OnHomeSnapshotChanged;
    }

    static void OpenWallet()
    {
        if (LudoMivelAAAHomeController.Instance is not { } home) return;
        home.Navigator.GoOnTo(Routes.Wallet);
        home.OpenWallet();
    }

    void OnHomeSnapshotChanged(LudoMivelHomeSnapshot snapshot)
    {
        ShowBalance(snapshot.WalletBalance);
        Binder?.RefreshPrimaryActionAffordability();
    }

    void ShowBalance(string? balance) =>
        Write("CashBalanceText", balance.Word() is "loading" or "loading..."
            ? CupTexts.Missing
            // As the backend writes the fee and the prizes beside it.
            : ContestFormats.DisplayedAmount(balance) is { } cash
                ? LudoMivelExactMoney.FormatLocal(cash, null, LudoMivelSession.CountryCode)
                : CupTexts.Clean(balance));
}
