namespace LudoMivel.Game;

/// <summary>What came of telling the backend of a quit.</summary>
sealed record QuitAnswer(QuitAnswer.Kinds Kind, string Message = "", int Score = 0)
{
    public enum Kinds
    {
        Accepted,

        /// <summary>The run is over at the backend, so asking again changes nothing.</summary>
        RunOver,

        Failed,

        /// <summary>It was not even tried.</summary>
        Unsent,
    }

    static readonly string[] RunOverCodes =
    [
        "run_submitted", "run_ended", "run_forfeited", "run_expired", "run_not_active", "run_not_found", "invalid_run",
    ];

    /// <summary>Of a run that is over, the message is what the backend says of it.</summary>
    /// <param name="reply">The backend's refusal or its code, if it gave one.</param>
    public static QuitAnswer Refused(string message, string reply = "") => RunOverCodes.Any(reply.Word().Contains)
        ? new(Kinds.RunOver, JsonScan.Text(reply, "message"))
        : new(Kinds.Failed, message);
}
