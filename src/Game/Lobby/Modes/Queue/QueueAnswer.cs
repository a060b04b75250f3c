namespace LudoMivel.Game;

/// <summary>The answer to one request of a queue. Each has its own, so a late one is never taken for another.</summary>
sealed class QueueAnswer
{
    readonly double deadline;

    public QueueAnswer(double patience, Action<Action<LudoMivelBackendResult>> send)
    {
        deadline = App.Clock.RealTime + patience;
        send(result =>
        {
            (Result, Reply) = (result, MatchmakingResponse.Read(result.Body));
            Reply?.NormalizeLegacyPayload();
        });
    }

    public LudoMivelBackendResult? Result { get; private set; }

    /// <summary>What the body says, whatever the status.</summary>
    public MatchmakingResponse? Reply { get; private set; }

    public string Body => Result?.Body ?? "";

    public string ServerMessage => JsonScan.Quoted(Body, "message", "error", "code");

    public bool IsConfirmed => Result is { Success: true } && JsonScan.Flag(Body, "success") != false;

    /// <summary>The backend itself said no, so it has done nothing.</summary>
    public bool IsRefused => Result is { StatusCode: >= 400 and < 500 } || Result is { Success: true } && !IsConfirmed;

    /// <summary>Why it is not confirmed, for the records; never the body, which may hold tokens.</summary>
    public string Failure => ServerMessage.Or(Result?.Error ?? "").Or($"http_{Result?.StatusCode ?? 0}");

    public object Arrival => Wait.Until(() => Result is not null || App.Clock.RealTime >= deadline);
}
