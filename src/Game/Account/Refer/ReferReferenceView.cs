/*
 * Draws the binder's state onto the refer screen. Refresh works out the texts anew whenever
 * StateChanged is raised or the screen is enabled, and keeps no figures of its own. The
 * information sheet and the toast are separate nodes, both closed on disable. The controller sends
 * its toasts here and asks this view first when Back is pressed.
 */
using static System.FormattableString;

namespace LudoMivel.Game;

/// <summary>Writes the figures and the offer onto the refer screen, and has its information sheet and toast.</summary>
[Single]
public sealed class ReferReferenceView : Component, IReferView, IScreenOwner
{
    const float ToastSeconds = 2.4f;

    public Label invited = null!, joined = null!, qualified = null!, readiness = null!, rewards = null!;
    public Label informationText = null!, toastText = null!;
    public Node information = null!, toast = null!;

    Routine? toasting;

    public ScreenKind Screen => ScreenKind.Settings;

    LudoMivelAAAReferEarnPanelBackendBinder Backend => Get<LudoMivelAAAReferEarnPanelBackendBinder>()!;

    public bool StyleText(Label text) => true;

    public void OpenInformation() => information.Active = true;

    public void CloseInformation() => information.Active = false;

    /// <summary>
    /// The answer tells the Back handler whether the press was used up here.
    /// </summary>
    public bool TryCloseInformation()
    {
        var wasOpen = information.Active;
        CloseInformation();
        return wasOpen;
    }

    public void ShowPrototypeToast(string message)
    {
        (toastText.Text, toast.Active) = (message, true);
        toast.MoveLast();
        // The earlier timer would hide the new toast too soon: one shown 2 seconds after another
        // would last only 0.4 seconds.
        toasting?.Stop();
        toasting = Run(HideToast());
    }

    protected override void OnWake() => Backend.StateChanged += Refresh;

    /// <summary>
    /// The binder raises no event while its node is inactive, so the texts may be out of date when
    /// the screen returns.
    /// </summary>
    protected override void OnEnable() => Refresh();

    protected override void OnDisable() => (information.Active, toast.Active) = (false, false);

    static string Offer(ReferralSummaryData summary)
    {
        // The sentence below adds its own full stop, so one at the end of the label is cut off.
        var deed = summary.QualificationLabel.Or("complete the campaign qualification").TrimEnd('.');
        // The coins are left out when both rewards are 0. Rewards of 500 and 200 give "You receive
        // 500 MVC; your friend receives 200 MVC. "
        var coins = summary.InviterRewardCoins + summary.NewUserRewardCoins == 0 ? ""
            : Invariant($"You receive {summary.InviterRewardCoins:N0} MVC; ")
                + Invariant($"your friend receives {summary.NewUserRewardCoins:N0} MVC. ");
        return $"Your friend must {deed}. {coins}Rewards are issued after server verification.";
    }

    void Refresh()
    {
        var (summary, loaded) = (Backend.Summary, Backend.HasLoaded);
        // Signed in, nothing loaded and no request running: the last attempt brought nothing,
        // which is told apart from being signed out.
        var hasFailed = !loaded && !Backend.IsLoading && LudoMivelSession.HasAuthToken;
        string Count(int count) => loaded ? Invariant($"{count:N0}") : "—";
        (invited.Text, joined.Text, qualified.Text) =
            (Count(summary.ReferralInvited), Count(summary.ReferralJoined), Count(summary.ReferralQualified));
        // Loading is tested first, so a refresh shows it here while the figures already loaded
        // stay in place.
        readiness.Text = Backend.IsLoading ? "Loading…"
            : loaded ? summary.ReferralEnabled ? "Ready to share" : "Currently paused"
            : hasFailed ? "Could not load" : "Sign in required";
        // Does not look at IsLoading, so an enabled offer stays green during a refresh.
        readiness.Color = loaded && summary.ReferralEnabled
            ? ActivityPrototypeLayout.Green : ActivityPrototypeLayout.Gold;
        rewards.StandsIn = !loaded;
        rewards.Text = !loaded
            ? "Available rewards and qualification requirements are shown here when a referral offer is active."
            : summary.ReferralEnabled ? Offer(summary)
            : "Referrals are currently paused. Available offers and qualification requirements will appear here when "
                + "active.";
        // Repeats rewards.Text, so it must come after that has been set.
        informationText.Text =
            "Share your personal invitation with friends. Follow when your referrals join and qualify."
            + $"\n\n{rewards.Text}"
            + (loaded ? "" : "\n\n" + Backend.StatusMessage.Or("Sign in to load your referral details."))
            + (summary.AppliedReferralCode == "" ? "" : "\nApplied referral code: " + summary.AppliedReferralCode);
    }

    IEnumerator HideToast()
    {
        yield return Wait.RealSeconds(ToastSeconds);
        toast.Active = false;
    }
}
