namespace LudoMivel.Operator;

/// <summary>Score runs, and the way to start one from the operator's own page.</summary>
public sealed class RunArea(
    Players players, SoloRuns runs, Database database, MatchRules rules, TimeProvider clock) : IArea
{
    const string StartPath = "operator/start-run";
    static readonly string[] Contests = ["global_combat", "local_cup"];

    public void Map(Desk desk)
    {
        runs.Map(desk);
        desk.Post(StartPath, Start, Access.Operator);
    }

    /// <summary>
    /// Forgets the turns of the oldest run as late as those of a match. One at a time, as they are long; none is played for
    /// a week, and one that ended while the clock was ahead must not hold up the others.
    /// </summary>
    public void Turn()
    {
        var now = clock.GetUtcNow();
        database.Run($"""
            DELETE FROM run_event WHERE run_id=(
              SELECT id FROM run WHERE id=(SELECT min(run_id) FROM run_event)
                AND coalesce(ended_at, min(created_at, {now})) NOT BETWEEN {now - rules.Questioned} AND {now})
            """);
    }

    public IEnumerable<Blocker> Blockers(Player player) =>
        runs.IsRunning(player) ? [new("RUN_ACTIVE", "A contest run is still open. Finish it first.")] : [];

    public IEnumerable<Section> Sections() =>
    [
        new("Score runs",
            Section.Table(runs.All(),
                ("Run", run => $"{run.Id}"),
                ("Player", run => players.WithId(run.PlayerId).Name),
                ("Contest", run => run.Contest),
                ("State", run => run.State),
                ("Score", run => run.Score)),
            Section.Form("Start run", StartPath,
                Section.Choice("player_id", players.All().Where(p => !p.IsHouse).Select(p => ($"{p.Id}", p.Name))),
                Section.Choice("contest", Contests)))
    ];

    object Start(Ask ask)
    {
        var run = runs.Start(players.Existing(ask.Int("player_id")), ask.OneOf("contest", Contests),
            ask.Int("event_id", least: 1, otherwise: 1), ask.Int("allowed_moves", 1, 1000, otherwise: 30));
        return new
        {
            contest = run.Contest,
            event_id = run.EventId,
            entry_id = run.EntryId,
            run_id = run.Id,
            run_token = run.Token,
            allowed_moves = run.AllowedMoves
        };
    }
}
