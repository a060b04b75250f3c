namespace LudoMivel.Game;

/// <summary>One place on the searching screen: a player's face and name, or the wait for one.</summary>
public sealed record SearchSeat(Node Node, Picture Face, Label Name, Node Spinner)
{
    public void Show(MatchmakingPlayerData? player, bool isSearching)
    {
        var face = player is null ? null : Art.Sprite($"Avatars/{player.avatar_id}");
        Face.Sprite = face ?? Art.Sprite("Avatars/default");
        Face.Color = new Color(1, 1, 1, player is null ? 0.3f : 1);
        Name.Text = player is null ? "" : player.is_local ? "You" : player.display_name;
        Spinner.Active = player is null && isSearching;
    }
}
