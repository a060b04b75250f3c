namespace LudoMivel.Game;

/// <summary>One player at the table, as far as known. What is learned later never blanks what is there.</summary>
sealed class PlayerSnapshot
{
    public string Country = "", Name = "", AvatarId = "", AvatarUrl = "", UserId = "", PlayerId = "", JoinStatus = "";

    /// <summary>The backend's, from 1.</summary>
    public int SeatNo;

    public bool IsLocal, IsReady, HasBackendProfile;

    public bool HasId => UserId != "" || PlayerId != "";

    public bool HasIdOf(MatchmakingPlayerData? row) => row is not null && row.HasId(UserId, PlayerId);

    public void Learn(MatchmakingPlayerData? row, string name)
    {
        Name = name.Or(Name);
        if (row is not null)
        {
            (Country, JoinStatus) = (row.Country.Or(Country), row.join_status.Or(row.status.Or(JoinStatus)));
            (AvatarId, AvatarUrl) = (row.avatar_id.Or(AvatarId), row.AvatarUrl.Or(AvatarUrl));
            (UserId, PlayerId) = (row.user_id.Or(UserId), row.player_id.Or(PlayerId));
        }
        HasBackendProfile |= Name != "" || AvatarId != "" || AvatarUrl != "";
    }
}
