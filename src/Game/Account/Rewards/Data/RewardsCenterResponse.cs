/*
 * Gives the nested form of the rewards reply a typed shape, which RewardsReply reads beside its
 * search by key. Objects, lists, list entries and texts may all be null.
 */
namespace LudoMivel.Game;

/// <summary>The lists and named objects of the rewards centre's reply.</summary>
sealed record RewardsCenterResponse(
    RewardsCenterResponse.Daily? daily, RewardsCenterResponse.Day?[]? days, RewardsCenterResponse.Milestone? milestone,
    RewardsCenterResponse.Offers? offers, RewardsCenterResponse.Mission?[]? missions,
    RewardsCenterResponse.History?[]? history)
{
    public sealed record Daily(Day?[]? days);

    /// <summary>
    /// A position counts from 1; at 0 or below, RewardsReply uses the entry's place in the list.
    /// </summary>
    public sealed record Day(int position, string? reward_label, string? state);

    public sealed record Milestone(string? title, string? reward_label);

    public sealed record Offers(int count);

    public sealed record Mission(
        string? key, string? title, string? subtitle, int progress, int target, bool completed, string? action_label);

    public sealed record History(string? title, string? subtitle, string? value, string? created_at);
}
