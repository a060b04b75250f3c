namespace LudoMivel.Game;

// The pages behind the information rows, the panel's own toast, and its input when the scene runs alone.
public abstract partial class CupEventTabs
{
    const float ToastSeconds = 1.8f;
    const int AuditEvery = 30;

    static readonly string[] InformationPanels = ["PrizeTiersPanel", "LeaderboardPanel", "RulesPanel"];

    View informationView;
    Routine? toast;
    int nextAuditFrame;

    enum View { None, PrizeTiers, Leaderboard, Rules }

    [MayBeEmpty]
    public Node? StandaloneEventSystem { get => field.OrNull(); set; }

    protected virtual bool CanViewSelectedLeaderboard =>
        !isPreviewing && Binder is { CanViewCurrentEventLeaderboard: true };

    Node? Overlay => Part("InformationOverlay");

    string ShownEventId => (isPreviewing ? Upcoming?.event_id : null) ?? Binder?.LeaderboardEventId ?? "";

    public void OpenPrizeTiers()
    {
        informationView = View.PrizeTiers;
        Kind.OpenLeaderboardCentre("prize-tiers", ShownEventId);
    }

    public void OpenLeaderboard()
    {
        if (!CanViewSelectedLeaderboard)
        {
            ShowToast("Leaderboard unlocks after you start a run in this event.");
            return;
        }
        informationView = View.Leaderboard;
        if (!isPreviewing) Kind.OpenLeaderboardCentre("leaderboard", ShownEventId);
        else
        {
            Write("LeaderboardPanelSubtitle", "Registered players for the next country cup");
            OpenPanel("LeaderboardPanel", "Upcoming Entries");
            Binder?.LoadLeaderboard();
        }
    }

    public void OpenRules()
    {
        informationView = View.Rules;
        Binder?.ApplyInfo();
        OpenPanel("RulesPanel", isPreviewing ? "Upcoming Rules" : "Rules");
    }

    public void CloseInformationPanels()
    {
        CloseInformationPanelsInstant();
        SelectSlot(IsUpcomingStage || (isPreviewing && KeepsPreview));
    }

    public bool TryCloseAuthoredOverlay()
    {
        if (Overlay is not { Active: true }) return false;
        CloseInformationPanels();
        return true;
    }

    /// <summary>A rule's drawer closes before the panel that it lies on.</summary>
    public bool TryHandleBack() =>
        Overlay?.GetBelow<CupRulesController>()?.TryCloseDrawer() == true || TryCloseAuthoredOverlay();

    protected void ShowToast(string message)
    {
        if (Part("Toast") is not { } root)
        {
            HomeLobby.Tell(message);
            return;
        }
        Stop(toast);
        Write("ToastText", message);
        root.Active = true;
        root.MoveLast();
        toast = Run(Hide());

        IEnumerator Hide()
        {
            yield return Wait.RealSeconds(ToastSeconds);
            root.Active = false;
        }
    }

    void OpenPanel(string name, string title)
    {
        if (Overlay is not { } overlay || Kind.Find(overlay, name) is not { } panel) return;
        foreach (var other in InformationPanels) Kind.Find(overlay, other)?.Active = other == name;
        overlay.Active = true;
        overlay.MoveLast();
        panel.MaybeBelow("PanelEyebrow")?.Get<Label>()?.Text = isPreviewing
            ? "UPCOMING CUP"
            : Kind.Name.ToUpperInvariant();
        panel.MaybeBelow("PanelTitle")?.Get<Label>()?.Text = title;
        CupSheets.ScrollToTop(panel);
    }

    void CloseInformationPanelsInstant()
    {
        informationView = View.None;
        foreach (var name in InformationPanels) Kind.Find(Overlay, name)?.Active = false;
        Overlay?.Active = false;
    }

    // Over the lobby its input serves; two would deliver every tap twice.
    void AuditInput()
    {
        if (App.Clock.Frame < nextAuditFrame || StandaloneEventSystem is not { } own) return;
        nextAuditFrame = App.Clock.Frame + AuditEvery;
        var isAlone = HomeLobby.Current == null;
        if (isAlone)
            foreach (var router in Find.Each<InputRouter>())
                isAlone &= router.Node == own || !router.Enabled;
        own.Active = isAlone;
    }
}
