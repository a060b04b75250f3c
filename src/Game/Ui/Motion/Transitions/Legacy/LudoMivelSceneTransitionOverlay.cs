/*
 * Keeps one dark overlay that is built on first use and survives scene loads. The static entry
 * points run a routine on that instance: it plays the transition sound, fades to dark, loads a
 * scene or waits a moment, and fades back. OnWake must have set up the group before any fade,
 * since Fade reads and writes its alpha.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A fade to dark and back that builds itself, outlives scenes and never takes a touch.</summary>
public sealed class LudoMivelSceneTransitionOverlay : Component
{
    static LudoMivelSceneTransitionOverlay? instance;

    FadeGroup group = null!;

    public static LudoMivelSceneTransitionOverlay Instance =>
        instance.OrNull() ?? new Node("LudoMivelSceneTransitionOverlay").Add<LudoMivelSceneTransitionOverlay>();

    /// <summary>Offered: for scenes without a manager of their own.</summary>
    public static void LoadScene(string sceneName) => Instance.Run(Instance.Load(sceneName));

    public static void PlayFadeOutIn() => Instance.Run(Instance.Pulse());

    protected override void OnWake()
    {
        // A second overlay removes itself before it builds anything.
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        Node.KeepAcrossLoads();
        Node.GetOrAdd<Canvas>().Order = CanvasOrders.SceneTransition;
        Node.GetOrAdd<HitTester>().Enabled = false;
        group = Node.GetOrAdd<FadeGroup>();
        group.Alpha = 0;
        group.SetTouchable(false);
        var dark = new Node("Fade", Node).Add<Picture>();
        dark.Box.Stretch();
        (dark.Color, dark.TakesHits) = (new Color(0.015f, 0.012f, 0.006f), false);
    }

    IEnumerator Load(string sceneName)
    {
        LudoMivelCinematicSfx.PlayTransition();
        yield return Fade(1, 0.22f);
        App.Scenes.Load(sceneName);
        yield return null;
        yield return Fade(0, 0.26f);
    }

    IEnumerator Pulse()
    {
        LudoMivelCinematicSfx.PlayTransition();
        yield return Fade(1, 0.18f);
        // Holds the dark for a moment; with both fades the whole takes about 0.48 seconds.
        yield return Wait.RealSeconds(0.06f);
        yield return Fade(0, 0.24f);
    }

    IEnumerator Fade(float target, float seconds)
    {
        // Fade is no iterator itself, so these lines run when it is called, and it hands back the
        // tween to wait for. The start is whatever alpha the group has then.
        var start = group.Alpha;
        group.TakesHits = target > 0.5f;
        return UIEase.Tween(group, seconds, share => group.Alpha = float.Lerp(start, target, share), Ease.Out);
    }
}
