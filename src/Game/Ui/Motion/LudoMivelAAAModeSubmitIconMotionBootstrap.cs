/*
 * Finds the supported buttons by name, inactive ones included, and puts the motion component on
 * them. Enabling it and every later scene load start Settle, which searches once in each of the
 * next three frames, so buttons built a little after the load are found too.
 */
namespace LudoMivel.Game;

/// <summary>Gives the modes' main buttons their motion, in the first frames after every scene load.</summary>
public sealed class LudoMivelAAAModeSubmitIconMotionBootstrap : Component
{
    public static readonly IReadOnlyList<string> SupportedButtons =
        [.. LudoMivelAAAModeSubmitIconMotion.Parts.Select(row => row.Button)];

    protected override void OnEnable()
    {
        App.Scenes.Loaded += OnSceneLoaded;
        Run(Settle());
    }

    protected override void OnDisable() => App.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene, SceneMode mode) => Run(Settle());

    static IEnumerator Settle()
    {
        for (var pass = 0; pass < 3; pass++)
        {
            yield return null;
            AttachSupportedButtons();
        }
    }

    static void AttachSupportedButtons()
    {
        var added = 0;
        for (var i = 0; i < SupportedButtons.Count; i++)
            foreach (var node in Find.Named(SupportedButtons[i], inactive: true))
            {
                if (node.Get<Button>() is null) continue;
                // Counted before the component is added, so a repeated pass over the same buttons
                // logs nothing.
                if (node.Get<LudoMivelAAAModeSubmitIconMotion>() is null) added++;
                // Repeated for buttons that already have the motion, to pick up an icon or arrow
                // that was missing before.
                node.GetOrAdd<LudoMivelAAAModeSubmitIconMotion>().Configure();
            }
        if (added > 0) Log.Info($"[ModeSubmitIconMotion] Attached icon animation to main mode buttons={added}");
    }
}
