/*
 * Drives the free practice panel where it stands in its own scene: the start button, the country
 * and reward texts, a toast and the graduation overlay. OnWake binds the buttons, Redraw fills the
 * texts from Service.State, and HandleStartAction picks between graduation, a reload, a refusal
 * and LudoMivelPracticeModeLauncher. Parts that may be empty are skipped or handed on: with no
 * overlay the graduation goes to Home, and with no toast the message goes to HomeLobby.
 */
namespace LudoMivel.Game;

/// <summary>What the panel has only in its own scene: start, country, a toast and the graduation overlay.</summary>
[Single]
public sealed class LudoMivelAAAPracticeAuthoredSceneController : AcademyView, IScreenOwner
{
    const float ToastSeconds = 1.8f;

    public Button? startButton;
    public Label? countryPillText;

    // A panel of home has none of these: home shows messages and the graduation itself.
    [MayBeEmpty] public Button? graduationCloseButton, openClassicButton, depositOfferButton;
    [MayBeEmpty] public Node? graduationOverlay, standaloneEventSystem, toastRoot;
    [MayBeEmpty] public Label? graduationProgressText, graduationRewardText, toastText;

    Routine? toast;

    ScreenKind IScreenOwner.Screen => ScreenKind.Contest;

    public void HandleStartAction()
    {
        // The order decides: a finished academy opens the graduation even when the panel is in
        // error, and an error reloads before any block reason is read.
        if (Service.State.IsOver) OpenGraduation();
        else if (Service.GetPanelState() == LudoMivelPracticePanelState.Error)
        {
            ShowToast("Reloading Practice Academy...");
            Service.Refresh();
        }
        else if (!Service.CanStartPracticeMatch()) ShowToast(Service.GetStartBlockReason());
        else if (!LudoMivelPracticeModeLauncher.Resolve().TryStartPracticeMatch())
            ShowToast("Practice match could not start.");
    }

    public void CloseGraduation() => graduationOverlay?.Active = false;

    public bool TryCloseAuthoredOverlay()
    {
        // Read before closing, since CloseGraduation clears the flag; the caller learns whether
        // there was an overlay to close.
        var wasOpen = graduationOverlay is { Active: true };
        CloseGraduation();
        return wasOpen;
    }

    public void OpenClassicMode() => Leave(openDeposit: false, "Open Classic Mode from HomeScene.");

    public void OpenDepositOffer() => Leave(openDeposit: true, "Open Wallet from HomeScene to view the offer.");

    protected override void OnWake()
    {
        startButton?.Node.Bind(HandleStartAction);
        graduationCloseButton?.Node.Bind(CloseGraduation);
        openClassicButton?.Node.Bind(OpenClassicMode);
        depositOfferButton?.Node.Bind(OpenDepositOffer);
    }

    /// <summary>
    /// Switches the scene's own event system on only when fewer than two scenes are there and no
    /// input router is current, so that it does not compete with another.
    /// </summary>
    protected override void OnStart() =>
        standaloneEventSystem?.Active = App.Scenes.All.Count() < 2 && InputRouter.Current is null;

    protected override void OnDisable()
    {
        CloseGraduation();
        toastRoot?.Active = false;
        base.OnDisable();
    }

    protected override void Redraw()
    {
        var academy = Service.State;
        var country = LudoMivelSession.CountryCode.Or("GM").Trim().ToUpperInvariant();
        countryPillText?.Text =
            country switch { "INTL" => "Worldwide", "GM" => "The Gambia", _ => Countries.NameOf(country) };
        // Caps the count at the maximum, so 12 games of 10 would read 10 / 10.
        graduationProgressText?.Text =
            $"{Math.Min(academy.GamesCompleted, academy.MaxGames)} / {academy.MaxGames} GAMES";
        graduationRewardText?.Text = academy.FirstDepositBonusPercent > 0
            ? $"{academy.FirstDepositBonusPercent:0}% FIRST-DEPOSIT BONUS{academy.UpToMostBonus.ToUpperInvariant()}"
            : "FIRST-DEPOSIT OFFER AVAILABLE";
        graduationRewardText?.Node.Active = !academy.BonusClaimed;
    }

    void OpenGraduation()
    {
        if (graduationOverlay is null) Home?.OpenPracticeGraduation();
        graduationOverlay?.MoveLast();
        graduationOverlay?.Active = true;
    }

    void Leave(bool openDeposit, string withoutHome)
    {
        CloseGraduation();
        if (Home is { } home) home.Node.GetOrAdd<LudoMivelPracticeGraduationTransitionRelay>().Begin(home, openDeposit);
        else ShowToast(withoutHome);
    }

    void ShowToast(string message)
    {
        if (toastRoot is null || toastText is null)
        {
            HomeLobby.Tell(message);
            return;
        }
        // Stops the earlier hide, which would otherwise take a new message down early: a second
        // toast 1 second after the first would show for only 0.8.
        toast?.Stop();
        (toastText.Text, toastRoot.Active) = (message, true);
        toast = Run(HideLater(toastRoot));
    }

    static IEnumerator HideLater(Node shown)
    {
        yield return Wait.RealSeconds(ToastSeconds);
        shown.Active = false;
    }
}
