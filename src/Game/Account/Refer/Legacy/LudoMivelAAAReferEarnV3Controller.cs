using static System.FormattableString;
using static LudoMivel.Game.LudoMivelAAAReferEarnPanelBackendBinder;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Refer-and-earn with a milestone bar and two inner pages. <see cref="ReferReferenceView"/> replaced it; shown in
/// "Legacy.Refer.V3".
/// </summary>
[Single]
public sealed class LudoMivelAAAReferEarnV3Controller : Component, IReferView
{
    static readonly string[] Pages = ["How", "Milestones"];
    static readonly string[] EntranceNames =
        ["Hero", "CodeCard", "ProgressCard", "NextMilestoneCard", "NavigationRow", "IntegrityNote"];

    Entrance entrance = null!;
    Routine? filling;

    LudoMivelAAAReferEarnPanelBackendBinder Backend => Get<LudoMivelAAAReferEarnPanelBackendBinder>()!;

    public bool TryCloseInformation()
    {
        var open = Pages.Select(page => Part(page + "Panel")).FirstOrDefault(page => page is { Active: true });
        open?.Active = false;
        return open is not null;
    }

    public void OpenInternalPage(string name)
    {
        TryCloseInformation();
        if (Node.FindBelow(name) is not { } page) return;
        page.Active = true;
        page.MoveLast();
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(page.GetBelow<ScrollView>());
    }

    public void RefreshPresentation()
    {
        var own = Backend.Summary;
        var (done, target, left) = (own.ReferralQualified, own.NextMilestoneTarget, own.NextMilestoneRemaining);
        var status = Backend.IsLoading ? "LOADING" : own.ReferralEnabled ? "ACTIVE" : "PAUSED";
        var earned = FormatReferralEarned(own.ReferralEarnedCoins);
        (string Name, string Text)[] texts =
        [
            ("QualifiedText", Invariant($"{done:N0}")), ("EarnedText", earned), ("StatusPillText", status),
            ("ActivePillText", status), ("ProgressLabel", "REFERRAL PROGRESS"),
            ("HeroSubtitle",
                Invariant($"{own.ReferralInvited:N0} invited  •  {own.ReferralJoined:N0} joined  •  ")
                + Invariant($"{own.ReferralPending:N0} pending")),
            ("MilestoneProgressText", $"{done} / {target}"),
            ("MilestoneRewardText", done >= target ? "Milestone reached. Your next milestone is being calculated."
                : $"{left} more qualified {Referrals(left)} to reach {target}."),
            ("MilestoneInvitedValue", Invariant($"{own.ReferralInvited:N0}")),
            ("MilestoneJoinedValue", Invariant($"{own.ReferralJoined:N0}")),
            ("MilestoneQualifiedValue", Invariant($"{done:N0}")), ("MilestoneEarnedValue", earned),
            ("IntegrityText", own.ReferralBlocked > 0
                ? $"{own.ReferralBlocked} {Referrals(own.ReferralBlocked)} blocked by verification."
                : "Rewards are verified automatically before coins are credited."),
            ("HowStep1", "1. Share your personal invite link or referral code."),
            ("HowStep2", "2. Your friend signs in and applies the code before the first deposit or paid game."),
            ("HowStep3",
                $"3. Your friend must {own.QualificationLabel.Or("complete the campaign qualification").Word()}."),
            ("HowStep4", $"4. You receive {FormatReferralEarned(own.InviterRewardCoins)} and your friend receives "
                + $"{FormatReferralEarned(own.NewUserRewardCoins)}."),
            ("HowNote", "Rewards are issued once per eligible account after server verification."),
        ];
        foreach (var (name, text) in texts) Part(name)?.Get<Label>()?.Text = text;
        ShowRecent();
        filling?.Stop();
        if (Part("MilestoneFill") is { } fill) filling = Run(FillBar.To(fill.Box, (float)done / target, 0.45f));
    }

    public void PlayActionFeedback(string buttonName)
    {
        if (Node.FindBelow(buttonName) is { } button)
            Run(UIEase.Tween(button, 0.18f, time => button.Box.Scale = new(1 + 0.045f * MathF.Sin(MathF.PI * time)),
                Ease.Evenly));
    }

    protected override void OnWake()
    {
        entrance = new(this);
        foreach (var page in Pages)
        {
            Part(page + "Button")?.Get<Button>()?.Calling(() => OpenInternalPage($"ReferEarnV3{page}Panel"));
            Part(page + "BackButton")?.Get<Button>()?.Calling(() => TryCloseInformation());
        }
        Backend.StateChanged += RefreshPresentation;
        Get<LudoMivelAAAReferEarnPanelController>()?.Acted += PlayActionFeedback;
    }

    protected override void OnEnable()
    {
        entrance.Take(EntranceNames.Select(name => Part(name)?.Box));
        entrance.Play(new(Vector2.Zero, 0.975f, 0.24f, 0.045f, Ease.Out));
        RefreshPresentation();
    }

    protected override void OnDisable()
    {
        entrance.Take([]);
        TryCloseInformation();
    }

    static string Referrals(int count) => count == 1 ? "referral" : "referrals";

    Node? Part(string name) => Node.FindBelow("ReferEarnV3" + name);

    void ShowRecent()
    {
        if (Part("MilestonesPanelContent") is not { } content) return;
        var list = content.MaybeChild("ReferEarnV3RuntimeHistory")
            ?? content.Item("ReferEarnV3RuntimeHistory").Column(10);
        foreach (var old in list.Children.ToArray()) old.Hidden().Destroy();
        var friends = Backend.RecentReferrals.Take(5).ToList();
        foreach (var friend in friends)
            Say($"{friend.ReferredName}   •   {friend.Status.ToUpperInvariant()}"
                + (friend.InviterRewardCoins > 0 ? " • " + FormatReferralEarned(friend.InviterRewardCoins) : ""))
                .Sense = friend.ReferredName;
        if (friends is []) Say("No referrals yet. Share your link to get started.");

        Label Say(string line) => list.Item("ReferralHistoryRow").High(58)
            .Say(line, 32, Font.Bold, new(0.92f, 0.92f, 0.88f), TextAlign.Left);
    }
}
