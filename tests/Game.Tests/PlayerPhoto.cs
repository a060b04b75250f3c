using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

static class PlayerPhoto
{
    /// <summary>As if the player's own app had sent this picture.</summary>
    public static void Give(this Backend backend, Player player, byte[] picture)
    {
        var photo = backend.Get<Uploads>().Keep(player, Photo.Redraw(picture, longestSide: 256));
        backend.Get<Database>().Run($"UPDATE player SET photo={photo} WHERE id={player.Id}");
    }
}
