namespace LudoMivel.Operator;

/// <summary>
/// How long no turn has been played in a match. Only the room's board moves it, no player's word, and time in which the
/// operator did not run or could not keep the boards does not count.
/// </summary>
public sealed class Standstill(TimeProvider clock, BoardKeepers keepers)
{
    Dictionary<int, (int Turns, long Since)> matches = [];

    public TimeSpan Of(Match match, RoomBoard? board)
    {
        var turns = board?.Turns ?? 0;
        if (!matches.TryGetValue(match.Id, out var last) || last.Turns != turns || keepers.AreWaiting)
            matches[match.Id] = last = (turns, clock.GetTimestamp());
        return clock.GetElapsedTime(last.Since);
    }

    public void ForgetAllBut(IEnumerable<Match> running) =>
        matches = running.Where(match => matches.ContainsKey(match.Id))
            .ToDictionary(match => match.Id, match => matches[match.Id]);
}
