/*
 * Words sign-in failures for the player and shortens email addresses for display. It keeps no
 * state: each method builds its result from its arguments and fixed sentences.
 */
namespace LudoMivel.Game;

/// <summary>How the login screen words errors and addresses.</summary>
public static class LoginWords
{
    public const string Failed = "Sign-in failed. Please try again.";
    public const string Expired = "Session expired. Please login again.";

    /// <summary>
    /// A message that came with the code wins over the sentence here, which only fills in for a
    /// blank one. The rejected login token is the exception: its sentence replaces the message.
    /// </summary>
    public static string BuildUserFacingAuthError(string code, string message) => code.Word() switch
    {
        "firebase_project_mismatch" or "project_mismatch" =>
            message.Or($"The app and the sign-in site must use the project {HostedAuthInit.ExpectedProjectId}."),
        "firebase_not_ready" =>
            message.Or("Sign-in is starting. If the browser did not open, try Google Sign-In again."),
        "android_package_mismatch" =>
            message.Or($"Google sign-in needs the application id {SignInStartPage.ExpectedApplicationId}."),
        "invalid_custom_token" or "auth/invalid-custom-token" =>
            "The login token was rejected. The app and the backend must have the same service configuration.",
        "" => message.Or(Failed),
        _ => message.Or($"Sign-in failed ({code.Trim()})."),
    };

    /// <summary>Some of the transport's errors begin with these words themselves.</summary>
    public static string NetworkError(HttpCall call) => "Network error: " + call.Error.Replace("Network error: ", "");

    public static string MaskEmail(string? email)
    {
        var whole = email.Or("Unknown");
        var at = whole.IndexOf('@');
        // Without a name before the @ or a domain after it there is nothing to mask, so "Unknown"
        // passes unchanged.
        if (at <= 0 || at == whole.Length - 1) return whole;
        return at <= 2 ? $"{whole[0]}***{whole[at..]}" : $"{whole[..2]}***{whole[(at - 1)..]}";
    }
}
