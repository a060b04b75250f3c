namespace LudoMivel.Game;

/// <summary>What came of handing in a Local Cup run.</summary>
public sealed class LocalCupRunSubmitResultDto
{
    static readonly string[]
        Accepted = ["success", "ok", "submitted", "completed", "settled", "accepted", "recorded"],
        Refused = ["error", "failed", "fail", "denied", "rejected"];

    public bool success;
    public string message = "", status = "", action = "submit_run", final_score_label = "", rank_label = "";
    public string raw_json = "";

    public static LocalCupRunSubmitResultDto Fail(string message, string raw = "") =>
        new() { message = message, raw_json = raw };

    /// <summary>An answer for which the backend was not asked.</summary>
    public static LocalCupRunSubmitResultDto Local(string message, string action) =>
        new() { success = true, message = message, action = action, final_score_label = "-", rank_label = "-" };

    /// <summary>A refusal in any of its forms outweighs a success.</summary>
    public static LocalCupRunSubmitResultDto ParseResult(string reply)
    {
        var status = JsonScan.Text(reply, "status", "state", "result")?.Trim() ?? "";
        bool?[] flags = [JsonScan.Flag(reply, "success"), JsonScan.Flag(reply, "ok")];
        var success = (flags.Contains(true) || Accepted.Contains(status.Word()))
            && !flags.Contains(false) && !Refused.Contains(status.Word());
        return new()
        {
            success = success,
            message = JsonScan.Text(reply, "message", "error") ?? (success ? "Run submitted." : "Submit failed."),
            status = status,
            action = JsonScan.Text(reply, "action") ?? "submit_run",
            raw_json = reply,
        };
    }
}
