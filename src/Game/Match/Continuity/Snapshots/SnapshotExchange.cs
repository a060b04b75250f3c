namespace LudoMivel.Game;

/// <summary>One question to the backend about a match's copy, asked again once when the line failed.</summary>
sealed class SnapshotExchange(string path, string json)
{
    const float Patience = 12, RetryPause = 0.15f;

    LudoMivelBackendResult result = LudoMivelBackendResult.Fail("");

    /// <summary>None when nothing readable came back.</summary>
    public ClassicEliteReconnectBackendResponse? Reply { get; private set; }

    public string FailureCode =>
        !(Reply?.code).IsBlank() ? Reply!.code
        : result.Error != "" ? "RECOVERY_TRANSPORT_ERROR" : "RECOVERY_INVALID_RESPONSE";

    public IEnumerator Run()
    {
        yield return Try();
        if (!LudoMivelBackendClient.IsRetryableFreshRequestFailure(result)) yield break;
        Log.Warning($"[ClassicEliteReconnect] The line failed; asking once more. {this}");
        yield return Wait.RealSeconds(RetryPause);
        yield return Try();
    }

    public override string ToString() =>
        $"path={path} http={result.StatusCode} code={Reply?.code} error={result.Error}";

    IEnumerator Try()
    {
        var call = DirectPost.Send(path, HttpBody.Json(json), Patience, AuthService.GetAuthToken(),
            ("Accept", "application/json"), DirectPost.UserHeader);
        yield return call;
        result = LudoMivelBackendResult.Of(call);
        Reply = Json.Read<ClassicEliteReconnectBackendResponse>(call.Text);
    }
}
