namespace LudoMivel.Game;

/// <summary>
/// Every paid flow shows its failures here first. True means that the player has been told of a limit or a break, and
/// the caller says nothing of its own.
/// </summary>
public static class LudoMivelResponsiblePlayErrorHelper
{
    public const string DepositLimitExceeded = "DEPOSIT_LIMIT_EXCEEDED";
    public const string PaidPlayLimitExceeded = "PAID_PLAY_LIMIT_EXCEEDED";
    public const string ResponsiblePlayRestricted = "RESPONSIBLE_PLAY_RESTRICTED";
    public const string CoolOffActive = "COOL_OFF_ACTIVE";
    public const string SelfExcluded = "SELF_EXCLUDED";

    public static readonly string[] Codes =
        [DepositLimitExceeded, PaidPlayLimitExceeded, ResponsiblePlayRestricted, CoolOffActive, SelfExcluded];

    public static bool IsResponsiblePlayCode(string? code) =>
        Codes.Contains(code?.Trim(), StringComparer.OrdinalIgnoreCase);

    public static string ExtractCode(string? json) => JsonScan.Text(json, "code");

    public static string ExtractMessage(string? json, string? fallback) =>
        JsonScan.Text(json, "message", "error").Or(fallback ?? "");

    public static bool TryPresentFromResponse(string? json, string? fallbackMessage) =>
        TryPresent(ExtractCode(json), ExtractMessage(json, fallbackMessage));

    public static bool TryPresent(string? code, string? message) => IsResponsiblePlayCode(code)
        && Present(string.IsNullOrWhiteSpace(message) ? LudoMivelResponsiblePlayLimitPresenter.ShortText : message);

    /// <summary>False without a lobby to show it in: the caller must then speak itself.</summary>
    public static bool Present(string message)
    {
        var home = LudoMivelAAAHomeController.Instance;
        home?.ShowResponsiblePlayLimitModal(message);
        return home != null;
    }
}
