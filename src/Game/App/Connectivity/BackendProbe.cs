namespace LudoMivel.Game;

/// <summary>Asks the backend's host now and then whether it is there. Any HTTP status says that it is.</summary>
sealed class BackendProbe(Action answered)
{
    const float ProbeIntervalSeconds = 8, ProbeTimeoutSeconds = 4;

    double nextProbeAt;
    bool isInFlight;

    /// <summary>None until a probe has answered.</summary>
    public bool? Reached { get; private set; }

    static string BackendRoot =>
        Uri.TryCreate(LudoMivelBackendConfig.Load().baseUrl, UriKind.Absolute, out var backend)
            ? new Uri(backend, "/").AbsoluteUri
            : "";

    /// <summary>The last answer no longer holds, and the next probe is due.</summary>
    public void Forget() => (Reached, nextProbeAt) = (null, 0);

    /// <summary>Without an address it asks the root of the backend.</summary>
    public void SendIfDue(string address)
    {
        if (isInFlight || App.Clock.RealTime < nextProbeAt) return;
        nextProbeAt = App.Clock.RealTime + ProbeIntervalSeconds;
        if (App.Device.Network.Reach == Reachability.None) return;
        isInFlight = true;
        App.Http.Send(HttpRequest.Get(address.Or(BackendRoot), ProbeTimeoutSeconds), Hear);
    }

    void Hear(HttpCall call)
    {
        (Reached, isInFlight) = (call.Outcome != HttpOutcome.NoAnswer && call.Status > 0, false);
        answered();
    }
}
