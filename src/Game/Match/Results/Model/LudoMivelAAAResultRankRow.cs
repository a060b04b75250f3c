namespace LudoMivel.Game;

/// <summary>One line of the standings.</summary>
public readonly record struct LudoMivelAAAResultRankRow(
    string Rank = "", string CountryCode = "", string PlayerName = "", string Subtitle = "", string Score = "",
    string AvatarUrl = "", string AvatarId = "", string Initials = "", Sprite? Avatar = null);
