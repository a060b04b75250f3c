namespace LudoMivel.Game;

/// <summary>
/// Requests that outlive their scene, or whose sender awaits them: they need no backend client, and carry only the
/// headers that are named. Credentials go to the backend alone.
/// </summary>
public static class DirectPost
{
    /// <param name="path">Below the backend's root, or a whole address on the backend.</param>
    /// <param name="token">Authorises the request; blank for none.</param>
    /// <param name="headers">Blank values are left out.</param>
    public static HttpCall Send(string path, HttpBody? body, float timeout, string? token,
        params ReadOnlySpan<(string Name, string Value)> headers) =>
        Send(HttpRequest.Post(AddressOf(path), body, timeout), token, headers);

    /// <summary>Reads something as the signed-in player.</summary>
    public static HttpCall Get(string path, float timeout) =>
        Send(HttpRequest.Get(AddressOf(path), timeout), AuthService.GetAuthToken(), [("Accept", "application/json")]);

    public static HttpCall Get(string path, float timeout, string token,
        params ReadOnlySpan<(string Name, string Value)> headers) =>
        Send(HttpRequest.Get(AddressOf(path), timeout), token, headers);

    /// <summary>Asks about a match as the signed-in player.</summary>
    public static HttpCall AskAbout(string matchId, string path, float timeout) =>
        Send(path, HttpBody.Form(new KeyValuePair<string, string>("match_id", matchId)), timeout,
            AuthService.GetAuthToken());

    /// <summary>The signed-in player's number as a header; blank without one.</summary>
    public static (string, string) UserHeader =>
        ("X-User-Id", LudoMivelSession.UserId is > 0 and var user ? $"{user}" : "");

    static string AddressOf(string path) =>
        LudoMivelBackendConfig.Load() is var config && config.Trusts(path) ? path : config.BuildUrl(path);

    public static HttpCall Send(HttpRequest request, string? token, ReadOnlySpan<(string Name, string Value)> headers)
    {
        if (!LudoMivelBackendConfig.Load().Trusts(request.Url)) return App.Http.Send(request);
        if (!token.IsBlank()) request.Headers["Authorization"] = $"Bearer {token!.Trim()}";
        foreach (var (name, value) in headers)
            if (!value.IsBlank()) request.Headers[name] = value;
        return App.Http.Send(request);
    }
}
