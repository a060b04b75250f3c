/*
 * Brings the stored session's rows and the running match's seat names into Players. Both entry
 * points merge the session first; CaptureGameplayState then walks the seats in order, ties each
 * name to a known or new player, and reseats. Players already used are passed along in named, so
 * one entry cannot serve two seats. IsReady is only ever gained here, while AllPlayersReady is set
 * afresh by each sync count.
 */
namespace LudoMivel.Game;

// What the stored game and the running match tell, once the board has loaded.
sealed partial class RosterSnapshot
{
    /// <summary>"1:Ama|2:?"</summary>
    public string Signature => string.Join('|', Enumerable.Range(1, seats)
        .Select(seat => $"{seat}:{Players.Find(player => player.SeatNo == seat)?.Name ?? "?"}"));

    public void CaptureGameplayState(LudoMatchState match)
    {
        MergeGameplaySessionProfiles();
        var stored = GameplaySessionData.LocalSeatNo;
        // A stored seat outside the table is ignored in favour of the local player's known seat; 0
        // means that neither is known.
        var localSeat = stored >= 1 && stored <= seats ? stored : Local?.SeatNo ?? 0;
        List<PlayerSnapshot> named = [];
        for (var seat = 1; seat <= seats; seat++)
        {
            var name = match.GetSeatDisplayName(seat).Or("");
            if (name == "") continue;
            // A name decides only while the local seat is unknown, and the first seat that matches
            // keeps it.
            if (localSeat == 0 && SeatNames.Same(name, LudoMivelSession.PlayerName)) localSeat = seat;
            var player = ApplyGameplayIdentity(seat, name, seat == localSeat, named);
            player.IsReady |= match.IsSeatReady(seat);
            named.Add(player);
        }
        // With each seat named, these players replace the whole list, so leftovers of the search
        // go. With fewer, Reseat drops only those whose seat went to another.
        if (named.Count == seats) (Players, MatchedAuthoritative) = (named, true);
        Reseat(named);
        SearchOccupiedPlayers = Occupied;
    }

    public void SetGameplaySyncState(int ready, int required)
    {
        // Without a required count the whole table must be ready. A count of 1 is raised to 2, and
        // 6 at four seats is lowered to 4.
        AllPlayersReady = ready >= Math.Clamp(required >= 1 ? required : seats, 2, seats);
        // Merged before the flags are spread, so players that the session adds are marked ready
        // too.
        MergeGameplaySessionProfiles();
        if (AllPlayersReady) Players.ForEach(player => player.IsReady = true);
        else if (ready > 0) Local?.IsReady = true;
    }

    void MergeGameplaySessionProfiles()
    {
        // A stored game of another mode is passed over, so its players take no seats here.
        if (!GameplaySessionData.HasData || GameplaySessionData.Mode.Word() != (seats == 4 ? "arena" : "duel")) return;
        List<PlayerSnapshot> named = [];
        foreach (var (at, row) in GameplaySessionData.Players.Index())
        {
            // A row without a seat takes its place in the list: the third row gets seat 3. Null
            // rows still count as places.
            var seat = row?.Seat is > 0 and var own ? own : at + 1;
            if (row is null || seat > seats) continue;
            var isLocal = row.is_local || row.HasId(GameplaySessionData.LocalUserId, GameplaySessionData.LocalPlayerId);
            var player = FindOrAppend(row, seat, isLocal);
            (player.SeatNo, player.IsLocal, player.JoinStatus, player.HasBackendProfile) = (seat, isLocal, "", true);
            // JoinStatus was emptied just before, because Learn keeps the old value when the row
            // brings none, and the search's status would linger.
            player.Learn(row, row.DisplayName);
            player.IsReady |= row.is_ready;
            named.Add(player);
        }
        Reseat(named);
        // HeldSeats counts different seats, so two players on one seat do not prove a match.
        MatchedAuthoritative |= HeldSeats >= seats;
    }

    /// <summary>Two players may have one name, so nobody is found twice.</summary>
    PlayerSnapshot ApplyGameplayIdentity(int seat, string name, bool isLocal, List<PlayerSnapshot> taken)
    {
        var rows = GameplaySessionData.Players;
        var row = rows.FirstOrDefault(row => row?.Seat == seat)
            ?? rows.FirstOrDefault(row => SeatNames.Same(row?.DisplayName, name));
        var free = Players.Except(taken).ToList();
        var player = free.Find(known => known.HasIdOf(row))
            ?? free.Find(known => !SeatNames.IsGenericGameplayName(name) && SeatNames.Same(known.Name, name))
            ?? free.Find(known => isLocal && known.IsLocal)
            ?? free.Find(known => known.SeatNo == seat)
            ?? Append();
        var candidate = (row?.DisplayName).Or(name);
        player.Learn(row, SeatNames.IsGenericGameplayName(candidate) ? player.Name.Or(candidate) : candidate);
        (player.SeatNo, player.IsLocal, player.JoinStatus) = (seat, isLocal, player.JoinStatus.Or("matched"));
        return player;
    }
}
