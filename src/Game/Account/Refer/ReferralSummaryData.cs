/*
 * Reads the referral summary out of a backend reply into a record that the binder replaces as a
 * whole. In finds the named object, turns away replies that did not succeed and gathers each
 * figure from its possible keys; After then keeps the share message if the new one has none. The
 * property defaults make a new instance the empty state that the binder uses before loading and
 * without a client.
 */
namespace LudoMivel.Game;

/// <summary>A player's code, figures and campaign. The backend may spell each key in snake or camel case.</summary>
public sealed record ReferralSummaryData
{
    /// <summary>
    /// The smallest milestone target, and also the default, so an empty summary has a target of 5
    /// with 5 remaining.
    /// </summary>
    const int LeastStep = 5;

    public bool ReferralEnabled { get; init; }
    public bool CanApplyReferralCode { get; init; }
    public string ReferralCode { get; init; } = "";
    public string ShareMessage { get; init; } = "";
    public string QualificationLabel { get; init; } = "";
    public string AppliedReferralCode { get; init; } = "";
    public string ReferrerName { get; init; } = "";
    public int ReferralInvited { get; init; }
    public int ReferralJoined { get; init; }
    public int ReferralPending { get; init; }
    public int ReferralQualified { get; init; }
    public int ReferralBlocked { get; init; }
    public int ReferralEarnedCoins { get; init; }
    public int InviterRewardCoins { get; init; }
    public int NewUserRewardCoins { get; init; }
    public int NextMilestoneTarget { get; init; } = LeastStep;
    public int NextMilestoneRemaining { get; init; } = LeastStep;

    /// <summary>
    /// Worked out at each read, so it follows ReferralCode: "AB12" ends the link with "/?ref=AB12",
    /// and no code leaves the bare site.
    /// </summary>
    public string InviteLink => $"https://{Sites.Current.web}" + (ReferralCode == "" ? "" : "/?ref=" + ReferralCode);

    /// <summary>A reply without the invitation's words leaves the known ones standing.</summary>
    public ReferralSummaryData After(ReferralSummaryData earlier) =>
        this with { ShareMessage = ShareMessage.Or(earlier.ShareMessage) };

    /// <summary>The named object of a reply that succeeded; else null.</summary>
    public static ReferralSummaryData? In(string reply, string name = "summary")
    {
        var summary = ReplyObjects.Named(reply, name, withFlatObjects: true);
        // A missing flag counts as a failure just as false does.
        if (JsonScan.Flag(reply, "success") != true || summary == "") return null;

        string Text(string key) => JsonScan.Text(summary, ReplyObjects.Spellings(key));
        // Takes the largest number under any of the keys in any spelling: "total_invited" 3 and
        // "invite_opens" 7 give 7. The appended 0 is the floor, so a figure is never negative.
        int Most(params string[] keys) =>
            ReplyObjects.Spellings(keys).Select(key => ReplyObjects.Whole(summary, key)).Append(0).Max();
        var qualified = Most("qualified_referrals");
        // A reply with a target of 3, or with none, is raised to 5.
        var target = Math.Max(Most("next_milestone_target", "milestone_step"), LeastStep);
        // The remaining count is at least the target less those qualified: 10 and 4 give 6 or
        // more. With 12 qualified the difference is -2, and the floor of 0 in Most wins.
        return new()
        {
            ReferralEnabled = JsonScan.Flag(summary, "referral_enabled") == true,
            CanApplyReferralCode =
                ReplyObjects.Spellings("can_apply_referral_code").Any(key => JsonScan.Flag(summary, key) == true),
            ReferralCode = Text("referral_code"),
            ShareMessage = Text("share_message"),
            QualificationLabel = Text("qualification_label"),
            AppliedReferralCode = Text("applied_referral_code"),
            ReferrerName = Text("referrer_name"),
            ReferralInvited = Most("total_invited", "invite_opens"),
            ReferralJoined = Most("joined_referrals", "total_joined"),
            ReferralPending = Most("pending_referrals"),
            ReferralQualified = qualified,
            ReferralBlocked = Most("blocked_referrals"),
            ReferralEarnedCoins = Most("total_earned_wyvorn_coins"),
            InviterRewardCoins = Most("inviter_reward_wyvorn_coins"),
            NewUserRewardCoins = Most("new_user_reward_wyvorn_coins"),
            NextMilestoneTarget = target,
            NextMilestoneRemaining = Math.Max(Most("next_milestone_remaining"), target - qualified),
        };
    }
}
