namespace LudoMivel.Game;

/// <summary>Global Combat's rules.</summary>
[Single]
public sealed class LudoMivelGlobalCombatRulesV5Controller() : CupRulesController(CupKind.GlobalCombat)
{
    static readonly CupRule[] All =
    [
        new("join", "Join", "ENTRY RULE", "Pay once to unlock one unused entry",
            "Joining deducts the configured Mivel Coin entry and creates one unused Global Combat entry.",
            ("Entry fee", "Backend event"), ("Creates", "1 unused entry"),
            "The unused entry remains available while the event is live. Join does not automatically begin gameplay."),
        new("solo", "Solo", "SCORE-RUN RULE", "Use your allowed moves wisely",
            "Global Combat is a solo score-run event. Step, kill, finish, and position outcomes build the final score.",
            ("Move limit", "Backend event"), ("Records", "Final valid score"),
            "The run ends when the allowed moves are exhausted or the score run naturally concludes."),
        new("best", "BestScore", "RANKING RULE", "Only your highest valid score is ranked",
            "You can complete additional paid attempts while the event remains live.",
            ("Repeat attempts", "Allowed"), ("Rank basis", "Highest score"),
            "Lower attempts remain in Game History but do not replace the player's current best score. "
            + RunRuleTexts.House),
        new("quit", "Quit", "ATTEMPT PROTECTION", "Quit outcomes depend on whether a move was made",
            "Quitting before the first move preserves the unused entry. Quitting after any move consumes it.",
            ("Before move", "Entry preserved"), ("After move", "Score so far"),
            "A consumed quit attempt is settled with your last confirmed score. " + RunRuleTexts.Away),
        new("rewards", "Rewards", "SETTLEMENT RULE", "Rewards are paid after final event settlement",
            "Displayed rewards remain provisional until the event closes, rankings are verified, "
            + "and settlement succeeds.",
            ("Reward wallet", "Withdrawable"), ("When paid", "Post-settlement"),
            "Cash displays use the existing exchange-rate system. "
            + "Production WPU fields remain only as compatibility data."),
        new("refund", "Refund", "REFUND PROTECTION", "Unused paid entries are automatically protected",
            "A paid entry that remains unused when the event closes is refunded through the existing lifecycle.",
            ("Refund trigger", "Event closes"), ("Entry state", "Unused only"),
            "Completed runs and attempts consumed after a move do not qualify as unused-entry refunds."),
    ];

    public override CupRule[] Rules => All;

    public override void OpenPrizeTiers()
    {
        var panel = Find.First<LudoMivelAAAGlobalCombatPanelController>(inactive: true);
        if (!LudoMivelHomePanelRouter.OpenSatelliteIfPresent("CombatPrizeTiersPanel")) panel?.OpenPrizeTiersFromNav();
        else panel?.Get<IContestBinder>()?.ApplyInfo();
    }

    protected override void WriteFact(string part, string label, string value) =>
        Write(part + "Value", $"{label}\n{value}");
}
