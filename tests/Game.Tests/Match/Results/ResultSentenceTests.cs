/*
 * Follows a match result from the server's JSON to the sentence on the result page. Each case
 * describes its seats in a short notation, from which the test writes a reply, reads it as the
 * client would and builds the model and its words. It checks the sentence, whether the player
 * counts as paid, and that every text gathered from the page has a French version.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultSentenceTests : IDisposable
{
    /// <summary>
    /// JSON fields to append to a seat. None contains a space, and Quit and Slept are recognised
    /// again by the end of the seat's text.
    /// </summary>
    const string Quit = "\"left_by\":\"quit\"", Slept = "\"skips_used\":3", Refunded = "\"refund_amount\":\"10\"";

    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>The player comes first; each has a place and a score, and perhaps a way out.</summary>
    [Theory]
    [InlineData("You defeated your opponent", "1 40", "2 30")]
    [InlineData("Your opponent left the match", "1 40", "2 0 " + Slept)]
    [InlineData("Better luck next round", "2 30", "1 40")]
    [InlineData("You left the match before its end.", "2 0 " + Quit, "1 40")]
    [InlineData("You missed 3 turns and were out of the match.", "2 0 " + Slept, "1 0")]
    [InlineData("Equal scores: you reached yours first", "1 40", "2 40")]
    [InlineData("Equal scores: your opponent reached theirs first", "2 40", "1 40")]
    [InlineData("Entry refunded because the match did not complete under valid conditions", "1 0 " + Refunded, "2 0")]
    [InlineData("You finished 1st place", "1 40", "2 30", "3 20", "4 0 " + Quit)]
    [InlineData("You finished 2nd place", "2 30", "1 40", "3 20", "4 10")]
    [InlineData("You finished 4th place", "4 10", "1 40", "2 30", "3 20")]
    [InlineData("You finished 3rd place. Of equal scores, the one reached first ranks higher.", "3 30", "1 40", "2 30",
        "4 0")]
    [InlineData("You missed 3 turns and were out of the match.", "2 0 " + Slept, "1 3", "3 0 " + Quit, "4 0 " + Quit)]
    [InlineData("Everyone else left the match", "1 3", "2 0 " + Quit, "3 0 " + Quit, "4 0 " + Slept)]
    public void Every_end_has_its_sentence_and_nothing_is_said_of_it_in_English_alone(
        string sentence, params string[] seats)
    {
        // Half of the seats are paid, but no more than stayed. Four seats with two who quit and
        // one who slept give min(2, 1) = 1, so second place wins nothing there. Two seats give 1.
        var paid = Math.Min(seats.Length / 2, seats.Count(seat => !seat.EndsWith(Quit) && !seat.EndsWith(Slept)));
        var players = seats.Select((seat, at) =>
        {
            // Rank, score and, if there is one, the way out: "2 0" plus Quit gives three parts.
            // The limit of 3 keeps the last one whole.
            var parts = seat.Split(' ', 3);
            // A rank within the paid places makes a winner, whose prize is 18; the others get 0.
            var isWinner = int.Parse(parts[0]) <= paid;
            return $$"""
                {"seat_no":{{at + 1}},"rank":{{parts[0]}},"score":{{parts[1]}},"display_name":"Amie",
                 "is_winner":{{(isWinner ? "true" : "false")}},"prize_amount":"{{(isWinner ? 18 : 0)}}"
                 {{(parts.Length > 2 ? "," + parts[2] : "")}}}
                """;
        }).ToArray();
        // The first seat is written twice, as the local player and among the players. More than
        // two seats make it an arena.
        var reply = Json.Read<BackendMatchResultResponse>($$"""
            {"success":true,"match":{"match_id":7,"mode_key":"{{(seats.Length > 2 ? "arena" : "duel")}}",
              "max_players":{{seats.Length}},"reward_currency_code":"GMD"},
             "local_player":{{players[0]}},"players":[{{string.Join(',', players)}}]}
            """)!;
        var model = LudoMivelAAAResultPanelModel.FromResultData(GameplayResult.BuildGameplayResultData(reply), 7);
        var said = ResultPageWords.Of(model, isCup: false);

        Assert.Equal(sentence, said.Subtitle);
        // A refund is left out because its player has rank 1, and so counts as paid here, yet has
        // neither won nor come second. Otherwise the digit that opens the first seat must agree
        // with the state.
        if (model.State != LudoMivelAAAResultPanelState.Refund)
            Assert.Equal(seats[0][0] - '0' <= paid,
                model.State is LudoMivelAAAResultPanelState.Victory or LudoMivelAAAResultPanelState.RunnerUp);
        // Holds in both directions: the note must appear when everyone else left, and must be
        // absent in the other cases.
        Assert.Equal(sentence.StartsWith("Everyone"),
            said.Note == "The last player to stay wins the whole prize pool.");
        // Includes the subtitles of the rows, so a new English text in any of these places fails
        // here until the French is added.
        Assert.All(
            [said.Heading, said.Caption, said.Pill, said.Title, said.Subtitle, said.MoneyTitle, said.StandingsTitle,
                said.Note, said.Primary, .. model.RankRows.Select(row => row.Subtitle)],
            text => Assert.True(LudoMivelFrenchText.Knows(text), "No French for: " + text));
    }
}
