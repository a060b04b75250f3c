namespace LudoMivel.Game;

/// <summary>Tells which Local Cup event is on. Not built yet.</summary>
public sealed class LudoMivelLocalCupEventService : Component
{
    [MayBeEmpty]
    public LudoMivelBackendClient? backendClient;
    public string activeEventEndpoint = "";

    public void SetActiveEventEndpoint(string? path) => activeEventEndpoint = path.Or(activeEventEndpoint);

    /// <summary>Answers once; with a record that has no id when there is no event.</summary>
    public void FetchActiveEvent(Action<LocalCupEventDto> completed) =>
        completed(new() { event_id = "", title = "No Active Local Cup", status = "unavailable" });
}
