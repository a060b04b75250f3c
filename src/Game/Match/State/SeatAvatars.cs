using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The players' pictures: downloaded ones where there are any, else those shipped with the app.</summary>
sealed class SeatAvatars
{
    const float Patience = 8;
    const int LargestFile = 4 << 20, LargestSide = 4096;

    static readonly string[] Folders = ["", "Avatars/", "UI/Avatars/", "Sprites/Avatars/"];

    readonly Dictionary<string, Sprite?> shipped = new(StringComparer.Ordinal);

    // An address is asked once; until its picture is there, and when it never comes, it has none.
    readonly Dictionary<string, Sprite?> downloaded = new(StringComparer.Ordinal);

    public Sprite? Of(MatchmakingPlayerData player) => Downloaded(player.avatar_url) ?? Shipped(player.avatar_id);

    Sprite? Downloaded(string? raw)
    {
        if (raw.IsBlank()) return null;
        if (!downloaded.TryGetValue(raw!, out var picture)) Download(raw!);
        return picture;
    }

    void Download(string raw)
    {
        downloaded[raw] = null;
        var address = LudoMivelAvatarRuntime.ResolveAvatarUrl(raw);
        if (address.StartsWith("http", StringComparison.Ordinal))
            App.Http.Send(HttpRequest.Get(address, Patience), call => downloaded[raw] = Read(call));
    }

    /// <summary>The picture comes from a stranger, so its size is known before it is unpacked.</summary>
    static Sprite? Read(HttpCall call)
    {
        if (call.Success && call.Content.Length <= LargestFile
            && SKBitmap.DecodeBounds(call.Content) is { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide }
            && Texture.Decode(call.Content, "Avatar") is { } texture) return new Sprite(texture);
        Log.Warning($"LudoMatchState: Failed to load an avatar | {(call.Success ? "no fitting picture" : call.Error)}");
        return null;
    }

    Sprite? Shipped(string? id)
    {
        if (id.IsBlank()) return null;
        return shipped.TryGetValue(id!, out var picture) ? picture : shipped[id!] = Load(id!.Trim());
    }

    static Sprite? Load(string id)
    {
        var folder = Array.Find(Folders, folder => App.Resources.Artwork(folder + id) is not null);
        return folder is null ? null : Art.Sprite(folder + id);
    }
}
