/*
 * Binds the buttons of the rewards centre by node name and runs its two overlays, one to confirm a
 * claim and one to share the referral code. OpenClaimOverlay fills the first from the binder's
 * card, ConfirmClaimReward sends the claim, and Finish closes the overlays and tells the player
 * the outcome. Whether an overlay is open is held by its node's Active flag alone, which Close
 * reads and Back relies on. In a layout without the V3 root, OnWake also equips the tabbed centre.
 */
using static System.FormattableString;

namespace LudoMivel.Game;

/// <summary>The overlays for claiming and sharing, and Back, in every generation of the rewards centre.</summary>
[Single, Needs(typeof(LudoMivelAAARewardsCenterPanelBackendBinder))]
public sealed partial class LudoMivelAAARewardsCenterPanelController
    : Component, IOpenedPanel, ILudoMivelAAAPanelBackHandler
{
    /// <summary>
    /// These are node names and also prefixes for the parts inside: the claim overlay's title is
    /// "RewardsCenterClaimOverlayTitle". Being constants, they can be used in the switch patterns
    /// of OnWake.
    /// </summary>
    const string Claim = "RewardsCenterClaimOverlay", Share = "RewardsCenterShareOverlay";

    LudoMivelAAARewardsCenterPanelBackendBinder Backend => Get<LudoMivelAAARewardsCenterPanelBackendBinder>()!;

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    public void AfterOpen(PanelWish wish) => SelectTab(wish.Tab, scrollToTop: true);

    /// <summary>Only the daily tab lives here: "refer" leaves for its own screen.</summary>
    public void SelectTab(string? tab, bool scrollToTop)
    {
        if (tab.SameAs("refer")) Home?.OpenReferEarn();
        else if (IsRewardsCenterV3Layout) Get<LudoMivelAAARewardsCenterV3Controller>()?.ShowOverview(scrollToTop);
        else ShowDailyTab(scrollToTop);
    }

    /// <summary>
    /// One press closes one layer: the short-circuit stops at the first that was open, in the order
    /// claim, share, V3 page. False means nothing was open here.
    /// </summary>
    public bool TryHandleBack() =>
        Close(Claim) || Close(Share) || Get<LudoMivelAAARewardsCenterV3Controller>()?.TryHandleBack() == true;

    /// <summary>
    /// The single bar makes both calls run; a double bar would leave the share overlay open
    /// whenever the claim overlay had been closed.
    /// </summary>
    public void CloseOverlays() => _ = Close(Claim) | Close(Share);

    public void OpenClaimOverlay()
    {
        // Needs a claimable state and a card, whose figures fill the boxes; otherwise the player
        // hears the reason and no overlay opens.
        if (Backend is not { CanClaimDaily: true, Card: { } card }) HomeLobby.Tell(Backend.WhyNoClaim);
        else Open(Claim, "Daily Reward",
            card.StreakDay < 1 ? "Daily login reward" : $"Day {card.StreakDay} streak claim",
            "After claiming, keep your streak alive by coming back tomorrow.",
            ("Reward", card.TodayRewardLabel), ("Streak", card.StreakDay < 1 ? "—" : card.StreakText),
            ("Wallet", card.WalletLabel.Or("Backend configured")), ("Next", card.NextRewardLabel));
    }

    public void OpenShareOverlay() => Open(Share, "Share Referral", "Invite friends to LudoMivel", Backend.ShareText,
        ("Code", Backend.Referral.ReferralCode.Or("—")),
        ("Invited", Invariant($"{Backend.Referral.ReferralInvited:N0}")),
        ("Joined", Invariant($"{Backend.Referral.ReferralQualified:N0}")),
        ("Earned", RewardsCard.FormatCoins(Backend.Referral.ReferralEarnedCoins)));

    public void ConfirmClaimReward()
    {
        // A tap during a running claim does nothing, so the overlay stays until the reply. If the
        // reward has stopped being claimable since the overlay opened, the binder answers at once
        // and Finish shows its reason.
        if (!Backend.IsClaiming) Backend.ClaimDailyReward((_, message) => Finish(message));
    }

    public void CopyReferralCode()
    {
        var code = Backend.Referral.ReferralCode;
        // Without a code the clipboard keeps what it had.
        if (code != "") App.Device.Clipboard.Text = code;
        HomeLobby.Tell(code == "" ? "Referral code is not ready yet." : "Referral code copied: " + code);
    }

    protected override void OnWake()
    {
        // Inactive buttons are included because the overlays may be closed at wake, and their
        // buttons must work when they open.
        foreach (var button in Node.AllBelow<Button>(inactive: true))
            button.Calling(button.Node.Name switch
            {
                "RewardsCenterTab_Daily" => () => SelectTab("daily", scrollToTop: true),
                "RewardsCenterTab_Refer" or "RewardsCenterReferHeaderButton" or "RewardsTaskInvite" =>
                    () => Home?.OpenReferEarn(),
                "RewardsCenterClaimCard" or "RewardsCenterClaimButton" or "RewardsTaskLogin" => OpenClaimOverlay,
                "RewardsCenterClaimRewardButton" => ConfirmClaimReward,
                "RewardsCenterCopyCodeButton" => CopyReferralCode,
                "RewardsCenterShareLinkButton" or "RewardsCenterShareInviteButton" => OpenShareOverlay,
                "RewardsCenterShareNowButton" => () => Finish(Backend.ShareReferral()),
                "RewardsTaskPracticeWin" => () => Home?.OpenPlayFree(),
                Claim + "CloseButton" or Claim + "DimButton" or Share + "CloseButton" or Share + "DimButton" =>
                    CloseOverlays,
                _ => null,
            });
        if (!IsRewardsCenterV3Layout) EquipOlderCentre();
    }

    /// <summary>
    /// Closes what was left open, so the panel never comes back with an old overlay on top.
    /// </summary>
    protected override void OnEnable() => CloseOverlays();

    void Finish(string message)
    {
        CloseOverlays();
        HomeLobby.Tell(message);
    }

    /// <summary>
    /// A missing overlay opens nothing, and a missing part inside it is skipped. Boxes count from
    /// 1, so the fourth value of a claim goes to "RewardsCenterClaimOverlayBox4".
    /// </summary>
    void Open(string name, string title, string subtitle, string note, params (string Label, string Value)[] boxes)
    {
        if (Node.FindBelow(name) is not { } overlay) return;
        overlay.FindBelow(name + "Title")?.Get<Label>()?.Text = title;
        overlay.FindBelow(name + "Subtitle")?.Get<Label>()?.Text = subtitle;
        overlay.FindBelow(name + "Note")?.GetBelow<Label>(inactive: true)?.Text = note;
        foreach (var (index, (label, value)) in boxes.Index())
        {
            var box = overlay.FindBelow($"{name}Box{index + 1}");
            box?.Child("Label")?.Get<Label>()?.Text = label;
            box?.Child("Value")?.Get<Label>()?.Text = value;
        }
        overlay.Active = true;
        // Moved behind its siblings in order, so that it is drawn over them.
        overlay.MoveLast();
    }

    /// <summary>
    /// Answers whether the overlay was open, which is what lets Back stop after one layer.
    /// </summary>
    bool Close(string name)
    {
        if (Node.FindBelow(name) is not { Active: true } overlay) return false;
        overlay.Active = false;
        return true;
    }
}
