namespace LudoMivel.Operator;

/// <summary>One attempt at an event, free or paid. It has its run from the first start on.</summary>
public sealed record ContestEntry(int Id, int EventId, int PlayerId, string Source, decimal Amount, int? RunId)
{
    public const string Launch = "launch_free_entry", Referral = "referral_free_entry", Paid = "paid";
}
