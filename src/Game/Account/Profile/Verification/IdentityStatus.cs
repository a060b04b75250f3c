namespace LudoMivel.Game;

/// <summary>How far the identity check has come, and what its row says.</summary>
/// <param name="Words">What backends call it; the first is our own word.</param>
public sealed record IdentityStatus(string Subtitle, string Action, params string[] Words)
{
    public static readonly IdentityStatus
        NotVerified = new("Verify your identity for withdrawals", "VERIFY", "not_verified"),
        Verified = new("Identity verification complete", "VERIFIED",
            "verified", "approved", "complete", "completed", "passed"),
        Pending = new("Verification submitted • Under review", "PENDING",
            "pending", "in_review", "under_review", "reviewing", "submitted", "processing"),
        ActionRequired = new("Additional information is required", "CONTINUE",
            "action_required", "needs_action", "failed"),
        Rejected = new("Verification needs review", "REVIEW", "rejected", "declined");

    /// <summary>The player has nothing to do.</summary>
    public bool IsHandedIn => this == Verified || this == Pending;

    public static IdentityStatus Of(string? status)
    {
        var word = status.Word().Replace('-', '_').Replace(' ', '_');
        return Array.Find([Verified, Pending, ActionRequired, Rejected], it => it.Words.Contains(word)) ?? NotVerified;
    }
}
