using static LudoMivel.Game.Legacy.LudoMivelAAAReferEarnPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the stacked refer panel out two frames after it is shown, and when its size changes.</summary>
[Single]
public sealed class LudoMivelAAAReferEarnPanelLayoutDriver : Component
{
    protected override void OnEnable()
    {
        Enabled = HasFunctionalReferEarnLayout(Node);
        if (Enabled) Run(ApplySoon());
    }

    protected override void OnDisable() => StopAllRoutines();

    protected override void OnResized()
    {
        if (IsActiveAndEnabled) ApplyReferEarnLayout(Node, scrollToTop: true);
    }

    IEnumerator ApplySoon()
    {
        ApplyReferEarnLayout(Node, scrollToTop: true);
        yield return null;
        yield return null;
        ApplyReferEarnLayout(Node, scrollToTop: true);
    }
}
