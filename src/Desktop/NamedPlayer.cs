using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>A player of the local operator, who needs a name and nothing else.</summary>
static class NamedPlayer
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>It becomes the name of a folder too.</summary>
    public static bool IsName(string name) => name.Length is > 0 and <= 32 && name.All(char.IsLetterOrDigit);

    public static string FolderOf(string name) =>
        Path.Combine(OperatorOptions.UserFolder, "players", name.ToLowerInvariant());

    /// <summary>Leaves the session where a sign-in screen would.</summary>
    public static void SignIn(string name, Uri backend, IHttpTransport transport)
    {
        var request = HttpRequest.Post($"{backend}operator/sign-in",
            HttpBody.Form(new KeyValuePair<string, string>("name", name)));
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
