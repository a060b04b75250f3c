/*
 * Paints the tabbed rewards centre from the backend binder that sits on the same component's node.
 * Show rewrites the texts, day cells, task rows and friend list from the binder's present values,
 * on enabling and at each StateChanged; between those, OnUpdate renews just the countdown. Figure,
 * Row and Day go through Write, which finds a label by a path of node names and passes over one
 * that is missing, so one pass can serve a layout that has just some of the parts. Nothing is kept
 * between passes but the time of the next tick.
 */
using System.Globalization;
using static System.FormattableString;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Writes what the binder knows into the tabbed rewards centre, and counts down to the next claim.
/// <see cref="LudoMivelAAARewardsCenterV3Controller"/> replaced it; shown in "Legacy.Rewards.Tabs".
/// </summary>
[Single]
public sealed class TabbedRewardsView : Component
{
    const string Slogan = "Claim. Play. Earn.", Note = "Come back every day to keep your streak alive.";
    const int MostFriends = 30;

    /// <summary>
    /// Keyed by the day state that the card reports. The word is more than a caption: Day compares
    /// it with "NEXT" to choose the bonus icon, so a new wording must be changed there too.
    /// </summary>
    static readonly Dictionary<string, (Color Fill, Color Border, float Alpha, string Word)> DayLooks = new()
    {
        ["claimed"] = (new(0.13f, 0.88f, 0.51f, 0.1f), new(0.13f, 0.88f, 0.51f, 0.2f), 1, "✓"),
        ["claimable"] = (new(1, 0.82f, 0, 0.15f), new(1, 0.82f, 0, 0.34f), 1, "NOW"),
        ["inactive"] = (new(0.32f, 0.32f, 0.32f, 0.22f), new(0.62f, 0.62f, 0.62f, 0.22f), 0.46f, "OFF"),
        ["upcoming"] = (new(1, 1, 1, 0.07f), new(1, 0.82f, 0, 0.1f), 0.72f, "NEXT"),
    };

    double nextTick;

    LudoMivelAAARewardsCenterPanelBackendBinder Backend => Get<LudoMivelAAARewardsCenterPanelBackendBinder>()!;

    /// <summary>
    /// Subscribed at wake and not tied to enabling, so a reply that arrives while the panel is
    /// disabled still repaints it.
    /// </summary>
    protected override void OnWake() => Backend.StateChanged += Show;

    protected override void OnEnable() => Show();

    protected override void OnUpdate()
    {
        // Without a card or a claim time the method leaves before nextTick moves, so the countdown
        // starts on the first frame after a card with a time arrives.
        if (App.Clock.RealTime < nextTick || Backend.Card is not { NextClaimAt: not null } card) return;
        nextTick = App.Clock.RealTime + 1;
        Figure("RewardsNextClaimAvailable", "Available In", card.NextClaimText);
    }

    /// <summary>
    /// The qualified date wins over the joined date, and the status stands alone when both are
    /// blank: "in_review" without dates reads "in review".
    /// </summary>
    static string History(ReferralHistoryItem friend) =>
        !friend.QualifiedAt.IsBlank() ? $"{friend.Status.Replace('_', ' ')} · {ShortDate(friend.QualifiedAt)}"
        : friend.JoinedAt.IsBlank() ? friend.Status.Replace('_', ' ')
        : "Joined · " + ShortDate(friend.JoinedAt);

    /// <summary>
    /// A text that does not parse as a date is cut to its first ten characters, which is the length
    /// of a year-month-day date; a shorter text comes out whole.
    /// </summary>
    static string ShortDate(string text) => DateTime.TryParse(text, out var day)
        ? day.ToString("MMM d", CultureInfo.InvariantCulture)
        : string.Concat(text.Take(10));

