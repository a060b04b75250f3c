namespace LudoMivel.Operator;

/// <summary>Paid matches, from the full table to the payout.</summary>
public sealed class MatchArea(
    Players players, Matches matches, TurnEvents events, Snapshots snapshots, Settlement settlement) : IArea
{
    const string EndPath = "operator/end-match";

    public void Map(Desk desk)
    {
        matches.Map(desk);
        events.Map(desk);
        snapshots.Map(desk);
        settlement.Map(desk);
        desk.Post(EndPath, End, Access.Operator);
    }

    public void Turn()
    {
        matches.Turn();
        settlement.Turn();
    }

    public void Tidy() => matches.Tidy();

    public IEnumerable<Section> Sections() =>
    [
        new("Matches", Section.Table(matches.Newest(30),
            ("Match", match => $"{match.Id} {match.Template.Mode}"),
            ("Fee", match => match.Template.Fee),
            ("State", match => match.State),
            ("Seats", match => Html.Each(matches.Seats(match), Line)),
            ("", match => Html.When(!match.IsOver, Section.Button("End", EndPath, new { match_id = match.Id })))))
    ];

    object End(Ask ask)
    {
        settlement.End(matches.WithId(ask.Int("match_id")));
        return new { state = matches.WithId(ask.Int("match_id")).State.ToString() };
    }

    Html Line(Seat seat)
    {
        var end = seat switch
        {
            { Refund: > 0 } => $", refund {Wallets.Exact(seat.Refund)}",
            { Rank: > 0 } => $", {seat.Score} points, place {seat.Rank}, won {Wallets.Exact(seat.Prize)}",
            { HasLeft: true } => $", left ({seat.LeftBy})",
            { ReadyAt: null } => ", not ready",
            _ => ""
        };
        var name = players.WithId(seat.PlayerId).Name;
        return $"<div>{seat.No} {name}: {seat.Moves} moves{end}</div>";
    }
}
