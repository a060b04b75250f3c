using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Who sits at one mode's table, and the rows that show them.</summary>
sealed partial class RosterSnapshot(int seats)
{
    static readonly string[] ActiveJoinStates = ["joined", "active", "reconnected", "finished", "matched"];

    /// <summary>In the order of their seats.</summary>
    public List<PlayerSnapshot> Players { get; private set; } = [];

    public bool AllPlayersReady { get; private set; }

    public bool MatchedAuthoritative { get; private set; }

    public int SearchOccupiedPlayers { get; set; }

    public StageId HighestVisibleStage { get; set; }

    /// <summary>
    /// Counts players and not different seats, unlike HeldSeats.
    /// </summary>
    public bool IsFull => Players.Count >= seats;

    /// <summary>
    /// The larger of the reported and the held number, within 1 and the table's size: 3 reported
    /// and 2 held give 3, and an empty roster gives 1.
    /// </summary>
    public int Occupied => Math.Clamp(Math.Max(SearchOccupiedPlayers, HeldSeats), 1, seats);

    public int ProfileCount => Players.Count(player => player.HasBackendProfile);

    /// <summary>
    /// Null until a player is marked as local. The first row is then blank, while the others still
    /// begin at index 1.
    /// </summary>
    PlayerSnapshot? Local => Players.Find(player => player.IsLocal);

    /// <summary>
    /// Seat 0 means not yet given and is left out; a seat held twice counts once.
    /// </summary>
    int HeldSeats => Players.Select(player => player.SeatNo).Where(seat => seat > 0).Distinct().Count();

    /// <summary>The local player is shown first, the others after without gaps.</summary>
    public PlayerSnapshot? Shown(int index) =>
        index == 0 ? Local : Players.Where(player => player != Local).ElementAtOrDefault(index - 1);

    public SeatRow Row(int index)
    {
        if (Shown(index) is { } player) return BuildRealSeat(player, index);
        if (index == 0) return new("", "", "", "");
        var name = seats == 2 ? "Opponent" : $"Player {index + 1}";
        // A confirmed match outranks the count. Without it, at four seats with 2 occupied, an
        // empty index 1 reads as found and index 2 as searching. Only the last case sets Waiting.
        return MatchedAuthoritative ? new("?", name, "Player matched · syncing profile", "Found")
            : index < Occupied ? new("?", name, "Player found · profile loading", "Joined")
            : new("?", name, "Searching for player", "Searching", Waiting: true);
    }

    SeatRow BuildRealSeat(PlayerSnapshot player, int index)
    {
        // Readiness of the whole table outranks the player's own status, so each badge turns to
        // "Ready" together.
        var badge = player.IsReady || AllPlayersReady ? "Ready"
            : ActiveJoinStates.Contains(player.JoinStatus.Word()) ? "Joined" : "Connected";
        return new(SeatNames.Initial(player.Name, "?"), player.IsLocal ? "You" : player.Name.Or($"Player {index + 1}"),
            $"Seat {Math.Max(1, player.SeatNo)} · {badge.Word()}", badge);
    }

    /// <summary>
    /// Goes to the end of the list, out of seat order until the next Reseat.
    /// </summary>
    PlayerSnapshot Append()
    {
        Players.Add(new());
        return Players[^1];
    }

    /// <summary>Whoever was not named and finds the seat given to another has left the table.</summary>
    void Reseat(List<PlayerSnapshot> named)
    {
        // If B is named on seat 2 where A sat, A goes, unless A is local or was named as well. An
        // unnamed player whose seat nobody else took stays.
        bool HasLeft(PlayerSnapshot player) =>
            !player.IsLocal && !named.Contains(player) && named.Exists(other => other.SeatNo == player.SeatNo);
        Players = [.. Players.Where(player => !HasLeft(player)).OrderBy(player => player.SeatNo)];
    }

    /// <summary>Ids count first: seats change hands between the search and the match.</summary>
    PlayerSnapshot FindOrAppend(MatchmakingPlayerData row, int seat, bool isLocal) =>
        Players.Find(player => player.HasIdOf(row))
        ?? (isLocal ? Local : null)
        ?? Players.Find(player => player.SeatNo == seat && (row.IsAnonymous || !(player.HasId || player.IsLocal)))
        ?? Append();
}
