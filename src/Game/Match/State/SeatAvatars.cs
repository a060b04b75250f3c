namespace LudoMivel.Game;

/// <summary>The players' pictures: downloaded ones where there are any, else those shipped with the app.</summary>
sealed class SeatAvatars
{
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
        AvatarDownload.Start(raw, call => downloaded[raw] = Read(call));
    }

    static Sprite? Read(HttpCall call)
    {
        if (AvatarDownload.Read(call) is { } portrait) return new Sprite(portrait) { Name = "Avatar" };
        Log.Warning($"LudoMatchState: Failed to load an avatar | {(call.Success ? "no fitting picture" : call.Error)}");
        return null;
    }

    public Sprite? Shipped(string? id)
    {
        if (id.IsBlank()) return null;
        return shipped.TryGetValue(id!, out var picture) ? picture : shipped[id!] = LudoMivelAvatarRuntime.Shipped(id);
    }
}
