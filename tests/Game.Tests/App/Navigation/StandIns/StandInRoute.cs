/*
 * Stands in for the controllers of feature scenes: it keeps the state and tap time it is given,
 * and shows or hides its canvas through the shared visibility helper. Initialize and Focus take
 * the same path, so a new scene and one that returns from the cache end up alike. The wallet, shop
 * and pay variants change the drawing order or add the calls of their own interfaces.
 */
namespace LudoMivel.Game.Tests;

/// <summary>The least that a feature scene's controller does.</summary>
public class StandInRoute<TState> : Component, IRouteScene<TState> where TState : new()
{
    public TState State { get; set; } = new();

    public float TapTime { get; private set; }

    public bool HasSheet { get; set; }

    public bool Throws { get; set; }

    protected virtual int Order => CanvasOrders.Route;

    public bool Initialize(LudoMivelSceneNavigator navigator, HomeLobby home, TState state, float tapTime) =>
        Focus(state, tapTime);

    public bool Focus(TState state, float tapTime)
    {
        // Thrown before anything is assigned, so a failed focus leaves the state, tap time and
        // canvas as they were.
        if (Throws) throw new InvalidOperationException("broken");
        (State, TapTime) = (state, tapTime);
        // Must follow the assignment of State: StandInPay works out Order from State.ParentRoute,
        // and would otherwise use the parent of the visit before.
        Get<Canvas>()!.Order = Order;
        LudoMivelAdditiveSceneCacheVisibility.ApplyFocusShow(Get<Canvas>(), null);
        return true;
    }

    public TState CaptureState() => State;

    public void HideForCache() => LudoMivelAdditiveSceneCacheVisibility.ApplyCachedHide(Get<Canvas>(), null);

    public void PrepareForUnload() { }

    public bool TryHandleBack()
    {
        var had = HasSheet;
        HasSheet = false;
        return had;
    }
}

public sealed class StandInWallet : StandInRoute<LudoMivelWalletSceneState>, IWalletScene
{
    public List<string> Offers { get; } = [];

    public void ApplyDepositOffer(int offerId, string minDeposit, string currencyCode) =>
        Offers.Add(FormattableString.Invariant($"{offerId} {minDeposit} {currencyCode}"));
}

public sealed class StandInShop : StandInRoute<LudoMivelMivelShopSceneState>, IMivelShopScene
{
    public bool IsBuying { get; set; }

    protected override int Order => CanvasOrders.MivelShop;

    /// <summary>
    /// Refuses while a test has IsBuying set, whatever notifyPlayer says.
    /// </summary>
    public bool CanCloseMivelShop(bool notifyPlayer) => !IsBuying;
}

public sealed class StandInPay : StandInRoute<LudoMivelMivelPaySceneState>
{
    protected override int Order =>
        State.ParentRoute == LudoMivelMivelPayParentRoute.Wallet ? CanvasOrders.MivelPayOverWallet : CanvasOrders.Route;
}
