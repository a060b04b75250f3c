namespace LudoMivel.Game;

/// <summary>Whether the backend took a change to the profile, and its own words, if it had any.</summary>
public sealed record ProfileReply(bool IsGood, string Message)
{
    public static ProfileReply Of(bool arrived, string? body) =>
        new(arrived && JsonScan.Flag(body, "success") != false, JsonScan.Quoted(body, "message", "error"));

    public static ProfileReply Of(LudoMivelBackendResult result) => Of(result.Success, result.Body);
}
