using static LudoMivel.Game.Legacy.LudoMivelAAARewardsCenterPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the tabbed rewards centre out two frames after it is shown, and when its size changes.</summary>
[Single]
public sealed class LudoMivelAAARewardsCenterPanelLayoutDriver : Component
{
    Vector2 size;
    int dueFrame;

    protected override void OnEnable() =>
        (Enabled, size, dueFrame) = (HasFunctionalRewardsLayout(Node), Box.Size, App.Clock.Frame + 2);

    protected override void OnLateUpdate()
    {
        if (App.Clock.Frame != dueFrame && size == Box.Size) return;
        size = Box.Size;
        EnsureRewardsLayoutVisible(Node, scrollToTop: true);
    }
}
