/*
 * Gives an older wallet one delayed layout pass and then has both controllers repaint. OnEnable
 * counts a baked or authored wallet as done, switches itself off where there is no functional
 * layout, and otherwise starts the pass once. An owner that has done the layout calls
 * MarkLayoutAppliedByOwner.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays an older wallet out once, unless its owner has. The authored screen needs none; shown in "Legacy.Wallet.Panel".
/// </summary>
[Single]
public sealed class LudoMivelAAAWalletPanelLayoutDriver : Component
{
    Routine? pending;
    bool layoutAppliedInPlayMode, bakedWalletSceneMode;

    public void MarkLayoutAppliedByOwner()
    {
        layoutAppliedInPlayMode = true;
        // Also ends a pass that is still waiting, which would otherwise scroll the owner's layout
        // back to the top.
        Stop(pending);
    }

    public void ConfigureBakedWalletSceneMode(bool isBaked)
    {
        bakedWalletSceneMode = isBaked;
        if (isBaked) MarkLayoutAppliedByOwner();
    }

    protected override void OnEnable()
    {
        if (bakedWalletSceneMode || HasWalletV3Layout(Node)) MarkLayoutAppliedByOwner();
        else if (!HasFunctionalWalletLayout(Node)) Enabled = false;
        else if (!layoutAppliedInPlayMode) (layoutAppliedInPlayMode, pending) = (true, Run(LayOutSoon()));
    }

    IEnumerator LayOutSoon()
    {
        yield return Frames.Pass(2);
        EnsureWalletLayoutVisible(Node, scrollToTop: true);
        Get<LudoMivelAAAWalletPanelController>()?.RefreshSelectedVisuals();
        Get<LudoMivelAAAWalletFunctionalController>()?.RefreshSelectedVisuals();
    }
}
