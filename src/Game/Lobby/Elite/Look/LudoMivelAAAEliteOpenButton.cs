namespace LudoMivel.Game;

/// <summary>Opens Play Free from a floating button. The look of Play Free's own button: Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAEliteOpenButton : Component
{
    public static void OpenPlayFree() => Find.First<LudoMivelAAAHomeController>(inactive: true)?.OpenPlayFree();

    protected override void OnWake() => Get<Button>()?.Clicked.Add(OpenPlayFree);

    protected override void OnEnable() => LudoMivelAAAElitePanelVisualUtility.PolishFloatingButtonNear(Node);

    protected override void OnDestroy() => Get<Button>()?.Clicked.Remove(OpenPlayFree);
}
