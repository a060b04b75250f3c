namespace LudoMivel.Game;

/// <summary>A request about a run. It needs no scene, so none can take it along when it ends.</summary>
static class RunPost
{
    public static string Country =>
        LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode).Trim().ToUpperInvariant();

    public static HttpCall Send(string path, HttpBody body, float patience)
    {
        var config = LudoMivelBackendConfig.Load();
        return DirectPost.Send(path.Trim().Replace('\\', '/'), body, patience, AuthService.GetAuthToken(),
            ("Accept", "application/json"), DirectPost.UserHeader, ("X-Country-Code", Country),
            ("X-App-Channel", config.appChannel), ("X-App-Version", config.appVersion));
    }
}
