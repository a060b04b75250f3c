namespace LudoMivel.Game;

/// <summary>Opens Play Free from a floating button. It has Elite's look unless it is Play Free's own.</summary>
[Single]
public sealed class LudoMivelAAAEliteOpenButton : Component
{
    public static void OpenPlayFree() => Find.First<LudoMivelAAAHomeController>(inactive: true)?.OpenPlayFree();

    protected override void OnWake() => Get<Button>()?.Clicked.Add(OpenPlayFree);

    protected override void OnEnable()
    {
        if (Node.Name == LudoMivelAAAPlayFreeFloatingVisualUtility.FloatingButtonName
            || Get<LudoMivelAAAPlayFreeOpenButton>() is not null)
            LudoMivelAAAPlayFreeFloatingVisualUtility.PolishFloatingButton(Node);
        else LudoMivelAAAElitePanelVisualUtility.PolishFloatingButtonNear(Node);
    }

    protected override void OnDestroy() => Get<Button>()?.Clicked.Remove(OpenPlayFree);
}
