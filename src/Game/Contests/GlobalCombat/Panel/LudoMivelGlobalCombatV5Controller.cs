namespace LudoMivel.Game;

/// <summary>Global Combat's event card, and the way to more coins.</summary>
[Single]
public sealed class LudoMivelGlobalCombatV5Controller() : CupEventBlock(CupKind.GlobalCombat)
{
    static readonly string[] UntintedButtons = ["MivelShopButton", "V5ScheduleCloseButton"];

    protected override (string Upcoming, string Ended, string Running, string Counted) Words => (
        "Join early and keep one unused entry ready for the worldwide score run.",
        "The event has ended. Open Leaderboard to view finalized results.",
        "Use your allowed moves wisely. Your best valid score determines your final leaderboard rank.",
        "competing");

    protected override string TitleOf(LocalCupEventDto contest) => contest.title.Or("Global Combat");

    protected override void Present(LocalCupEventDto contest)
    {
        if (Part<Label>("RankText") is { } rank && rank.Text.Or(CupTexts.Missing) == CupTexts.Missing)
            rank.Text = contest.best_score > 0 ? "Best score submitted" : "No rank yet";
    }

    protected override void OnWake()
    {
        base.OnWake();
        BindHeader(() => Binder?.Refresh(), "History");
        Bind(() => LudoMivelAAAHomeController.Instance?.OpenMivelShop(), "MivelShopButton");
        foreach (var part in UntintedButtons) Part<Button>(part)?.ShowsState = false;
    }

    protected override void OnEnable()
    {
        LudoMivelAAAGlobalCombatPanelVisualUtility.EnsureLegacyStripsHidden(Node);
        base.OnEnable();
    }
}
