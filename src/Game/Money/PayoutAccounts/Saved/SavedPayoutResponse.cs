namespace LudoMivel.Game;

/// <summary>A reply that lists, saves or removes accounts, perhaps wrapped in "data".</summary>
public sealed class SavedPayoutResponse
{
    public bool success;
    public SavedPayoutDetail?[]? items, accounts, payout_details;
    public SavedPayoutDetail? item, account, payout_detail, saved_payout_details, details;
    public SavedPayoutResponse? data;

    /// <summary>An empty list says that there are none; a reply without any list says nothing.</summary>
    public bool HasSavedPayoutPayload() =>
        (items ?? accounts ?? payout_details) is not null || Singles().Any() || data?.HasSavedPayoutPayload() == true;

    public IEnumerable<SavedPayoutDetail> All() =>
    [
        .. new[] { items, accounts, payout_details }.SelectMany(list => list ?? []).OfType<SavedPayoutDetail>(),
        .. Singles(), .. data?.All() ?? [],
    ];

    IEnumerable<SavedPayoutDetail> Singles() =>
        new[] { item, account, payout_detail, saved_payout_details, details }.OfType<SavedPayoutDetail>();
}
