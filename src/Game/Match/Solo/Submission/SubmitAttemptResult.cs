namespace LudoMivel.Game;

/// <summary>What came of one post of a score. The reply's own verdict decides, never a word somewhere in it.</summary>
public sealed record SubmitAttemptResult(int HttpCode, string Body)
{
    static readonly string[]
        Accepting = ["success", "submitted", "ok"],
        AlreadyCounted = ["already_submitted", "run_already_submitted", "run_submitted", "entry_submitted"],
        Hopeless = ["run_forfeited", "run_expired", "run_not_found", "invalid_run_token", "score_rejected"];

    readonly Verdict? verdict = Json.Read<Verdict>(Body);

    public string Code => verdict?.code.Trim() ?? "";
    public string Message => verdict?.message.Trim() ?? "";
    public bool IsUnauthorized => HttpCode == 401;
    public bool Accepted => IsAnswered && BodyLooksSuccessful
        || (IsAnswered || HttpCode == 409) && BodyLooksAlreadySubmitted;

    /// <summary>The backend has not got the last move yet.</summary>
    public bool IsSnapshotPending => HttpCode == 409
        && (Says("RUN_SNAPSHOT_REQUIRED") || Says("authoritative run snapshot") || Says("authoritative snapshot"));

    public bool ShouldTryFormSubmitFallback => !Accepted && !IsUnauthorized && !IsSnapshotPending;

    /// <summary>Asking again would change nothing.</summary>
    public bool IsFinal => Accepted || Hopeless.Contains(Code.Word());

    /// <summary>The backend has read the score and turned it down, whatever the reason.</summary>
    public bool IsRefused => !Accepted && !IsUnauthorized && !IsSnapshotPending && verdict is not null
        && HttpCode is >= 200 and < 500 and not (408 or 429);

    bool IsAnswered => HttpCode is >= 200 and < 300;

    bool BodyLooksSuccessful => verdict is null
        ? JsonScan.Flag(Body, "success", "ok") is true
        : verdict.success ?? verdict.ok ?? Accepting.Contains(verdict.status.Or(verdict.result).Word());

    bool BodyLooksAlreadySubmitted => AlreadyCounted.Contains(Code.Word())
        || Code == "" && Message.Word().TrimEnd('.') is "already submitted" or "run already submitted";

    public override string ToString() => $"http={HttpCode} code={Code} accepted={Accepted}";

    bool Says(string words) => Body.Contains(words, StringComparison.OrdinalIgnoreCase);

    sealed record Verdict(bool? success, bool? ok, string status, string result, string code, string message);
}
