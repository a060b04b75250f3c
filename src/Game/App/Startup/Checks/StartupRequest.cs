namespace LudoMivel.Game;

/// <summary>A GET of the start, past the backend client. It is given up when its routine ends early.</summary>
sealed class StartupRequest : IDisposable
{
    /// <param name="path">Below the backend's root.</param>
    public StartupRequest(string path, int timeout, string? token = null)
    {
        var backend = LudoMivelBackendConfig.Load();
        var request = HttpRequest.Get(backend.BuildUrl(path), timeout);
        if (token is not null && backend.Trusts(request.Url)) request.Headers["Authorization"] = $"Bearer {token}";
        Call = App.Http.Send(request);
    }

    public HttpCall Call { get; }

    public void Dispose() => Call.Abort();
}
