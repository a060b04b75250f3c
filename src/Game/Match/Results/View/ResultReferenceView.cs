namespace LudoMivel.Game;

/// <summary>
/// Shows the result that the panel below it holds on a page of its own, and hands every tap back to that panel.
/// </summary>
[Order(40000)]
public sealed class ResultReferenceView : Component, IScreenOwner
{
    const double PaintPause = 0.1;

    LudoMivelAAAResultPanelModel? last;
    double nextPaint;

    /// <summary>None in a preview.</summary>
    [MayBeEmpty]
    public LudoMivelAAAResultPanelController? Source { get; set; }

    public FadeGroup? Group { get; set; }

    public ResultLook Look { get; set; } = null!;

    public ResultCupEvent Cup { get; } = new();

    public bool IsHomeReady => Source?.ReferenceHomeButton is { Interactable: true };

    public bool IsPrimaryReady => Source?.ReferencePrimaryButton is { Interactable: true };

    /// <summary>With the seconds that are left until the panel goes home by itself.</summary>
    public string HomeCaption => Source?.ReferenceHomeButton?.Node.GetBelow<Label>(inactive: true)?.Text.Or("Home")
        ?? "Home";

    ScreenKind IScreenOwner.Screen => Look is ResultPrototypeLayout ? ScreenKind.Result : ScreenKind.None;

    Font? IScreenOwner.FontFor(Label text) => (Look as ResultPrototypeLayout)?.FontFor(text);

    /// <summary>Shows a result that no panel holds, so that a page can be looked at alone.</summary>
    public void Preview(LudoMivelAAAResultPanelModel model, bool isCup)
    {
        Show(true);
        Look.Paint(this, model, isCup, isPreview: true);
        Look.Tick();
    }

    /// <summary>Whether a result is a run in the MivelCup that the player entered last.</summary>
    public static bool Mivel(LudoMivelAAAResultPanelModel? model)
    {
        if (model is not { IsTournament: true }) return false;
        if (Has(model.PanelTitle, "Global Combat") || Has(model.PanelKicker, "Global Combat")) return false;
        return Has(model.PanelTitle, "Mivel Cup")
            || GlobalCombatSessionData.HasData && GlobalCombatSessionData.EventId == StoredEvent;

        static bool Has(string text, string words) => text.Contains(words, StringComparison.OrdinalIgnoreCase);
    }

    public void Primary()
    {
        if (!Mivel(last)) Source?.ReferencePrimary();
        else if (Look is ResultPrototypeLayout) ReturnToCup(leaders: true);
        else if (Cup.IsLoading) return;
        else if (Cup.IsUnavailable || Cup.ReferenceCup is not null) ReturnToCup(leaders: Cup.IsUnavailable);
        else Cup.RefreshCup();
    }

    /// <summary>Home, and there back into the cup: to its leaderboard or to the next attempt.</summary>
    public void ReturnToCup(bool leaders)
    {
        if (!IsHomeReady) return;
        MivelCupReferenceView.QueueResultReturn(Cup.EventId, leaders);
        Source!.ReferenceHome();
    }

    public void PrototypeBack() => Source?.ReferenceHome();

    public void OpenPrototypeSupport() => NativeSupportRoute.OpenFromResult(Source?.Node);

    protected override void OnWake()
    {
        Show(false);
        Look.Home.Clicked.Add(PrototypeBack);
        Look.Primary.Clicked.Add(Primary);
    }

    protected override void OnLateUpdate()
    {
        if (Source.OrNull() is not { } panel) return;
        var model = panel.LastShowSucceeded ? panel.ReferenceModel : null;
        Show(model is not null);
        if (model != last) Begin(model);
        if (model is null) return;
        if (App.Clock.UnscaledTime >= nextPaint)
        {
            nextPaint = App.Clock.UnscaledTime + PaintPause;
            Look.Paint(this, model, Mivel(model), isPreview: false);
        }
        Look.Tick();
    }

    protected override void OnDisable() => Begin(null);

    static int StoredEvent => App.Settings.GetInt("MCC_EVENT_ID", -1);

    void Begin(LudoMivelAAAResultPanelModel? model)
    {
        (last, nextPaint) = (model, 0);
        Cup.Follow(Mivel(model) ? StoredEvent : 0);
        if (model is null) Look.Reset();
    }

    void Show(bool visible)
    {
        if (Group.OrNull() is not { } group) return;
        group.Alpha = visible ? 1 : 0;
        group.Interactable = group.TakesHits = visible;
    }
}