    void Show()
    {
        // An empty card stands in for a missing one, so the code below can read fields without
        // null checks. Where "no card yet" must look different, Backend.Card itself is tested.
        var (card, referral) = (Backend.Card ?? new(), Backend.Referral);
        var words = new OlderRewardsWords(card);
        // Without a card the binder's status, such as "Loading rewards...", takes the place of the
        // subtitle.
        var (subtitle, note) = Backend.Card is null ? (Backend.DailyStatusMessage, Note)
            : (words.Subtitle(Backend.CanClaimDaily), words.Note);
        var streak = card.StreakDay < 1 ? "—" : card.StreakText;
        // With a streak of 3 this gives "Day 3 Claimed" after the claim, "Day 3 Ready" while it
        // can be made and "Day 3 Streak" otherwise; a streak below 1 gives "Daily Reward".
        var eyebrow = card.StreakDay < 1 ? "Daily Reward"
            : $"Day {card.StreakDay} " + (card.ClaimedToday ? "Claimed" : Backend.CanClaimDaily ? "Ready" : "Streak");
        (string Path, string Text)[] texts =
        [
            ("RewardsStreakPill/Label", words.Streak(Backend.CanClaimDaily)), ("RewardsSummaryHero/Eyebrow", eyebrow),
            ("RewardsSummaryHero/PanelSummaryTitle", Slogan), ("ClaimTop/Copy/Title", Slogan),
            ("RewardsSummaryHero/PanelSummarySub", subtitle),
            ("ClaimTop/Copy/Sub", subtitle), ("ClaimTop/Amount", card.TodayRewardLabel),
            ("RewardsTodayAmount", card.TodayRewardLabel), ("ClaimBottom/Note", note), ("RewardsTodayNote", note),
            ("RewardsCenterReferCodeText", referral.ReferralCode.Or("—")),
        ];
        foreach (var (path, text) in texts) Write(Node, path, text);
        // A controller has its own rule for this button.
        if (Get<LudoMivelAAARewardsCenterPanelController>() is null) ShowClaim(card);
        Figure("RewardsTopSummaryRow_A", "Today", card.TodayRewardLabel);
        Figure("RewardsTopSummaryRow_B", "Streak", streak);
        Figure("RewardsTopSummaryRow_C", "Referrals", Invariant($"{referral.ReferralInvited:N0}"));
        Figure("RewardsNextClaimAvailable", "Available In", card.NextClaimText);
        Figure("RewardsNextClaimStreak", "Current Streak", streak);
        Figure("RewardsReferSummaryRow_A", "Invited", Invariant($"{referral.ReferralInvited:N0}"));
        Figure("RewardsReferSummaryRow_B", "Joined", Invariant($"{referral.ReferralJoined:N0}"));
        Figure("RewardsReferSummaryRow_C", "Earned", RewardsCard.FormatCoins(referral.ReferralEarnedCoins));
        foreach (var (index, day) in card.Days.Index())
        {
            // Just the last cell of the week can be the bonus: in a bonus week, or while there is
            // no card. If it is claimable too, the bonus label replaces the day's own reward,
            // unless that label is blank.
            var isBonus = index == RewardsCard.Week - 1 && (words.IsBonusWeek || Backend.Card is null);
            Day(Node.FirstBelow($"RewardsDay{index + 1}", $"RewardsCenterDay_{index + 1}"),
                isBonus && day.State == "claimable" ? (words.BonusLabel.Or(day.Reward), day.State) : day, isBonus);
        }
        // The separate bonus cell repeats the last day. Days must hold at least one entry, in the
        // empty card as well, or the index throws.
        Day(Node.MaybeBelow("RewardsCenterDay_Bonus"), card.Days[^1], isBonus: true);
        Tasks(card, referral, words);
        Recent(card, referral, words);
        Friends();
        // Comes last because the rows and texts above can change what has to be laid out; a
        // repaint does not ask for a scroll to the top.
        LudoMivelAAARewardsCenterPanelLayoutUtility.EnsureRewardsLayoutVisible(Node, scrollToTop: false);
    }

    /// <summary>
    /// Takes one name of the path at a time, each looked up below the node found before:
    /// "ClaimTop/Copy/Title" goes from root to ClaimTop, Copy and Title. A missing step turns the
    /// rest into null and nothing is written. The label is returned so that Row and Friends can set
    /// more on it.
    /// </summary>
    static Label? Write(Node? root, string path, string text)
    {
        var label = path.Split('/').Aggregate(root, (node, name) => node?.MaybeBelow(name))?.Get<Label>();
        label?.Text = text;
        return label;
    }

    /// <summary>
    /// A state that is not in DayLooks is drawn as "upcoming", and a layout without the cell is
    /// passed over.
    /// </summary>
    static void Day(Node? cell, (string Reward, string State) day, bool isBonus)
    {
        if (cell == null) return;
        var (fill, border, alpha, word) = DayLooks.GetValueOrDefault(day.State, DayLooks["upcoming"]);
        cell.Get<Picture>()?.Color = fill;
        cell.Get<Outline>()?.Color = border;
        cell.GetOrAdd<FadeGroup>().Alpha = alpha;
        // An upcoming bonus day has the icon "BONUS" while its unit below still says "NEXT"; in
        // the other states both show the same word.
        Write(cell, "Icon", isBonus && word == "NEXT" ? "BONUS" : word);
        Write(cell, "Amount", day.Reward);
        Write(cell, "Unit", word);
    }

    /// <summary>
    /// The first matching case names the button: a missing login outranks a running claim, which
    /// outranks what the card says. While the state is Checking the button reads "Claim" but cannot
    /// be pressed, since CanClaimDaily needs Claimable.
    /// </summary>
    void ShowClaim(RewardsCard card)
    {
        Write(Node, "RewardsCenterClaimButton/Label", !LudoMivelSession.HasAuthToken ? "Sign In"
            : Backend.State == RewardsState.Claiming ? "CLAIMING..."
            : card.ClaimedToday ? "CLAIMED"
            : Backend.CanClaimDaily ? "Claim Now"
            : Backend.State == RewardsState.Checking ? "Claim" : "UNAVAILABLE");
        foreach (var claim in Node.EachNamed("RewardsCenterClaimButton", "RewardsCenterClaimCard"))
            claim.Get<Button>()?.Interactable = Backend.CanClaimDaily;
    }

