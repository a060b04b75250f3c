namespace LudoMivel.Game;

/// <summary>Where players' pictures are.</summary>
public static class LudoMivelAvatarRuntime
{
    /// <summary>The whole address of a picture; a short one lies under the base, or with the backend. Blank stays empty.</summary>
    public static string ResolveAvatarUrl(string? raw, string? baseUrl = null)
    {
        if (raw.IsBlank()) return "";
        var address = raw!.Trim().Replace("\\/", "/");
        if (Uri.TryCreate(address, UriKind.Absolute, out var whole) && !whole.IsFile) return whole.AbsoluteUri;
        return baseUrl.IsBlank()
            ? LudoMivelBackendConfig.Load().BuildUrl(address)
            : $"{baseUrl!.Trim().TrimEnd('/')}/{address.TrimStart('/')}";
    }
}
