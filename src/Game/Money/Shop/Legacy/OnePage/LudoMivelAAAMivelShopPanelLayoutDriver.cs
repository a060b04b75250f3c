/*
 * On enable, waits one frame and then lays the panel out from the top, or switches itself off when
 * the functional layout is missing; on disable it drops the wait.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the one-page shop panel out a frame after it is shown.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopPanelLayoutDriver : Component
{
    Routine? pending;
    /// <summary>
    /// Set before the next enable, the flag keeps OnEnable from scheduling a pass.
    /// </summary>
    bool bakedMivelShopSceneMode;

    public void ConfigureBakedMivelShopSceneMode(bool enabled)
    {
        bakedMivelShopSceneMode = enabled;
        if (enabled) Stop(pending);
    }

    protected override void OnEnable()
    {
        if (bakedMivelShopSceneMode || LudoMivelMivelShopFreshLayoutMarker.Marks(Node)) return;
        if (HasFunctionalMivelShopLayout(Node)) pending = Run(ApplyNextFrame());
        else Enabled = false;
    }

    protected override void OnDisable() => Stop(pending);

    IEnumerator ApplyNextFrame()
    {
        yield return null;
        EnsureMivelShopLayoutVisible(Node, scrollToTop: true);
    }
}