    void Figure(string box, string label, string value)
    {
        Write(Node, box + "/Label", label.ToUpperInvariant());
        Write(Node, box + "/Value", value);
    }

    void Row(string name, (string Icon, string Title, string Subtitle, string Side) row)
    {
        Write(Node, name + "/Glyph", LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(row.Icon) ?? "");
        Write(Node, name + "/LiTitle", row.Title);
        Write(Node, name + "/LiSub", row.Subtitle);
        // An empty side text hides its node, and a later pass with a text shows it again.
        // "Claimed" is greyed and other words are white, so the colour depends on that exact
        // spelling.
        if (Write(Node, name + "/LiSide", row.Side) is { } side)
            (side.Node.Active, side.Color) =
                (row.Side != "", row.Side == "Claimed" ? new(0.79f, 0.76f, 0.8f, 0.72f) : Color.White);
    }

    void Tasks(RewardsCard card, ReferralSummaryData referral, OlderRewardsWords words)
    {
        Row("RewardsTaskLogin",
            card.ClaimedToday ? ("v", "Login Today", "Today's login reward is already claimed.", "Claimed")
            : Backend.CanClaimDaily ? ("G", "Login Today", $"Claim {card.TodayRewardLabel}.", "Claim")
            : ("L", "Login Today", "Sign in to unlock today's reward.", ""));
        Node.MaybeBelow("RewardsTaskLogin")?.Get<Button>()?.Interactable = Backend.CanClaimDaily;
        Row("RewardsTaskPracticeWin",
            ("P", "Win 1 Practice Game", "Sponsor-funded small reward.", words.PracticeReward));
        Row("RewardsTaskInvite",
            ("R", "Invite a Friend", referral.ReferralInvited < 1 ? "Earn when your friend qualifies."
            : $"{referral.ReferralInvited} invited · {referral.ReferralJoined} joined.", "Share"));
    }

    void Recent(RewardsCard card, ReferralSummaryData referral, OlderRewardsWords words)
    {
        // A day row needs both a claim made today and a streak of at least 1; otherwise the first
        // row falls back to the last claim, then to a placeholder.
        var hasDayRow = card is { ClaimedToday: true, StreakDay: >= 1 };
        // A streak of 5 is titled "Day 4 Bonus". A streak of 1 would give day 0, so Max holds it
        // at "Day 1 Bonus" and the subtitle says it was claimed today.
        Row("RewardsRecentDay2",
            hasDayRow ? ("G", $"Day {Math.Max(card.StreakDay - 1, 1)} Bonus",
                card.StreakDay == 1 ? "Claimed today." : "Previous streak reward.", "+" + card.TodayRewardLabel)
            : words.LastClaim ?? ("G", "Daily Reward", Note, "—"));
        foreach (var row in Node.EachNamed("RewardsRecentDay2", "RewardsRecentPractice"))
            row.Get<Button>()?.Interactable = false;
        // The last claim appears here only when the day row has taken the first place; otherwise
        // the first row already shows it and this one turns to referrals or practice.
        Row("RewardsRecentPractice", hasDayRow && words.LastClaim is { } last ? last
            : referral.ReferralEarnedCoins < 1
            ? ("P", "Practice Win", "Play a practice match to earn sponsor rewards.", "—")
            : ("R", "Referral Reward", "Earned from qualified referrals.",
                "+" + RewardsCard.FormatCoins(referral.ReferralEarnedCoins)));
    }

    /// <summary>
    /// Builds the list anew in each pass: earlier clones go, then up to MostFriends copies of the
    /// template are added to the template's own parent.
    /// </summary>
    void Friends()
    {
        if (Node.MaybeBelow("RewardsReferRowTemplate") is not { Parent: { } grid } template) return;
        // The underscore in the prefix keeps "RewardsReferRowTemplate" from matching, so the
        // template survives. ToArray takes a copy first, because destroying a row changes the
        // children being walked.
        foreach (var old in grid.Children.Where(row => row.Name.StartsWith("RewardsReferRow_",
            StringComparison.Ordinal)).ToArray())
            old.DestroyNow();
        Node.MaybeBelow("RewardsReferEmptyState")?.Active = Backend.RecentReferrals is [];
        foreach (var (index, friend) in Backend.RecentReferrals.Take(MostFriends).Index())
        {
            var row = template.Clone(grid);
            (row.Name, row.Active) = ($"RewardsReferRow_{index + 1}", true);
            Write(row, "Rank/Label", $"#{index + 1}");
            // The name belongs to another player, so markup is turned off and the text is shown as
            // written.
            if (Write(row, "Copy/Title", friend.ReferredName) is { } name) (name.Markup, name.Verbatim) = (false, true);
            Write(row, "Copy/Sub", History(friend));
            // The larger of the two rewards is shown, not their sum: 0 and 50 give "+" and 50
            // formatted as coins, while two zeros give a dash.
            var coins = Math.Max(friend.InviterRewardCoins, friend.FriendRewardCoins);
            Write(row, "Value", coins < 1 ? "—" : "+" + RewardsCard.FormatCoins(coins));
        }
    }
}
