/*
 * Follows matches from the queue through play to prizes, refunds or cancellation, mostly through
 * the requests that the apps send. Seat queues people until they share a match, and Start goes on
 * to make them ready and lets 3 seconds pass. StakedMatch does the same for tests that also need
 * turns, scores or quitting. Each test that plays has its own Town, whose clock moves only when
 * told to, and many end by comparing balances with the 1000 that a new player has. Two tests need
 * no Town: they pin the stored template ids and the format of times.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public class MatchTests
{
    /// <summary>
    /// Both rows have a pot of 100, of which 90 is paid out: all of it to the winner of a duel, or
    /// 65% and 35% to the first two of an arena. The number of prizes is also the number of seats.
    /// </summary>
    [Theory]
    [InlineData("duel", 50, new[] { 90.0, 0 })]
    [InlineData("arena", 25, new[] { 58.5, 31.5, 0, 0 })]
    public async Task A_match_runs_from_the_queue_to_its_prizes(string mode, int fee, double[] prizes)
    {
        await using var town = new Town();
        var people = await town.SignIn(prizes.Length);
        var match = await StakedMatch.Start(town, people, mode, fee);
        for (var seat = 1; seat <= people.Length; seat++) await match.Enter(seat);
        // Three turns are shown but the match has not ended, so both the result and the settlement
        // must still be refused.
        match.Show(turns: 3, [.. prizes.Select(_ => 10)]);
        Assert.Equal("match_not_finished", (string)(await people[0].Result(match.Id))["code"]!);
        Assert.Equal("SETTLEMENT_PENDING", (string)(await Report(people[0]))["code"]!);

        // 90, 89 and so on down, so seat order is also the order of rank, and place can index
        // people, scores and prizes alike.
        int[] scores = [.. prizes.Select((_, place) => 90 - place)];
        match.End(scores);
        foreach (var (place, person) in people.Index())
        {
            Assert.True((bool)(await Report(person))["result_ready"]!);
            var own = (await person.Result(match.Id))["local_player"]!;
            Assert.Equal((place + 1, scores[place]), ((int)own["rank"]!, (int)own["score"]!));
            // The duel's winner has 1000 - 50 + 90 = 1040, and the arena's second 1000 - 25 + 31.5
            // = 1006.5.
            Assert.Equal(1000 - fee + (decimal)prizes[place], await person.Cash());
        }
        town.AssertBooksBalance();
        town.AssertNothingSetAside();

        Task<System.Text.Json.Nodes.JsonObject> Report(Person person) =>
            person.Post("match/submit-settlement.php", new { match_id = match.Id });
    }

    [Fact]
    public void Stored_matches_keep_their_fee_whatever_is_offered_beside_it()
    {
        // Neither id may occur twice, or a stored match could be read with the fee of another.
        var all = Template.OfEveryKind;
        Assert.Equal((all.Length, all.Length),
            (all.DistinctBy(own => own.Id).Count(), all.DistinctBy(own => own.EntryFeeId).Count()));
        // Each line is the template id, entry fee id, mode, fee and currency. Changing one of
        // these pairs would give matches already stored a different fee, so new offers need new
        // ids.
        Assert.Equal(
            [
                "4 104 duel 100 GMD", "16 116 arena 500 GMD", "903 903 duel 500 GMD", "916 916 arena 5000 GMD",
                "22 122 duel 200 NGN", "35 135 arena 2500 NGN", "925 925 duel 10000 NGN", "931 931 arena 500 NGN",
                "46 146 duel 50 USD", "51 151 arena 1 USD", "942 942 duel 25 USD", "954 954 arena 100 USD",
            ],
            new[] { 4, 16, 903, 916, 22, 35, 925, 931, 46, 51, 942, 954 }.Select(Template.WithId)
                .Select(own => $"{own.Id} {own.EntryFeeId} {own.Mode} {own.Fee} {own.Currency}"));
    }

    [Fact]
    public void Its_times_do_not_follow_the_calendar_of_the_machine()
    {
        var own = CultureInfo.CurrentCulture;
        // Thai culture counts years by the Buddhist calendar, where 2026 is 2569, so a format that
        // follows the current culture would show here.
        CultureInfo.CurrentCulture = new("th-TH");
        var told = MatchReply.Stamp(new(2026, 3, 2, 14, 5, 0, TimeSpan.Zero));
        // Put back before the assertion, so a failure does not leave the culture changed.
        CultureInfo.CurrentCulture = own;
        Assert.Equal("2026-03-02T14:05:00Z", told);
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("arena")]
    public async Task Every_player_gets_a_complete_record_at_every_stage(string mode)
    {
        await using var town = new Town();
        var people = await town.SignIn(mode == "duel" ? 2 : 4);
        var match = await Seat(people, mode, 10);

        foreach (var person in people)
        {
            var reply = await person.Session(match);
            Assert.Equal("", PayloadCheck.FirstFailure(reply["data"]!.AsObject()));
            // Checked before this person is ready but after those earlier in the loop are, so the
            // match must keep waiting until the last one.
            Assert.Equal(("matched", "ready", "waiting_ready"),
                ((string)reply["state"]!, (string)reply["data"]!["match_status"]!,
                    (string)reply["data"]!["preparation"]!["state"]!));
            Assert.False(reply["started"]!.GetValue<bool>());
            await person.Ready(match);
        }
        foreach (var person in people)
        {
            var reply = await person.Session(match);
            Assert.Equal("", PayloadCheck.FirstFailure(reply["data"]!.AsObject()));
            Assert.Equal("live", (string)reply["lifecycle_state"]!);
            Assert.True(reply["started"]!.GetValue<bool>() && reply["reconnectable"]!.GetValue<bool>()
                && !reply["terminal"]!.GetValue<bool>());
            Assert.All(reply["data"]!["players"]!.AsArray(), p => Assert.False(p!["has_moved"]!.GetValue<bool>()));
        }
        // Someone without a seat is told that there is no such match.
        Assert.Equal("match_not_found", (string)(await (await town.SignIn("stranger")).Session(match))["code"]!);
    }

    [Fact]
    public async Task Who_cancels_the_search_is_refunded_and_who_quits_the_match_is_free_for_another()
    {
        await using var town = new Town();
        var waverer = await town.SignIn("waverer");
        await waverer.Join("arena", 100);
        // The second cancel finds nothing left to cancel but must succeed all the same, and must
        // not refund again: the balance is 1000, not 1100.
        for (var again = 0; again < 2; again++)
            Assert.True((bool)(await waverer.Post("match/cancel-unsynced-match.php",
                new { mode = "arena", cancel_queue = "1" }))["success"]!);
        Assert.Equal(1000, await waverer.Cash());

        var match = await StakedMatch.Start(town, seats: 4);
        // One shown turn makes the match a started one, which can no longer be cancelled as
        // unsynced.
        match.Show(turns: 1, 1, 2, 3, 4);
        var people = match.People;
        Assert.Equal("MATCH_ALREADY_STARTED",
            (string)(await people[1].Post("match/cancel-unsynced-match.php", new { match_id = match.Id }))["code"]!);
        // Seats count from 1 and the array from 0, so seat 2 is people[1].
        await match.Quit(2);
        Assert.Equal("seat_left", (string)(await people[1].Session(match.Id))["code"]!);
        Assert.True((bool)(await people[1].Post("match/prepare-new-classic-elite-match.php", new { }))["success"]!);
        // The others are still bound to the running match, so a new one is refused with a
        // conflict.
        Assert.Equal(409, (int)(await people[0].Post("match/prepare-new-classic-elite-match.php", new { }))["http"]!);
    }

    [Theory]
    [InlineData("practice_duel", false)]
    [InlineData("practice_duel", true)]
    [InlineData("duel", true)]
    public async Task A_late_cancel_ends_no_match_that_the_next_search_has_taken_over(string mode, bool namesMatch)
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        foreach (var person in people) await Join(person, "first");
        // The same person searches again under a new key and is given a match, which from now on
        // belongs to the second search.
        var match = int.Parse((string)(await Join(people[0], "second"))["match_id"]!);

        // The late cancel carries the old key. It must leave the match alone, even when it names
        // the match's id.
        Assert.Equal("ready", await StateAfterCancel("first"));
        Assert.Equal("cancelled", await StateAfterCancel("second"));

        // The key goes in the query, which is why Person.Join is not used. Practice has no fee.
        Task<JsonObject> Join(Person person, string key) => Person.Read(person.Http.PostAsync(
            $"matchmaking/join-queue.php?mode={mode}&entry_fee={(mode == "duel" ? 10 : 0)}&search_key={key}", null));

        async Task<string> StateAfterCancel(string key)
        {
            // With id 0 the cancel has only the mode and the key to go by.
            await people[0].Post("match/cancel-unsynced-match.php",
                new { mode, search_key = key, match_id = namesMatch ? match : 0 });
            return (string)(await people[0].Session(match))["match_status"]!;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_match_that_never_starts_is_refunded(bool isLive)
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await Seat(people, "duel", 50);
        await people[0].Ready(match);
        // In one case a player never gets ready. In the other both do, and one reports a failed
        // connection, which alone must not end the match.
        if (isLive)
        {
            await people[1].Ready(match);
            await people[1].Form("matchmaking/prestart-connect-failed.php", match);
            Assert.Equal("live", (string)(await people[0].Session(match))["lifecycle_state"]!);
        }
        // Nobody enters the room in these 80 seconds, so the match is given up whether it was live
        // or not.
        town.Pass(80);

        var reply = await people[0].Session(match);
        Assert.Equal(("cancelled_refunded", "return_home", false),
            ((string)reply["lifecycle_state"]!, (string)reply["next_action"]!, (bool)reply["started"]!));
        // Read by the other player, since each must be told of their own refund and not just the
        // one who asks first.
        Assert.Equal("50.00", (string)(await people[1].Result(match))["local_player"]!["refund_amount"]!);
        Assert.Equal([1000, 1000], [await people[0].Cash(), await people[1].Cash()]);
        town.AssertNothingSetAside();
    }

    /// <summary>They do where a backend leaves the boards to them, and get answers that their apps can bear.</summary>
    [Fact]
    public async Task Programs_that_save_or_restore_a_board_themselves_are_put_off()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await Start(town, people, "duel", 50);
        var data = (await people[0].Session(match))["data"]!;
        // The board claims that the match is over. Accepting the save must not make it so, hence
        // the pending recovery for the other player just after.
        object board = new
        {
            match_id = match,
            match_ref = (string)data["match_ref"]!,
            room_name = (string)data["room_name"]!,
            snapshot = new { match_id = match, match_ended = 1 }
        };
        Assert.True((bool)(await people[0].Post("match/save-reconnect-snapshot.php", board))["success"]!);
        var put = await people[1].Post("match/acquire-recovery-snapshot.php", board);
        Assert.Equal((409, "RECOVERY_PENDING"), ((int)put["http"]!, (string)put["code"]!));

        // Now the match really ends, with a refund. The same save is refused from here on, and the
        // same recovery request is told that nothing is left to restore.
        await people[0].Post("operator/end-match", new { match_id = match });
        var late = await people[0].Post("match/save-reconnect-snapshot.php", board);
        Assert.Equal((409, "MATCH_NOT_RECONNECTABLE", "refunded"),
            ((int)late["http"]!, (string)late["code"]!, (string)late["settlement_status"]!));
        Assert.True((bool)(await people[1].Post("match/acquire-recovery-snapshot.php", board))["terminal"]!);
    }

    /// <summary>
    /// Needs exactly as many people as the mode has seats: the last to join completes the match,
    /// and only then does the first one's status carry a match_id to parse.
    /// </summary>
    static async Task<int> Seat(Person[] people, string mode, int fee)
    {
        foreach (var person in people) await person.Join(mode, fee);
        return int.Parse((string)(await people[0].Status(mode))["match_id"]!);
    }

    /// <summary>
    /// Goes on from Seat to a match that everyone is ready for. The 3 seconds let the town act on
    /// that before the caller goes on.
    /// </summary>
    internal static async Task<int> Start(Town town, Person[] people, string mode, int fee)
    {
        var match = await Seat(people, mode, fee);
        foreach (var person in people) await person.Ready(match);
        town.Pass(3);
        return match;
    }
}
