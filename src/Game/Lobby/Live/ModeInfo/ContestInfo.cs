namespace LudoMivel.Game;

/// <summary>The rules and prizes of a contest: its event's own, and where that has none, these.</summary>
public sealed record ContestInfo(string Title, string Subtitle, string Kind, InfoRow[] OwnRules, string PoolSource)
{
    public static readonly ContestInfo Cup = new("Local Cup", "Solo score-run tournament. Best valid score counts.",
        "tournament",
    [
        new("Best Score Counts", "One account counts once",
            "You may join again while the Cup is live, but the leaderboard uses your best valid score only."),
        Quit,
        new("Settlement", "Rewards after event ends",
            "When the Cup ends, rewards are paid based on the final leaderboard rank and configured prize tiers."),
    ], "Configured by admin or sponsor.");

    public static readonly ContestInfo Combat = new("Global Combat",
        "Solo Mivel Coin score-run event. Best valid score counts.", "event",
    [
        new("Mivel Coin Entry", "Paid entry required",
            "Join with Mivel Coins before playing. After a completed run, Play Again requires a new paid entry."),
        new("Best Score Counts", "One account counts once",
            "You may play again while the event is live, but the leaderboard uses your best valid score only."),
        Quit,
        new("Settlement", "Rewards after event ends", "When Global Combat ends, rewards are paid based on the final "
            + "leaderboard rank and configured prize tiers."),
    ], "Configured by admin.");

    static InfoRow Quit => new("Quit Rule", "Quit after a move ends the run",
        "If you quit after making any move, the run is submitted with your last confirmed score and the entry is "
        + "consumed. If you quit before making any move, the unused paid entry can still be played. "
        + RunRuleTexts.Away);

    public ModeInfoData Tell(LocalCupEventDto? contest)
    {
        var moves = contest is { allowed_moves: > 0 } ? contest.allowed_moves : 30;
        InfoRow[] rules =
        [
            .. (contest?.rules ?? []).OfType<LocalCupRuleDto>()
                .Select(rule => new InfoRow(rule.title.Or("Rule"), rule.subtitle.Or(""), rule.body.Or(""))),
        ];
        InfoRow[] tiers = contest is null ? [] : [.. Tiers(contest)];
        return new((contest?.title).Or(Title),
            contest is null ? Subtitle
                : $"{moves} Moves - Entry {contest.entry_label.Or("—")} - {contest.counting_rule.Or("Best score")}",
            rules is [] ? UsualRules(moves) : rules,
            tiers is [] ? [new("Prize Pool", "Prize Pool", PoolSource)] : tiers);
    }

    public ModeInfoData TellRun(string title, int moves, string pool) =>
        new(title, Subtitle, UsualRules(moves), [new("Prize Pool", pool, PoolSource)]);

    static IEnumerable<InfoRow> Tiers(LocalCupEventDto contest)
    {
        foreach (var (index, tier) in (contest.prize_tiers ?? []).Index())
            if (tier is not null)
                yield return new($"{tier.rank_label.Or($"{index + 1}")}. {tier.title.Or("Prize Tier")}",
                    tier.amount_label.Or("—"), tier.subtitle.Or(""));
        if (contest.entry_label.Or("") is not "" and var entry)
            yield return new("Entry Fee", entry, "What one entry to this event costs.");
        if (contest.prize_pool_label.Or("") is not "" and var pool)
            yield return new("Prize Pool", pool, "What the winners of this event share.");
    }

    InfoRow[] UsualRules(int moves) =>
    [
        new("Solo Score Run", "Best score wins", $"{Title} is a solo score-run {Kind}. You play your own run and your "
            + "score is submitted to the leaderboard."),
        new("Allowed Moves", $"{moves} moves per run",
            "Each paid run has a fixed number of allowed moves. When the moves are finished, your score is submitted."),
        .. OwnRules,
    ];
}
