/*
 * Gives shop rows and tabs their looks and, with UsePersistentSelectedState on, keeps a tab's
 * selection in step with its page. Each late update compares the two before the base class runs
 * its lock, so the lock already sees the new state.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The pack rows and tabs of the coin shop. A tab is chosen for as long as its page is shown.</summary>
[Single, Order(31000)]
public sealed class LudoMivelMivelShopControl3D() : SelectableDepthControl(Rules)
{
    static readonly DepthRules Rules = new()
    {
        Normal = Card.Normal with { Card = Color.Hex("#1A1C18"), Shadow = Amber.WithAlpha(0.2f) },
        Hover = Card.Hover with { Card = Color.Hex("#22241F"), ShadowDistance = new Vector2(0, -5) },
        Pressed = Card.Pressed with { Card = Color.Hex("#F09818") },
        Selected = new(BrandOrange, Brass, Amber.WithAlpha(179 / 255f), drop: 3, speed: 22),
        Lock = DepthLock.Whole,
        Tint = Locked.Tint,
        GuardsZeroScale = true,
        Replaces = [nameof(LudoMivelAAAPanelInteractiveFX)],
    };

    readonly ShopTabPage page = new();

    /// <summary>
    /// Runs before IsInitialized is set, so this only stores the selection; Initialize then shows
    /// it.
    /// </summary>
    protected override void FindParts() => RefreshTabSelectedState();

    protected override void ShowSelection()
    {
        // A held tab keeps its pressed look; the selection shows after release.
        if (!IsPressed) GoTo(RestingState);
    }

    protected override void OnLateUpdate()
    {
        RefreshTabSelectedState();
        base.OnLateUpdate();
    }

    void RefreshTabSelectedState()
    {
        // Without a known page the selection stays as SetSelected left it.
        if (!UsePersistentSelectedState || page.IsShown(Node) is not { } isShown || isShown == IsSelected) return;
        IsSelected = isShown;
        if (!IsPressed) ApplyImmediate(RestingState);
    }
}
