using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The one way to fetch a player's picture. Address and file may come from a stranger.</summary>
public static class AvatarDownload
{
    /// <summary>The edge of other players' portraits, in pixels.</summary>
    public const int PortraitSize = 256;

    const float Patience = 8;
    const int LargestFile = 4 << 20, LargestSide = 4096;

    /// <summary>Asks without a word about the player. Null, and nothing sent, unless the address is http(s).</summary>
    public static HttpCall? Start(string? rawUrl, Action<HttpCall>? completed = null, float patience = Patience)
    {
        if (WebAddress.Parse(LudoMivelAvatarRuntime.ResolveAvatarUrl(rawUrl)) is not { } address) return null;
        var request = new HttpRequest("GET", address.AbsoluteUri) { Timeout = patience, LargestReply = LargestFile };
        return App.Http.Send(request, completed);
    }

    /// <summary>With the time under this key, so that nothing on the way answers with an older photo.</summary>
    public static string Uncached(string address, string key) => $"{address}{(address.Contains('?') ? '&' : '?')}{key}="
        + new DateTimeOffset(App.Clock.UtcNow, TimeSpan.Zero).ToUnixTimeMilliseconds();

    /// <summary>What came, as a square that the caller owns; null when it is no picture or too large a one.</summary>
    public static Texture? Read(HttpCall call, int size = PortraitSize)
    {
        if (ReadWhole(call) is not { } whole) return null;
        var square = LudoMivelAvatarRuntime.CreateSquareCopy(whole, size);
        whole.Destroy();
        return square;
    }

    /// <summary>The same in its own proportions.</summary>
    public static Texture? ReadWhole(HttpCall call) =>
        call.Success && IsBearable(call.Content) ? Texture.Decode(call.Content) : null;

    // A small file can unpack to any size, so its head is read first.
    static bool IsBearable(byte[] file) => file.Length is > 0 and <= LargestFile
        && SKBitmap.DecodeBounds(file) is { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide };
}
