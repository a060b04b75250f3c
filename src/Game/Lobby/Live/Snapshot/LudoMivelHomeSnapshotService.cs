namespace LudoMivel.Game;

/// <summary>Answers with the home snapshot: from the stored session, unless it was given an endpoint to ask.</summary>
public sealed class LudoMivelHomeSnapshotService : Component
{
    const string Tag = "[LudoMivelHomeSnapshotService]";

    LudoMivelBackendClient? backendClient;

    public string homeSnapshotEndpoint = "";

    public void SetClient(LudoMivelBackendClient? client) => backendClient = client;

    public void Fetch(Action<HomeSnapshotDto>? completed)
    {
        if (completed is null) return;
        backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.Instance;
        if (homeSnapshotEndpoint.IsBlank() || backendClient?.config is null) completed(BuildEmptySnapshot());
        else backendClient.Get(homeSnapshotEndpoint, result => completed(Read(result) ?? BuildEmptySnapshot()));
    }

    /// <summary>It knows no balances, and so names none: the binder then leaves the live ones standing.</summary>
    public static HomeSnapshotDto BuildEmptySnapshot() =>
        new() { player_name = LudoMivelSession.PlayerName, country_code = LudoMivelSession.CountryCode };

    protected override void OnWake() => homeSnapshotEndpoint = "";

    static HomeSnapshotDto? Read(LudoMivelBackendResult result)
    {
        if (!result.HasBody) Log.Warning($"{Tag} Backend fetch failed. {result.Error}");
        return result.Read<HomeSnapshotDto>($"{Tag} JSON parse failed. ");
    }
}
