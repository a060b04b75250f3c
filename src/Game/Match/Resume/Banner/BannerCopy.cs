namespace LudoMivel.Game;

/// <summary>What the reconnect banner says for a caller's plain message.</summary>
public sealed record BannerCopy(string Title, string Body, string Status, bool IsGoodNews = false)
{
    const string Reconnecting = "Reconnecting", KeepOpen = "Please keep the app open";
    const string Verified = "Progress is being verified", Protected = "Your session is being protected";

    public static readonly BannerCopy Default = new(Reconnecting, "Restoring your game securely...", KeepOpen);

    static readonly BannerCopy Reconnected = new("Reconnected", "Your game is ready.", "Progress restored", true);

    static readonly BannerCopy Interrupted =
        new("Connection interrupted", "Returning safely to the lobby...", Protected);

    /// <summary>The first row with a phrase of the message decides. An empty body stands for the message.</summary>
    static readonly (string[] Phrases, BannerCopy Copy)[] Rows =
    [
        (["network disconnected", "reconnect quickly"],
            new("Network disconnected", "Reconnect quickly to stay in the match.", "Your progress is protected")),
        (["still disconnected"],
            new("Still disconnected", "3 missed turns end your match. Its result is shown once you are back online.",
                KeepOpen)),
        (["connection restored", "rejoining your live match"],
            new("Connection restored", "Rejoining your match...", "Restoring your last confirmed progress", true)),
        (["match restored", "reconnected successfully"], Reconnected),
        (["opponent left"], new("Opponent left", "Resolving the match securely...", "Please wait")),
        (["match ended"], new("Match complete", "Loading your result...", "Finalizing")),
        (["waiting for opponent"], new("Waiting for opponent", "Keeping your match ready...", KeepOpen)),
        (["contest could not start safely"],
            new("Checking your run", "Rechecking your paid run from the lobby...", "Your entry is being verified")),
        (["returning to lobby", "saving match", "could not reconnect", "connection failed"], Interrupted),
        (["restoring", "saved match state"],
            new("Restoring game", "Restoring your last confirmed game state...", KeepOpen)),
        (["checking match", "validating match"], new(Reconnecting, "Checking your match status...", Verified)),
        (["internet connection lost"],
            new(Reconnecting, "Gameplay paused. Restoring your last confirmed move...", Verified)),
        (["network is unstable", "network unstable", "connection lost", "reconnecting", "still offline"], Default),
        (["match is preparing", "connecting to match", "match starting"], new("Connecting", "", "Preparing your game")),
    ];

    public static BannerCopy ResolveCopy(string? message)
    {
        var text = message.Or("Reconnecting...");
        var words = text.Word();
        if (words == "reconnected") return Reconnected;
        var copy = Array.Find(Rows, row => row.Phrases.Any(words.Contains)).Copy ?? Default with { Body = "" };
        if (copy == Interrupted && words.Contains("saving"))
            return copy with { Body = "Protecting your game state before returning to the lobby..." };
        return copy.Body == "" ? copy with { Body = text } : copy;
    }
}
