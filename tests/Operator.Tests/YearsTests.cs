using System.Reflection;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LudoMivel.Operator.Tests;

/// <summary>What the operator does again and again costs the same after years. Counted in SQLite's own steps.</summary>
public sealed class YearsTests : IAsyncDisposable
{
    readonly Town town = new();

    Database Database => town.Get<Database>();
    DateTimeOffset Now => town.Host.Rooms.Time.GetUtcNow();

    public ValueTask DisposeAsync() => town.DisposeAsync();

    [Fact]
    public async Task A_match_ends_an_event_begins_and_an_hour_is_over_at_the_cost_of_the_first_year()
    {
        var people = await town.SignIn(2);
        MakePast(matches: 2500);
        var young = await Costs(people);
        MakePast(matches: 25_000);
        var old = await Costs(people);
        Assert.All(young.Zip(old), cost => Assert.InRange(cost.Second, 1, 1.3 * cost.First));
    }

    [Fact]
    public async Task Everybody_hears_once_of_an_event_and_the_turns_of_old_runs_go()
    {
        var amie = await town.SignIn("Amie");
        int Begin()
        {
            var id = town.Get<SoloRuns>().Start(town.Get<Players>().WithId(amie.Id), "local_cup", 1, 30).Id;
            Database.Run($"INSERT INTO run_event(run_id, client_event_id, version, body, board) VALUES({id}, '', 1, '', '')");
            return id;
        }
        Database.Run($"UPDATE run SET ended_at={Now.AddDays(300)} WHERE id={Begin()}"); // The date was wrong.
        MakePast(matches: 5000);
        var running = Begin();
        BeginEvents(amie);
        town.Pass(60);
        Assert.Equal([(3, 501)], Database.All<string>($"SELECT count(*) FROM notification GROUP BY player_id")
            .CountBy(int.Parse).Select(told => (told.Key, told.Value)));
        Assert.Equal([running], Database.All<int>($"SELECT run_id FROM run_event"));
    }

    async Task<long[]> Costs(Person[] people)
    {
        var match = await StakedMatch.Start(town, people, "duel", 100);
        foreach (var seat in (int[])[1, 2]) await match.Enter(seat);
        match.Show(20, 90, 80);
        var end = StepsOf(() => match.End(90, 80));
        BeginEvents(people[0]);
        var begin = StepsOf(() => town.Pass(1));
        town.Pass(60);
        return [end, begin, StepsOf(() => town.Host.Backend.Areas.ToList().ForEach(area => area.Tidy()))];
    }

    /// <summary>One of each contest is about to begin.</summary>
    void BeginEvents(Person person)
    {
        var player = town.Get<Players>().WithId(person.Id);
        foreach (var contest in Contest.All)
            Database.Run($"""
                UPDATE contest_event SET starts_at={Now.AddSeconds(1)}, ends_at={Now.AddHours(1)}
                WHERE id={town.Get<ContestCalendar>().Upcoming(contest, player).Id}
                """);
    }

    long StepsOf(Action work)
    {
        const int Every = 10;
        var steps = 0L;
        var connection = (SqliteConnection)typeof(Database)
            .GetField("connection", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Database)!;
        raw.sqlite3_progress_handler(connection.Handle, Every, _ => { steps += Every; return 0; }, null);
        work();
        raw.sqlite3_progress_handler(connection.Handle, 0, null, null);
        return steps;
    }

    /// <summary>Played long ago, by a tenth as many accounts. Of every tenth match there is also a contest's run.</summary>
    void MakePast(int matches) => Database.Do(() =>
    {
        var then = Now - TimeSpan.FromDays(100);
        var (player, match) = (Last("player"), Last("match"));
        Database.Run($"""
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i<{matches / 10})
            INSERT INTO player(id, name, country, avatar, is_house, joined_at)
            SELECT {player} + i, 'Player ' || ({player} + i), 'GM', 'avatar_1', 0, {then} FROM n
            """);
        Database.Run($"""
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i<{matches})
            INSERT INTO match(id, ref, code, template_id, currency, state, created_at, ended_at)
            SELECT {match} + i, '', '', {Template.Practice.Id}, 'GMD', 'Settled', {then}, {then} FROM n
            """);
        Database.Run($"""
            INSERT INTO entry(player_id, template_id, currency, state, joined_at, polled_at, match_id)
            SELECT {player} + 1 + (id + no) % {matches / 10}, template_id, currency, 'Settled', {then}, {then}, id
            FROM match, (SELECT 0 AS no UNION SELECT 1) WHERE id>{match}
            """);
        Database.Run($"""
            INSERT INTO seat(match_id, no, player_id, entry_id, token)
            SELECT match_id, row_number() OVER (PARTITION BY match_id), player_id, id, ''
            FROM entry WHERE match_id>{match}
            """);
        Database.Run($"""
            INSERT INTO run(player_id, contest, event_id, entry_id, token, allowed_moves, state, created_at, ended_at)
            SELECT player_id, 'local_cup', 1, 0, '', 30, 'Submitted', {then}, {then}
            FROM seat WHERE match_id>{match} AND match_id%100=0 AND no=1
            """);
        Database.Run($"""
            INSERT INTO run_event(run_id, client_event_id, version, body, board)
            SELECT id, '', 1, '', '' FROM run WHERE created_at={then}
            ON CONFLICT DO NOTHING
            """);
    });

    int Last(string table) => Database.One<int>($"SELECT seq FROM sqlite_sequence WHERE name={table}");
}
