using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays an older page of the services out a frame after it is shown, or its tab changed.</summary>
[Single, Order(10080)]
public sealed class LudoMivelAAAMivelPayPanelLayoutDriver : Component
{
    public bool bakedMivelPaySceneMode;

    Routine? applyRoutine;

    public void ApplySoon()
    {
        Stop(applyRoutine);
        if (IsActiveAndEnabled && !bakedMivelPaySceneMode && IsLaidOutHere(Node)) applyRoutine = Run(Apply());
    }

    protected override void OnEnable()
    {
        SuppressReloadlyVisualChrome(Node);
        ApplySoon();
    }

    protected override void OnDisable() => Stop(applyRoutine);

    IEnumerator Apply()
    {
        yield return null;
        ApplyMivelPayLayout(Node, scrollToTop: true);
    }
}
