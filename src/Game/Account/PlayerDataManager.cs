using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Who the player is, for every screen that shows it.</summary>
public sealed class PlayerDataManager : Component
{
    /// <summary>None until a scene carries one.</summary>
    public static PlayerDataManager? Instance => null;

    public event Action<Sprite?>? AvatarChanged;

    public string PlayerName { get; private set; } = "";
    public Sprite? PlayerAvatar { get; private set; }

    public void SetAvatar(Sprite? avatar)
    {
        PlayerAvatar = avatar;
        AvatarChanged?.Invoke(avatar);
    }
}
