namespace LudoMivel.Game;

/// <summary>The Local Cup's rules, with the entry and the move limit of the current event.</summary>
[Single]
public sealed class LudoMivelLocalCupRulesV5Controller() : CupRulesController(CupKind.LocalCup)
{
    public override CupRule[] Rules =>
    [
        new("join", "Join", "ENTRY RULE", "Join creates one unused paid entry",
            "Joining deducts the configured cash entry and keeps you on the Local Cup panel.",
            ("Entry fee", (CurrentEvent?.entry_label).Or("Configured entry")), ("Creates", "1 unused entry"),
            "Play starts only when a valid unused paid entry exists. Joining does not automatically launch gameplay. "
            + "After a completed run, Play Again requires another paid entry while the event remains live."),
        new("solo", "Solo", "SCORE-RUN RULE", "Complete a solo score run",
            "Local Cup is a solo tournament. Use the allowed turns to build the strongest valid score.",
            ("Move limit", $"{MoveLimit} turns"), ("Records", "Final valid score"),
            "Step, kill, finish, and position outcomes contribute to the score. "
            + "The run ends when the allowed turns are exhausted or gameplay naturally concludes."),
        new("best", "BestScore", "RANKING RULE", "Only your highest valid score is ranked",
            "You may complete additional attempts while the event remains live.",
            ("Repeat attempts", "Allowed"), ("Rank basis", "Highest score"),
            "Lower attempts remain in My Runs but do not replace your current best score. "
            + "The leaderboard uses each player's highest verified score. " + RunRuleTexts.House),
        new("quit", "Quit", "ATTEMPT PROTECTION", "Quit outcomes depend on whether a move was made",
            "Local Cup protects unused entries before gameplay begins while preserving scoring integrity "
            + "after the first move.",
            ("Before move", "Entry reusable"), ("After move", "Score so far"),
            "Quitting before the first move preserves the unused paid entry. "
            + "Quitting after any move records your last confirmed score and consumes that entry. "
            + RunRuleTexts.Away),
        new("rewards", "Rewards", "SETTLEMENT RULE", "Local cash rewards are paid after settlement",
            "Displayed prizes remain provisional until the event closes and rankings are finalized.",
            ("Reward wallet", "Withdrawable"), ("When paid", "Post-settlement"),
            "Eligible rewards are credited to the withdrawable wallet after the event lifecycle closes, "
            + "leaderboard results are verified, and settlement succeeds."),
        new("refund", "Refund", "REFUND PROTECTION", "Unused paid entries are automatically protected",
            "A paid entry that remains unused when the Local Cup event closes is refunded through "
            + "the existing lifecycle.",
            ("Refund trigger", "Event closes"), ("Entry state", "Unused only"),
            "Completed runs and attempts consumed after a move do not qualify as unused-entry refunds. "
            + "Only joined entries that were never used are refunded."),
    ];

    // Of several binders, one that was never shown knows no event.
    static LocalCupEventDto? CurrentEvent => Find.All<LudoMivelAAARideroVarPanelBackendBinder>(inactive: true)
        .Find(binder => binder.CurrentEvent is not null)?.CurrentEvent;

    static int MoveLimit => CurrentEvent is { allowed_moves: > 0 } contest ? contest.allowed_moves : 30;

    public override void OpenPrizeTiers() => LudoMivelTournamentWebLauncher.OpenLocalCup("prize-tiers");

    protected override void WriteFact(string part, string label, string value)
    {
        Write(part + "Label", label.ToUpperInvariant());
        Write(part + "Value", value);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Write("RulesMovesValue", $"{MoveLimit}");
        Get<LudoMivelHomeSatellitePanelController>()?.BringAboveAdditiveModes();
    }
}
