namespace LudoMivel.Game;

// The players' faces, for screens.
public sealed partial class LudoMatchState
{
    readonly SeatAvatars avatars = new();

    /// <summary>For a seat without a picture of its own.</summary>
    public Sprite? DefaultAvatar { get; set; }

    public Sprite? GetSeatAvatarSprite(int seat)
    {
        if (!IsSeat(seat)) return DefaultAvatar;
        var ownSeat = IsGlobalCombatRuleSetActive ? BOTTOM_SEAT : GameplaySessionData.LocalSeatNo;
        // After a restart the board may come before home has fetched the player's picture.
        if (seat == ownSeat && PlayerDataManager.Instance.OrNull() is { } self
            && (self.PlayerAvatar ?? avatars.Shipped(self.AvatarValue)) is { } own) return own;
        var player = PlayerOn(seat) ?? PlayerNamed(GetSeatDisplayName(seat));
        return (player is null ? null : avatars.Of(player)) ?? DefaultAvatar;
    }

    MatchmakingPlayerData? PlayerNamed(string name)
    {
        foreach (var player in Facts.Players)
            if (!name.IsBlank() && player.display_name?.Trim() == name.Trim()) return player;
        return null;
    }
}
