namespace LudoMivel.Game;

/// <summary>Opens Play Free from its floating button, and gives that its look.</summary>
[Single]
public sealed class LudoMivelAAAPlayFreeOpenButton : Component
{
    public static void OpenPlayFree() => Find.First<LudoMivelAAAHomeController>(inactive: true)?.OpenPlayFree();

    protected override void OnWake() => Get<Button>()?.Clicked.Add(OpenPlayFree);

    protected override void OnEnable() => LudoMivelAAAPlayFreeFloatingVisualUtility.PolishFloatingButton(Node);

    protected override void OnDestroy() => Get<Button>()?.Clicked.Remove(OpenPlayFree);
}
