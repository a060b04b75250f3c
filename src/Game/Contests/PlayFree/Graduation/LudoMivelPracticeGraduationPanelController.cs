namespace LudoMivel.Game;

/// <summary>Home's sheet for a graduate: how the academy went, the starter offer, and the ways on.</summary>
[Single]
public sealed class LudoMivelPracticeGraduationPanelController : AcademyView, IOpenedPanel, IShowsMoney
{
    const string Prefix = "PracticeGraduation";

    public static void ClosePanel() => Home?.CloseTopPanel();

    /// <summary>Home's own opener would lead a graduate straight back here.</summary>
    public static void OpenPlayFree()
    {
        if (Home is { } home && !home.TryOpenRoute(Routes.Practice)) home.ShowToast("Practice Academy completed.");
    }

    public static void OpenDeposit() => Home?.OpenDeposit();

    public static void OpenDuel() => Home?.OpenDuel();

    public static void OpenArena() => Home?.OpenArena();

    public static void OpenHistory() => Home?.OpenGameHistory();

    public void RefreshUi() => Redraw();

    /// <summary>It may have been the deposit that earns the bonus. An answer under way may be from before.</summary>
    public void MoneyMoved()
    {
        if (!IsActiveAndEnabled) return;
        if (Service.IsLoading) Service.Refresh(_ => Service.Refresh());
        else Service.Refresh();
    }

    void IOpenedPanel.AfterOpen(PanelWish wish) => RefreshUi();

    protected override void OnWake()
    {
        (Action, string[])[] buttons =
        [
            (ClosePanel, ["BackButton", "PanelBackButton", "MaybeLaterButton"]),
            (OpenPlayFree, ["PanelPlayFreeButton"]),
            (OpenDeposit, ["DepositButton", "DepositOfferButton", "OfferNewPill"]),
            (OpenDuel, ["PlayDuelButton", "TryDuelButton"]),
            (OpenArena, ["PlayArenaButton"]),
            (OpenHistory, ["HistoryButton", "PanelHistoryButton"]),
        ];
        foreach (var (action, names) in buttons) Bind(action, Array.ConvertAll(names, name => Prefix + name));
    }

    protected override void OnEnable()
    {
        LudoMivelAAAPracticeGraduationPanelLayoutUtility.ApplyGraduationLayout(Node, scrollToTop: false);
        base.OnEnable();
        Service.Refresh();
    }

    protected override void Redraw()
    {
        var academy = Service.State;
        var (games, isDone) = ($"{academy.GamesCompleted} / {academy.MaxGames} Games", academy.IsOver);
        var percent = academy.FirstDepositBonusPercent;
        (string, string)[] texts =
        [
            ("ProgressValueText", games),
            ("GamesCompletedText", games),
            ("ProgressStatusText", isDone ? "Graduated" : "In Progress"),
            ("SkillText", isDone ? "Ready" : "Training"),
            ("RewardStatusText", isDone ? "Practice rewards completed" : "Keep practicing"),
            ("WinsText", $"{academy.Wins}"),
            ("EarnedText", academy.Cash(academy.Earned)),
            ("OfferTitleText", "Starter Deposit Offer"),
            ("OfferCopyText", "Move from practice to paid matches with a beginner bonus."),
            ("OfferDepositValue", academy.Cash(academy.LeastDeposit) + "+"),
            ("OfferNextValue", "Duel Entry"),
            ("OfferMiniOfferText", "First Deposit"),
            ("OfferBonusText",
                percent > 0 ? $"{percent:0}% first deposit bonus{academy.UpToMostBonus}" : "500 Mivel Coins"),
            ("OfferMiniBonusText", academy.BonusClaimed ? "Claimed" : academy.BonusUnlocked ? "Unlocked"
                : percent > 0 ? $"{percent:0}% Bonus" : "Available"),
        ];
        foreach (var (name, text) in texts) Write(Prefix + name, text);
        Part(Prefix + "ProgressFill")?.Spanning(0, 0, academy.Progress, 1);
        Part(Prefix + "BonusUnlockedBadge")?.Active = academy is { BonusUnlocked: true, BonusClaimed: false };
        Part(Prefix + "BonusClaimedBadge")?.Active = academy.BonusClaimed;
    }
}
