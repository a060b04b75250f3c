using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>A player of the local operator, who needs a name and nothing else.</summary>
static class NamedPlayer
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    public const string Rule = "A --player name has 1 to 32 letters and digits, and no spaces.";

    /// <summary>It becomes the name of a folder too.</summary>
    public static bool IsName(string name) => name.Length is > 0 and <= 32 && name.All(char.IsLetterOrDigit);

    public static string FolderOf(string name) =>
        Path.Combine(OperatorOptions.UserFolder, "players", StartName(name));

    /// <summary>Of one player, however it is written and whatever they are called in the app.</summary>
    static string StartName(string name) => name.ToLowerInvariant();

    /// <summary>Leaves the session where a sign-in screen would.</summary>
    /// <param name="isOwnFolder">In a folder that was chosen, anybody may be signed in.</param>
    public static void SignIn(string name, bool isOwnFolder, Uri backend, IHttpTransport transport)
    {
        var request = HttpRequest.Post($"{backend}operator/sign-in", HttpBody.Form(
            new("name", name), new("start_name", StartName(name)), new("is_own_folder", $"{isOwnFolder}")));
        if (LudoMivelSession.HasAuthToken) request.Headers["Authorization"] = $"Bearer {LudoMivelSession.AuthToken}";
        using var patience = new CancellationTokenSource(Patience);
        var sent = Task.Run(() => transport.Send(request, patience.Token));
        Task.WaitAny(sent);
        var reply = sent.IsCompletedSuccessfully ? Json.Read<SignedIn>(sent.Result.Content) : null;
        if (reply is not { success: true })
        {
            var reason = reply is { message.Length: > 0 } ? reply.message : $"No local operator answers at {backend}.";
            throw new CannotStart($"{name} cannot be signed in. {reason}");
        }

        AuthService.SaveAuthCredentials(reply.auth_token, reply.user_id, "", needsProfileSetup: false, "");
        LudoMivelSession.PlayerName = reply.display_name;
        LudoMivelSession.CountryCode = reply.country_code;
        LudoMivelSession.SyncFromCanonicalLogin();
    }

    sealed record SignedIn(
        bool success, string message, string auth_token, string user_id, string display_name, string country_code);
}
