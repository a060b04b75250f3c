namespace LudoMivel.Game;

/// <summary>How far a match is on its way to the first roll.</summary>
public sealed class MatchmakingPreparationData
{
    public string state = "";
    public int ready_players, required_players;
    public bool all_players_ready;
    public string runtime_phase = "";
    public bool countdown_started;
    public int countdown_time_left_seconds;
    public string ready_deadline_at = "";

    /// <summary>-1 when not sent.</summary>
    public int seconds_left = -1;
}
