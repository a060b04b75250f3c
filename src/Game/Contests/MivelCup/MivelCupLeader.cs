namespace LudoMivel.Game;

/// <summary>One row of the MivelCup's leaderboard.</summary>
public sealed class MivelCupLeader
{
    public int rank;
    public string? name, score, country_code, country_name, avatar_url, profile_photo_url;
    public bool is_me;
}
