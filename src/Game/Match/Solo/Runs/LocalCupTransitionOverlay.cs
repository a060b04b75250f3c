namespace LudoMivel.Game;

/// <summary>What a run shows between its scenes: that it loads, or the two ways out of a start that failed.</summary>
public sealed class LocalCupTransitionOverlay : Component
{
    public const string RootName = nameof(LocalCupTransitionOverlay);

    RunCard card = null!;
    Routine? autoHome;

    static LocalCupTransitionOverlay? Existing => Find.First<LocalCupTransitionOverlay>(inactive: true);

    public static void Show(string? title, string? message, float minimumSeconds = 0) =>
        Open().card.Show(title.Or("LOCAL CUP"), message.Or("Loading..."));

    public static void ShowRecovery(string? title, string? message, Action? tryAgain, Action? goHome,
        float autoHomeSeconds = 0, string? tryAgainLabel = null, string? goHomeLabel = null)
    {
        var overlay = Open();
        overlay.card.Show(title.Or("Local Cup could not start"),
            message.Or("Your entry is safe. Please try again or return Home."),
            new(tryAgainLabel.Or("Try Again"), () => Close(tryAgain)),
            new(goHomeLabel.Or("Go Home"), () => Close(goHome)));
        if (autoHomeSeconds > 0) overlay.autoHome = overlay.Run(CloseAfter(Math.Max(1, autoHomeSeconds), goHome));
    }

    public static void UpdateMessage(string? message)
    {
        if (Existing is { Node.Active: true } overlay) overlay.card.Say(message.Or("Loading..."));
    }

    public static void Hide()
    {
        if (Existing is not { } overlay) return;
        overlay.autoHome?.Stop();
        overlay.Node.Active = false;
    }

    public static void MarkHomeNoticeAndLoadHome(string? title, string? message, string? homeScene)
    {
        if (!RunScenes.TryLoad(homeScene, SceneNames.Home))
            Log.Warning($"[LocalCupStart] Home scene missing from Build Settings: {homeScene}");
    }

    static LocalCupTransitionOverlay Open()
    {
        var overlay = Existing ?? Build();
        Stage.InputIfMissing();
        overlay.autoHome?.Stop();
        overlay.Node.Active = true;
        return overlay;
    }

    static LocalCupTransitionOverlay Build()
    {
        var root = new Node(RootName).Layered(CanvasOrders.SoloRecovery);
        root.KeepAcrossLoads();
        return root.Add<LocalCupTransitionOverlay>(overlay => overlay.card = new(root, new()));
    }

    static void Close(Action? then)
    {
        Hide();
        then?.Invoke();
    }

    static IEnumerator CloseAfter(float seconds, Action? then)
    {
        yield return Wait.RealSeconds(seconds);
        Close(then);
    }
}
