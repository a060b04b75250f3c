/*
 * Plays solo runs through the same requests as the app: a roll, a move or a skip is reported as an
 * event, and a checkpoint then confirms the board. The nested Run record holds a run's id and
 * token and builds these requests; most of its methods return the reply's code, which is empty on
 * success. The tests check that score, dice and captures count only as far as they fit the
 * confirmed chain of events, and that repeated requests get the same answer. Tests that pick their
 * own dice must first turn ThrowsDice off.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using LudoMivel.Game;

namespace LudoMivel.Operator.Tests;

public class SoloTests
{
    [Theory]
    [InlineData("local_cup", "local-cup", "submit-run.php")]
    [InlineData("global_combat", "global-combat", "submit-score.php")]
    public async Task A_run_is_confirmed_move_by_move_and_scores_what_was_confirmed(string contest, string folder,
        string submit)
    {
        await using var town = new Town();
        // Without this the operator compares each roll with its own dice, and the chosen values
        // below would be refused.
        town.Get<SoloRuns>().ThrowsDice = false;
        var run = await Run.Start(await town.SignIn("Amie"), contest, folder, allowedMoves: 3);

        // The board comes before any event of its move, so it has to wait.
        Assert.Equal("CHECKPOINT_AWAITING_TURN_EVENT", await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]));
        Assert.Equal("", await run.Roll(1, 3));
        // The roll was a 3, so a move by 4 breaks the chain. The next line keeps the die but
        // starts from 50 points where the run has none.
        Assert.Equal("TURN_EVENT_CHAIN_REJECTED", await run.Move(1, die: 4, token: 0, from: 1, scoreBefore: 0));
        Assert.Equal("SCORE_CHAIN_MISMATCH", await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 50));
        Assert.Equal("", await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0));
        // The same event with the same id is accepted again, as when a reply was lost. With
        // another token under that id it becomes a conflict.
        Assert.Equal("", await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0));
        Assert.Equal("EVENT_ID_CONFLICT", await run.Move(1, die: 3, token: 1, from: 1, scoreBefore: 0));
        Assert.Equal("CHECKPOINT_REJECTED", await run.Checkpoint(turn: 1, moves: 1, 30, [4, 1, 1, 1]));
        Assert.Equal("", await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]));

        // Resuming takes back what was not confirmed; the same turn may then go another way.
        Assert.Equal("", await run.Roll(2, 5));
        // Reading with "resume" drops the unconfirmed roll of 5. Otherwise the 6 below, which has
        // the same turn and so the same event id, would clash with it.
        Assert.Equal(1, (int)(await run.Read("resume"))["checkpoint"]!["move_number"]!);
        Assert.Equal("", await run.Roll(2, 6));
        Assert.Equal("", await run.Move(2, die: 6, token: 0, from: 4, scoreBefore: 3));
        // A skipped turn uses up no move, which is why turn 4 below brings the third move.
        Assert.Equal("", await run.Skip(3));
        Assert.Equal("", await run.Roll(4, 2));
        // A roll is still open here, and after the move its board is still missing. The run can
        // end only once the checkpoint has confirmed the third move.
        Assert.Equal("RUN_SNAPSHOT_REQUIRED", (string)(await run.End(submit, 11))["code"]!);
        Assert.Equal("", await run.Move(4, die: 2, token: 0, from: 10, scoreBefore: 9));
        Assert.Equal("RUN_SNAPSHOT_REQUIRED", (string)(await run.End(submit, 11))["code"]!);
        Assert.Equal("", await run.Checkpoint(turn: 4, moves: 3, 11, [12, 1, 1, 1]));
        // All three allowed moves are confirmed, so a further roll is refused.
        Assert.Equal("RUN_NOT_RECORDABLE", await run.Roll(5, 2));

        // The confirmed score is 3 + 6 + 2 = 11, and any other claim fails without ending the run.
        Assert.Equal("SCORE_REJECTED", (string)(await run.End(submit, 500))["code"]!);
        for (var again = 0; again < 2; again++)
        {
            var reply = await run.End(submit, 11);
            Assert.Equal((true, "submitted", 11),
                ((bool)reply["success"]!, (string)reply["status"]!, (int)reply["best_score"]!));
        }
        Assert.Equal("RUN_SUBMITTED", (string)(await run.Read("resume"))["code"]!);
    }

    [Theory]
    [InlineData("local_cup", "local-cup", "quit-run.php")]
    [InlineData("global_combat", "global-combat", "abandon-entry.php")]
    public async Task A_run_that_is_given_up_keeps_its_confirmed_score(string contest, string folder, string quit)
    {
        await using var town = new Town();
        town.Get<SoloRuns>().ThrowsDice = false;
        var run = await Run.Start(await town.SignIn("Amie"), contest, folder, allowedMoves: 30);
        await run.Roll(1, 3);
        await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0);
        await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]);
        await run.Roll(2, 5);
        // This move is never confirmed by a checkpoint, so its 5 points are lost.
        await run.Move(2, die: 5, token: 0, from: 4, scoreBefore: 3);

        // The 9999 sent along has no effect: the confirmed 3 is settled, and asking again gives
        // the same answer.
        for (var again = 0; again < 2; again++) Assert.Equal(3, (int)(await run.End(quit, 9999))["settled_score"]!);
        Assert.Equal("RUN_NOT_ACTIVE", await run.Roll(3, 1));
    }

    [Fact]
    public async Task Only_a_higher_score_is_a_new_best_however_often_it_is_asked()
    {
        await using var town = new Town();
        town.Get<SoloRuns>().ThrowsDice = false;
        var amie = await town.SignIn("Amie");
        var runs = new List<(Run Run, bool IsBest)>();
        // Each run has a single move, so its die is also its score. The second 3 only equals the
        // best and the 2 is lower, so neither is a new best; the 4 is.
        foreach (var (die, isBest) in new[] { (3, true), (3, false), (2, false), (4, true) })
        {
            var run = await Run.Start(amie, "local_cup", "local-cup", allowedMoves: 1);
            await run.Roll(1, die);
            await run.Move(1, die, token: 0, from: 1, scoreBefore: 0);
            await run.Checkpoint(turn: 1, moves: 1, die, [1 + die, 1, 1, 1]);
            runs.Add((run, isBest));
            // Earlier runs are ended again as well, with the newest die as their score. Each must
            // repeat its first answer: the first run stays a new best even after the 4 has beaten
            // it.
            foreach (var ended in runs)
            {
                var reply = await ended.Run.End("submit-run.php", die);
                Assert.Equal((ended.IsBest, ended.IsBest),
                    ((bool)reply["new_best"]!, (bool)reply["result"]!["is_best_score"]!));
            }
        }
    }

    [Fact]
    public async Task Only_the_operators_dice_count_and_they_come_with_the_last_confirmed_move()
    {
        await using var town = new Town();
        var run = await Run.Start(await town.SignIn("Amie"), "local_cup", "local-cup", allowedMoves: 30);
        // The second value is a valid die that is certainly wrong: d becomes d % 6 + 1, so 3 gives
        // 4 and 6 gives 1.
        var (first, other) = (Die(run.Token, 1), 1 + Die(run.Token, 1) % 6);
        Assert.Equal("DICE_REJECTED", await run.Roll(1, other));
        // Even the right die is refused while turn 1 has not been reported.
        Assert.Equal("TURN_EVENT_CHAIN_REJECTED", await run.Roll(2, Die(run.Token, 2)));
        Assert.Equal("", await run.Roll(1, first));
        Assert.Equal("", await run.Skip(1, first));
        // The die follows the number of the coming move and not the turn. After the skip the first
        // move is still to come, so the same die falls again, and turn 3 below uses number 2.
        Assert.Equal("", await run.Roll(2, first));
        Assert.Equal("", await run.Move(2, first, token: 0, from: 1, scoreBefore: 0));

        // Whoever knew the next die could still take the move back.
        Assert.Null((await run.Read("get"))["checkpoint"]);
        // The move in turn 2 has no checkpoint yet, so the next roll must wait.
        Assert.Equal("MOVE_NOT_CONFIRMED", await run.Roll(3, 1));
        Assert.Equal("", await run.Checkpoint(turn: 2, moves: 1, first, [1 + first, 1, 1, 1]));
        var secret = await Secret("get");
        // Reading must not change the secret, or the player could ask again until a better die
        // came.
        Assert.Equal((secret, secret), (await Secret("resume"), await Secret("get")));
        Assert.NotEqual(run.Token, secret);
        Assert.Equal("", await run.Roll(3, Die(secret, 2)));

        // The board may come before the report of its move, whose reply then confirms it.
        var (second, score) = (Die(secret, 2), first + Die(secret, 2));
        Assert.Equal("CHECKPOINT_AWAITING_TURN_EVENT",
            await run.Checkpoint(turn: 3, moves: 2, score, [1 + score, 1, 1, 1]));
        // Its board is already waiting, so this report completes the move. The new secret below
        // appears without a second checkpoint.
        Assert.Equal("", await run.Move(3, second, token: 0, from: 1 + first, scoreBefore: first));
        Assert.NotEqual(secret, await Secret("get"));

        // The upper bound of Next is exclusive, so this gives 1 to 6.
        static int Die(string secret, int at) => RunChance.Of(secret, at).Next(1, 7);
        async Task<string> Secret(string operation) =>
            (string)(await run.Read(operation))["checkpoint"]!["dice_secret"]!;
    }

    /// <summary>The app of an older one may have placed the rivals otherwise, and has captured some already.</summary>
    [Theory, InlineData(false, "TURN_EVENT_CHAIN_REJECTED"), InlineData(true, "")]
    public async Task Nobody_captures_where_no_rival_stands_but_a_run_from_before_they_were_known_goes_on(
        bool isOlder, string answer)
    {
        await using var town = new Town();
        var (amie, database) = (await town.SignIn("Amie"), town.Get<Database>());
        var run = await Run.Start(amie, "global_combat", "global-combat", allowedMoves: 30) with { Token = "a" };
        // The token is replaced in the database as well as in the record, since requests carry the
        // record's. Fixed values make dice and rivals the same each time, on which the check for
        // an empty step relies.
        database.Run($"UPDATE run SET token={run.Token}, dice='b'");
        var first = RunChance.Of(run.Token, 1).Next(1, 7);
        await run.Roll(1, first);
        await run.Move(1, first, token: 0, from: 1, scoreBefore: 0);
        await run.Checkpoint(turn: 1, moves: 1, first, [1 + first, 1, 1, 1]);
        // Removes the rivals from the stored boards, which makes the run look like one from before
        // they were known.
        if (isOlder) database.Run($"UPDATE run_event SET board=json_remove(board, '$.rivals')");

        var secret = (string)(await run.Read("get"))["checkpoint"]!["dice_secret"]!;
        var second = RunChance.Of(secret, 2).Next(1, 7);
        // Makes sure that no rival stands where the move lands; otherwise the capture would be
        // right and the refusal could not be tested.
        Assert.DoesNotContain(1 + first + second, RunRivals.StepsTo(cupRun: null, run.Token));
        Assert.Equal("", await run.Roll(2, second));
        Assert.Equal(answer, await run.Move(2, second, token: 0, from: 1 + first, scoreBefore: first, killed: true));
    }

    /// <summary>A Local Cup run's rivals follow from its number, and an easy board brings twice the prizes.</summary>
    [Fact]
    public async Task Nobody_foresees_the_number_of_a_run()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var runs = new List<int>();
        while (runs.Count < 20) runs.Add((await Run.Start(amie, "local_cup", "local-cup", allowedMoves: 30)).Id);
        // The numbers must still rise from run to run.
        Assert.Equal(runs.Order(), runs);
        // Twenty runs give 19 gaps, and more than eight of them must differ. A plain counter would
        // give just one distinct gap.
        Assert.True(runs.Zip(runs.Skip(1), (run, next) => next - run).Distinct().Count() > 8, string.Join(' ', runs));
    }

    [Fact]
    public async Task A_turn_with_a_huge_number_is_refused()
    {
        await using var town = new Town();
        var run = await Run.Start(await town.SignIn("Amie"), "local_cup", "local-cup", allowedMoves: 3);
        // Ten times this turn is 2,000,000,000, which still fits an int, so the versions computed
        // in Report do not overflow and the huge number really reaches the operator.
        Assert.Equal("TURN_EVENT_CHAIN_REJECTED", await run.Roll(200_000_000, 3));
    }

    /// <summary>A run as the app reports it.</summary>
    internal sealed record Run(Person Person, string Folder, int Id, string Token)
    {
        public static async Task<Run> Start(Person person, string contest, string folder, int allowedMoves)
        {
            var run = await person.Post("operator/start-run",
                new { player_id = person.Id, contest, allowed_moves = allowedMoves });
            return new(person, folder, (int)run["run_id"]!, (string)run["run_token"]!);
        }

        public Task<string> Roll(int turn, int die) => Report(turn, 1, "roll", new { dice_value = die });
        /// <summary>
        /// Without a die the skip is the first action of its turn; with one it follows the roll and
        /// becomes the second.
        /// </summary>
        public Task<string> Skip(int turn, int die = 0) =>
            Report(turn, die == 0 ? 1 : 2, "skip", new { dice_value = die });

        /// <summary>
        /// A capture adds 12 to score_after alone, while score_delta stays the die. From 4 points
        /// with a 2, a capture reports 18.
        /// </summary>
        public Task<string> Move(int turn, int die, int token, int from, int scoreBefore, bool killed = false) =>
            Report(turn, 2, "move", new
            {
                dice_value = die,
                token_index = token,
                from_step = from,
                to_step = from + die,
                score_before = scoreBefore,
                score_delta = die,
                score_after = scoreBefore + die + (killed ? 12 : 0),
                move_json = new { killed },
            });

        /// <summary>
        /// The version lies above those of the turn's events: in turn 1 the roll leads from 10 to
        /// 11, the move from 11 to 12, and the board has 13.
        /// </summary>
        public async Task<string> Checkpoint(int turn, int moves, int score, int[] steps) =>
            (string)(await Person.Post(Folder + "/checkpoint.php", new
            {
                operation = "upsert",
                run_id = Id,
                run_token = Token,
                move_number = moves,
                state_version = 10 * turn + 3,
                score_so_far = score,
                snapshot = new { move_number = moves, token_steps = steps }
            }))["code"]!;

        public Task<JsonObject> Read(string operation) =>
            Person.Post(Folder + "/checkpoint.php", new { operation, run_id = Id, run_token = Token });

        public Task<JsonObject> End(string path, int score) =>
            Person.Post($"{Folder}/{path}", new { run_id = Id, run_token = Token, score });

        /// <summary>The event travels in headers, here in several parts.</summary>
        async Task<string> Report(int turn, int action, string type, object fields)
        {
            var body = JsonSerializer.SerializeToNode(fields)!.AsObject();
            // The event id depends only on run, turn, action and type, so repeating a call sends
            // the same id even when its fields differ. The tests of repeats and conflicts rely on
            // this.
            foreach (var (name, value) in new (string, JsonNode)[]
            {
                ("run_id", Id), ("run_token", Token), ("seat_no", 1), ("turn_no", turn), ("action_no", action),
                ("action_type", type),
                ("client_event_id", $"{Id}-{turn}-{action}-{type}"),
                ("state_version_before", 10 * turn + action - 1), ("state_version_after", 10 * turn + action)
            }) body[name] = value;

            // The JSON is cut into pieces of 50 characters, so 120 characters give 50, 50 and 20.
            // The headers are numbered from 1, and their count is sent too, so that the pieces can
            // be joined in order.
            var parts = body.ToJsonString().Chunk(50).Select(c => new string(c)).ToArray();
            var request = new HttpRequestMessage(HttpMethod.Post, Folder + "/report-turn-event.php");
            request.Headers.Add("X-LudoMivel-Turn-Event-Parts", parts.Length.ToString());
            for (var i = 0; i < parts.Length; i++) request.Headers.Add("X-LudoMivel-Turn-Event-" + (i + 1), parts[i]);
            return (string)(await Person.Read(Person.Http.SendAsync(request)))["code"]!;
        }
    }
}
