/*
 * Drives home's network card from the signal that the floating pill publishes. OnUpdate reads that
 * signal at intervals and lets the shown colour glide towards it; Show, run before each draw,
 * paints the card and hides the pill. On other scenes the card is transparent and the pill is left
 * alone. OnDisable undoes the subscriptions of OnEnable and may bring the pill back.
 */
namespace LudoMivel.Game;

/// <summary>A wide card that stands in for the pill on home and shows the pill's signal.</summary>
[Single, Order(36100)]
public sealed class LudoMivelPremiumNetworkIndicator : Component
{
    const double RefreshSeconds = 0.2;

    NetworkCard? card;
    FadeGroup? pill;
    ConnectivitySignal target;
    Color displayed;
    double nextRefreshAt;

    /// <summary>Read when the card is switched on.</summary>
    public NetworkCardLook Look { get; set; } = new();

    public string HomeScene { get; set; } = SceneNames.Home;

    bool IsHome => HomeScene.Equals(App.Scenes.Active?.Name, StringComparison.OrdinalIgnoreCase);

    protected override void OnEnable()
    {
        card = Node.Child("NetworkCard") is { } node ? new(node, Look) : null;
        pill = Find.First<LudoMivelFloatingConnectivityIndicator>()?.Node.MaybeChild(PillParts.BodyName)
            ?.Get<FadeGroup>();
        App.Scenes.ActiveChanged += OnActiveSceneChanged;
        App.Frame.BeforeDraw += Show;
        Jump();
    }

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime >= nextRefreshAt) RefreshState();
        // The exponent makes the glide independent of the frame rate: a step of 1/60 s covers
        // about 18% of the remaining way, and a quarter of a second about 95%.
        displayed = displayed.Blend(target.Color, 1 - MathF.Exp(-12 * App.Clock.UnscaledStep));
    }

    protected override void OnDisable()
    {
        App.Scenes.ActiveChanged -= OnActiveSceneChanged;
        App.Frame.BeforeDraw -= Show;
        // The pill knows best whether the scene that is active now has room for it.
        var judge = pill.OrNull()?.Node.GetAbove<LudoMivelFloatingConnectivityIndicator>();
        if (judge != null && judge.ShouldShowOnScene(App.Scenes.Active)) pill!.Alpha = 1;
    }

    void OnActiveSceneChanged(Scene? before, Scene now) => Jump();

    /// <summary>
    /// Takes the new colour at once, so a scene doesn't begin with a glide from an outdated one.
    /// </summary>
    void Jump()
    {
        RefreshState();
        displayed = target.Color;
        Show();
    }

    void RefreshState()
    {
        nextRefreshAt = App.Clock.RealTime + RefreshSeconds;
        target = LudoMivelFloatingConnectivityIndicator.TryGetCurrentSignal(out var bars, out var color, out var state)
            ? new(bars, color, state)
            : ConnectivitySignal.Checking;
    }

    void Show()
    {
        if (Get<FadeGroup>() is { } group)
            (group.Alpha, group.Interactable, group.TakesHits) = (IsHome ? 1 : 0, false, false);
        if (!IsHome) return;
        // Repeated before each draw, so an alpha set on the pill in the meantime doesn't bring it
        // back beside the card.
        pill.OrNull()?.Alpha = 0;
        card?.Show(target with { Color = displayed });
    }
}
