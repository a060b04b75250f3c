namespace LudoMivel.Game;

/// <summary>
/// Tells the backend who brought a player in. Both ways of learning it end here, and share one marker.
/// </summary>
sealed class AffiliateRequest(string path, object payload)
{
    public const string AppliedKey = "LM_AFF_ATTRIBUTION_APPLIED_V1";
    public const float RetrySeconds = 15;

    public static readonly Wait Idle = Wait.RealSeconds(2);

    public HttpCall Call { get; } =
        DirectPost.Send(path, HttpBody.Json(Json.Write(payload)), timeout: 20, AuthService.GetAuthToken());

    public static bool IsApplied => App.Settings.GetInt(AppliedKey) == 1;

    /// <summary>Nobody has signed in here yet.</summary>
    public static bool IsNewInstall => !HasToken && DeviceBinding.UserId == "";

    public static bool HasToken => AuthService.GetAuthToken() != "";

    public bool IsAccepted => Call.Success && Answer.success;

    /// <summary>Anything else that is not accepted is tried again.</summary>
    public bool IsDeclined => Call.Status is 400 or 409;

    /// <summary>What is stored as the last result.</summary>
    public string Result => !IsAccepted ? $"http={Call.Status};code={Answer.code};message={Answer.message}"
        : Answer.already_attributed ? "already_attributed" : "attributed";

    Reply Answer => Json.Read<Reply>(Call.Text) ?? new(false, false, "", "");

    sealed record Reply(bool success, bool already_attributed, string? message, string? code);
}
