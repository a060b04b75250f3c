/*
 * Shows and hides a support screen's modal root and wires the buttons that do so. Subclasses name
 * the floating button, say what opening does and find the modal in Resolve, which runs before each
 * showing and closing. Waking closes the modal and then adds the listeners, which are removed on
 * destruction. While enabled, the component rechecks the floating button after each scene load.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Opens and closes an older support screen as a modal, and keeps its floating button off the board.</summary>
public abstract class SupportAccess : Component
{
    public const string MatchIssue = "My match had an issue. Please help me check it.";

    [MayBeEmpty] public Node? modalRoot;
    [MayBeEmpty] public Button? floatingButton, settingsButton, closeButton, dimmerButton;
    public bool hideFloatingButtonInGameplayScenes = true;
    public string[] gameplaySceneNames = ["GameplayScene", "GameplayClean", "Gameplay", "GameScene"];

    protected abstract string[] FloatingNames { get; }

    public abstract void OpenSupport();

    public void CloseSupport()
    {
        Resolve();
        modalRoot.OrNull()?.Active = false;
    }

    /// <summary>
    /// Runs on each opening and closing, and first on waking, so it has to bear being repeated.
    /// </summary>
    protected abstract void Resolve();

    protected void ShowModal()
    {
        // With no modal root found, the component's own node is shown instead. CloseSupport has no
        // such fallback.
        Resolve();
        (modalRoot.OrNull() ?? Node).ShowOnTop();
    }

    /// <summary>Makes this the modal, and answers its panel, which is added where there is none.</summary>
    protected T Adopt<T>(Node root) where T : Component, new()
    {
        modalRoot = root;
        // A node under an inactive parent stays unseen, so the parents are switched on; Skip(1)
        // leaves the root's own state alone.
        foreach (var above in root.SelfAndAbove().Skip(1)) above.Active = true;
        return root.GetBelow<T>(inactive: true) ?? root.Add<T>();
    }

    protected void CloseBy(Button? button)
    {
        if (button is null) return;
        // Taking the listener off the former button first keeps a replaced button from closing the
        // modal. A null argument leaves the former one in place.
        closeButton?.Clicked.Remove(CloseSupport);
        (closeButton = button).Clicked.AddOnce(CloseSupport);
    }

    protected override void OnWake()
    {
        // Comes first because Resolve, which it calls, may supply the buttons that are wired
        // below.
        CloseSupport();
        RefreshFloatingButton();
        floatingButton?.Clicked.AddOnce(OpenSupport);
        settingsButton?.Clicked.AddOnce(OpenSupport);
        dimmerButton?.Clicked.AddOnce(CloseSupport);
        CloseBy(closeButton);
    }

    protected override void OnEnable()
    {
        App.Scenes.Loaded += SceneLoaded;
        // Scene loads go unheard while this is disabled, so the button is checked again here.
        RefreshFloatingButton();
    }

    protected override void OnDisable() => App.Scenes.Loaded -= SceneLoaded;

    protected override void OnDestroy()
    {
        floatingButton?.Clicked.Remove(OpenSupport);
        settingsButton?.Clicked.Remove(OpenSupport);
        closeButton?.Clicked.Remove(CloseSupport);
        dimmerButton?.Clicked.Remove(CloseSupport);
    }

    void SceneLoaded(Scene scene, SceneMode mode) => RefreshFloatingButton();

    void RefreshFloatingButton()
    {
        if (floatingButton == null) floatingButton = OlderSupportWords.InScenes(FloatingNames)?.Get<Button>();
        // With hiding on, the scene "Gameplay" gives false or false, so the button hides; a scene
        // not in the list shows it. With hiding off it shows in each scene.
        floatingButton?.Node.Active = !hideFloatingButtonInGameplayScenes
            || !gameplaySceneNames.Any(name => name.SameAs(App.Scenes.Active?.Name ?? ""));
    }
}
