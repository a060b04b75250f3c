namespace LudoMivel.Game;

/// <summary>The name under which a backend user joins rooms.</summary>
public static class RoomUser
{
    /// <summary>Empty without a user.</summary>
    public static string Of(string? stableUserId) => stableUserId.IsBlank() ? "" : "lm_user_" + stableUserId!.Trim();
}
