namespace LudoMivel.Game;

/// <summary>How one join, start or leaderboard request of either contest ended.</summary>
public sealed class LocalCupActionResultDto
{
    public bool success;
    public string? message, action, run_id, scene_name, raw_json;
    public bool has_unused_entry;
    public string? code;

    /// <summary>Absent when the request itself failed.</summary>
    public LocalCupPlayerStateDto? player_state;
}
