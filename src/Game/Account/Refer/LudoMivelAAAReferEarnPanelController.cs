/*
 * Connects the panel's buttons to the binder and reports each outcome as a toast. OnWake binds the
 * buttons by node name, listens to StateChanged and equips an older panel; opening, preparing and
 * enabling ask the binder for fresh data. Copy and share go through Act, which runs them only when
 * a summary is loaded, referrals are enabled and a code exists.
 */
namespace LudoMivel.Game;

/// <summary>The buttons, the toasts and Back of refer-and-earn, in every generation of its panel.</summary>
[Single, Needs(typeof(LudoMivelAAAReferEarnPanelBackendBinder))]
public sealed partial class LudoMivelAAAReferEarnPanelController
    : Component, IUtilityPanel, IOpenedPanel, ILudoMivelAAAPanelBackHandler
{
    /// <summary>A copy or a share was carried out; with the name of the button that stands for it.</summary>
    public event Action<string>? Acted;

    LudoMivelAAAReferEarnPanelBackendBinder Backend => Get<LudoMivelAAAReferEarnPanelBackendBinder>()!;

    LudoMivelAAAReferralApplyCodeSheet? Sheet => Get<LudoMivelAAAReferralApplyCodeSheet>();

    /// <summary>
    /// One opening may come here by more than one way; the binder ignores a refresh while another
    /// is loading.
    /// </summary>
    public void EnsurePanelReady() => Backend.Refresh();

    public void Prepare(bool refresh) => EnsurePanelReady();

    public void AfterOpen(PanelWish wish) => EnsurePanelReady();

    /// <summary>
    /// Closes one layer at a time: the code sheet is tried only if no information sheet was open.
    /// False means that neither was.
    /// </summary>
    public bool TryHandleBack() => Get<IReferView>()?.TryCloseInformation() == true || Sheet?.TryClose() == true;

    public void CopyReferralCode() => Act("Referral code", "ReferEarnCopyCodeButton", () =>
    {
        Backend.CopyReferralCodeOnly();
        return "Referral code copied: " + Backend.Summary.ReferralCode;
    });

    public void CopyReferralLink() => Act("Referral link", "ReferEarnPanelCopyLinkButton", () =>
    {
        Backend.CopyReferralLink();
        return "Referral link copied.";
    });

    public void ShareReferralInvite() => Act("Referral invite", "ReferEarnShareWhatsAppButton", Backend.ShareReferral);

    public void Toast(string message)
    {
        if (Get<ReferReferenceView>() is { } view) view.ShowPrototypeToast(message);
        else HomeLobby.Tell(message);
    }

    protected override void OnWake()
    {
        Node.GetOrAdd<LudoMivelAAAReferralApplyCodeSheet>();
        // Inactive buttons are searched too, so one that is hidden at wake still gets its action.
        foreach (var button in Node.AllBelow<Button>(inactive: true))
            button.Calling(button.Node.Name switch
            {
                "ReferEarnCopyCodeButton" or "ReferEarnSecondaryCopyButton" => CopyReferralCode,
                "ReferEarnPanelCopyLinkButton" or "ReferEarnShareLinkButton" => CopyReferralLink,
                "ReferEarnShareWhatsAppButton" => ShareReferralInvite,
                _ => null,
            });
        Backend.StateChanged += OnBackendStateChanged;
        EquipOlderPanel();
    }

    protected override void OnEnable() => EnsurePanelReady();

    void OnBackendStateChanged()
    {
        if (Node.FindBelow("ReferEarnReferCodeText")?.Get<Label>() is { } shown)
            (shown.Verbatim, shown.Text) = (Backend.Summary.ReferralCode != "", Backend.Summary.ReferralCode.Or("—"));
        Sheet?.RefreshAvailability();
    }

    /// <summary>
    /// Loading is tested first, so a press during the first load does not count as a failure to be
    /// retried.
    /// </summary>
    void Act(string subject, string button, Func<string> action)
    {
        if (Backend.IsLoading) Toast(subject + " is still loading.");
        else if (!Backend.HasLoaded)
        {
            // Toasted before Refresh, which replaces the status with its loading text.
            Toast(Backend.StatusMessage);
            Backend.Refresh();
        }
        else if (!Backend.Summary.ReferralEnabled) Toast("Refer & Earn is currently paused.");
        else if (Backend.Summary.ReferralCode == "") Toast(subject + " is not ready yet.");
        else
        {
            // The action runs first and answers the words of the toast; Acted follows once it is
            // done.
            Toast(action());
            Acted?.Invoke(button);
        }
    }
}
