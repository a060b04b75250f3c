namespace LudoMivel.Game;

/// <summary>
/// The shop's route. It may refuse to close, sees its load through, and opens home's own shop when its scene fails.
/// </summary>
public sealed class MivelShopRoute(LudoMivelSceneNavigator navigator)
    : Route<LudoMivelMivelShopSceneState>(navigator, Routes.MivelShop)
{
    public const string PacksTab = "packs";

    bool closeRequestedDuringLoad;

    public override bool OwnsBack => base.OwnsBack || IsClosing;

    /// <summary>Where it was last opened from, whatever its controller has captured since.</summary>
    internal LudoMivelMivelShopParentRoute Parent { get; private set; }

    private protected override bool BlocksOthers => OwnsBack;

    internal bool Open(float tapTime, string? tab, int coinPackId, int offerId, LudoMivelMivelShopParentRoute parent) =>
        Open(tapTime, () =>
        {
            (Parent, closeRequestedDuringLoad) = (parent, false);
            State = State with
            {
                ActiveTab = tab.Or(PacksTab),
                HighlightCoinPackId = coinPackId,
                HighlightOfferId = offerId,
                ParentRoute = parent,
            };
        });

    /// <summary>A refusal is told to the player.</summary>
    internal bool RefusesToClose() =>
        SceneController is IMivelShopScene shop && !shop.CanCloseMivelShop(notifyPlayer: true);

    internal override void Close()
    {
        if (IsClosing || RefusesToClose()) return;
        if (IsLoading) closeRequestedDuringLoad = true;
        else base.Close();
    }

    internal bool ExecuteLegacyFallback(string reason) => FallBack(reason);

    private protected override bool FallBack(string reason)
    {
        using var scope = LudoMivelAdditiveRouteOwnership.BeginLegacyFallbackScope(Traits.Panel, reason);
        return Navigator.Home.OpenLegacyMivelShopFallback(
            State.ActiveTab, State.HighlightCoinPackId, State.HighlightOfferId, TapTime);
    }

    private protected override void Arrive()
    {
        if (closeRequestedDuringLoad) UnloadAsClosed();
        else base.Arrive();
    }

    private protected override void LackController()
    {
        Log.Error($"{Traits.Tag} Loaded MivelShop scene is malformed or failed initialization.");
        Discard("malformed-scene");
    }
}
