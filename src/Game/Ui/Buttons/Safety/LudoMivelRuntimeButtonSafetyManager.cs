/*
 * Gives the buttons of loaded scenes a graphic that takes hits and a LudoMivelRuntimeButtonSafety
 * that knows whether it may animate. Enabling schedules the scenes already there, and the Loaded
 * event those that come later. Each scheduled scene gets its own Repair routine, which passes the
 * buttons it finds, inactive ones too, to RepairButton.
 */
namespace LudoMivel.Game;

/// <summary>Goes over the buttons of every scene that loads, four times, so that each can be hit and answers.</summary>
[Single]
public sealed class LudoMivelRuntimeButtonSafetyManager : Component
{
    /// <summary>
    /// Pauses between passes, not times from the start: the later passes come about 0.5, 2 and 5
    /// seconds after the first.
    /// </summary>
    static readonly Wait[] FollowUps = [Wait.RealSeconds(0.5f), Wait.RealSeconds(1.5f), Wait.RealSeconds(3)];

    static readonly string[] MotionWords =
    [
        "ButtonMotion", "ButtonFX", "ClickPop", "Button3D", "InteractiveFX", "CinematicButton", "HomeControl3D",
        "ButtonState",
    ];

    readonly HashSet<Scene> scheduledScenes = [];
    readonly List<Button> buttons = [];

    public static void Bootstrap() =>
        Resident.Ensure<LudoMivelRuntimeButtonSafetyManager>(nameof(LudoMivelRuntimeButtonSafetyManager));

    /// <summary>Offered: repairs at once what the next pass would.</summary>
    public static void RepairButtonsUnder(Node? root) =>
        root.OrNull()?.AllBelow<Button>(inactive: true).ForEach(RepairButton);

    /// <summary>
    /// May be repeated on the same button: the component is reused, and its animate flag follows
    /// the motion components present now.
    /// </summary>
    public static void RepairButton(Button button)
    {
        EnsureTargetGraphic(button);
        button.Node.GetOrAdd<LudoMivelRuntimeButtonSafety>().Configure(button, !HasExistingMotion(button));
    }

    public static void EnsureTargetGraphic(Button button)
    {
        button.TargetGraphic ??= button.Node.GetBelow<Graphic>(inactive: true);
        button.TargetGraphic?.TakesHits = true;
    }

    /// <summary>A button has one owner of its press motion.</summary>
    public static bool HasExistingMotion(Button button)
    {
        // LudoMivelRuntimeButtonSafety itself matches none of the words. A word that matched it
        // would switch its own animation off at the next pass.
        var components = button.Node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is PressedDepthControl or ClickedMotion
                || components[i].ClassName.HoldsExactly(MotionWords)) return true;
        return false;
    }

    protected override void OnEnable()
    {
        App.Scenes.Loaded += Schedule;
        foreach (var scene in App.Scenes.All) Schedule(scene, SceneMode.Single);
    }

    protected override void OnDisable() => App.Scenes.Loaded -= Schedule;

    void Schedule(Scene scene, SceneMode mode)
    {
        // The set allows one running routine per scene, whichever caller asks.
        if (scheduledScenes.Add(scene)) Run(Repair(scene));
    }

    IEnumerator Repair(Scene scene)
    {
        // The scene's own start-up builds and wires its buttons first.
        yield return null;
        yield return null;
        for (var pass = 0; scene is { IsValid: true, IsLoaded: true }; pass++)
        {
            // The list is shared by the routines of all scenes. That works because it is filled,
            // used and cleared with no yield in between.
            foreach (var root in scene.Roots) root.CollectBelow(buttons, inactive: true);
            foreach (var button in buttons) RepairButton(button);
            buttons.Clear();
            if (pass == FollowUps.Length) break;
            yield return FollowUps[pass];
        }
        scheduledScenes.Remove(scene);
    }
}
