namespace LudoMivel.Operator;

/// <summary>What a player has used of an event, and how the next entry would be paid.</summary>
/// <param name="Held">The entry that can be played now, or played on.</param>
/// <param name="Credit">Referrals that have not paid for an entry yet, in any event.</param>
public sealed record Attempts(Contest Terms, List<ContestEntry> Entries, ContestEntry? Held, int Credit)
{
    /// <summary>An entry that still waits to be played is not used yet.</summary>
    public int Used => Entries.Count - (Held is null ? 0 : 1);

    public int Left => Terms.MostAttempts - Used;
    public bool AreAllBought => Entries.Count >= Terms.MostAttempts;
    public int LaunchLeft => Terms.FreeAttempts - From(ContestEntry.Launch);
    public int ReferralLeft => Math.Min(Credit, Terms.ReferralAttempts - From(ContestEntry.Referral));
    public int FreeLeft => Math.Min(LaunchLeft + ReferralLeft, Terms.MostAttempts - Entries.Count);

    public string NextSource =>
        FreeLeft < 1 ? ContestEntry.Paid : LaunchLeft > 0 ? ContestEntry.Launch : ContestEntry.Referral;

    public int From(string source) => Entries.Count(entry => entry.Source == source);
}
