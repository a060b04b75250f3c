/*
 * Asks the backend whether a live and an upcoming event exist, hides the tab of one that doesn't,
 * and places the page by its prototype or by fractions. The late update applies the layout, probes
 * again when the time has come, and then leaves a hidden tab. Both replies of a probe must be in
 * before the next one starts or a tab is changed.
 */
namespace LudoMivel.Game;

/// <summary>Lays the MivelCup's page out, and keeps its tabs honest: a view without an event has none.</summary>
[Single, Order(65000)]
public sealed partial class CupLobbyPresentation : Component, IGameModePage, IHeaderSource
{
    const double ProbeSeconds = 60;

    /// <summary>
    /// Null until a probe has answered; Apply then leaves the tab as it is.
    /// </summary>
    bool? live, upcoming;
    /// <summary>
    /// The replies still due, and the number by which a late one is recognised.
    /// </summary>
    int generation, pending;
    double nextProbe;

    public MivelCupReferenceView? view;
    [MayBeEmpty] public Label? subtitle;
    [MayBeEmpty] public Node? wordmark;

    public GameModePrototypeLayout? Prototype { get; set; }

    public Header? Header => view == null ? null : new(view.title.Box, subtitle?.Box, view.close.Box, view.refresh.Box);

    public void Apply()
    {
        if (view == null) return;
        if (live is { } hasLive) view.liveTab.Node.Active = hasLive;
        if (upcoming is { } hasUpcoming) view.upcomingTab.Node.Active = hasUpcoming;
        if (Prototype is not { Enabled: true } layout)
        {
            PlaceByFractions(view);
            return;
        }
        (layout.Form as CupForm)?.Shown = view.Shown;
        layout.Apply();
        view.resultLeaderboard?.Apply(view);
    }

    public void CheckAvailability()
    {
        // Set before the checks, so a probe refused for want of a sign-in also waits 60 seconds.
        nextProbe = App.Clock.RealTime + ProbeSeconds;
        if (pending > 0 || view == null || !LudoMivelSession.EnsureAuthReady()
            || (view.client.OrNull() ?? LudoMivelBackendClient.Instance) is not { } client) return;
        (generation, pending) = (generation + 1, 2);
        Probe(client, CupTab.Live, reply => live = reply.available);
        Probe(client, CupTab.Upcoming, reply => upcoming = reply.available);
    }

    protected override void OnEnable()
    {
        Apply();
        view?.refresh.Clicked.Add(CheckAvailability);
        CheckAvailability();
    }

    protected override void OnDisable()
    {
        (generation, pending) = (generation + 1, 0);
        view?.refresh.Clicked.Remove(CheckAvailability);
    }

    protected override void OnLateUpdate()
    {
        if (view == null || !Node.IsShown) return;
        Apply();
        if (pending == 0 && App.Clock.RealTime >= nextProbe) CheckAvailability();
        if (pending == 0) SelectVisibleTab(view);
    }

    void Probe(LudoMivelBackendClient client, CupTab tab, Action<MivelCupResponse> learn)
    {
        var sent = generation;
        client.Get(MivelCupReferenceView.BuildEventPath(tab), result =>
        {
            // A reply of an older probe must not lower the count, which OnDisable has already set
            // to 0.
            if (!IsActiveAndEnabled || sent != generation) return;
            if (result.Success && Json.Read<MivelCupResponse>(result.Body) is { success: true } reply)
            {
                learn(reply);
                view?.Notice(tab, reply);
            }
            // A failed reply counts as well, and the last known answer stays.
            pending--;
        });
    }

    /// <summary>
    /// With live false and upcoming true, Live gives way to Upcoming; with both false, to Results.
    /// SelectTab does nothing while the view is busy, so the next late update tries again.
    /// </summary>
    void SelectVisibleTab(MivelCupReferenceView cup)
    {
        if ((cup.ReferenceTab, live, upcoming) is (CupTab.Live, false, _) or (CupTab.Upcoming, _, false))
            cup.SelectTab(live == true ? CupTab.Live : upcoming == true ? CupTab.Upcoming : CupTab.Results);
    }
}
