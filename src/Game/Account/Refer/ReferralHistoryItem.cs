/*
 * Turns the history array of a centre reply into the list that the binder publishes, reading the
 * JSON into nullable records first and filling the gaps while mapping them.
 */
namespace LudoMivel.Game;

/// <summary>A friend who has applied the player's code.</summary>
public sealed record ReferralHistoryItem(string ReferredName, string JoinedAt, string Status, int InviterRewardCoins)
{
    public string QualifiedAt { get; init; } = "";

    public int FriendRewardCoins { get; init; }

    /// <summary>
    /// A missing history gives an empty array and null rows are skipped. A row without a name
    /// becomes "Player", and a negative inviter reward becomes 0.
    /// </summary>
    public static ReferralHistoryItem[] In(string reply) =>
    [
        .. from row in Json.Read<Reply>(reply)?.history ?? []
           where row is not null
           select new ReferralHistoryItem(row.referred_name.Or("Player"), row.joined_at ?? "",
               row.status.Or("pending").Word(), Math.Max(0, row.inviter_reward_coins))
           {
               QualifiedAt = row.qualified_at ?? "",
               FriendRewardCoins = row.new_user_reward_coins,
           },
    ];

    sealed record Reply(Row?[]? history);

    sealed record Row(string? referred_name, string? joined_at, string? status, int inviter_reward_coins,
        string? qualified_at, int new_user_reward_coins);
}
