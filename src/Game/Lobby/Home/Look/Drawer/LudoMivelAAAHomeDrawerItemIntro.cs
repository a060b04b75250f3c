namespace LudoMivel.Game;

/// <summary>Fades the drawer's rows in, one after another.</summary>
[Single]
public sealed class LudoMivelAAAHomeDrawerItemIntro : Component
{
    const float InitialDelay = 0.02f, Stagger = 0.03f, Duration = 0.34f;

    [MayBeEmpty] public FadeGroup?[] Items { get; set; } = [];

    public void Play()
    {
        if (!IsActiveAndEnabled) return;
        StopAllRoutines();
        foreach (var (place, item) in Items.Index())
            if (item != null) Run(FadeIn(item, InitialDelay + Stagger * place));
    }

    /// <summary>A drawer that is shut halfway must not keep its rows small or faint.</summary>
    protected override void OnDisable()
    {
        foreach (var item in Items)
            if (item != null) Show(item, 1);
    }

    static IEnumerator FadeIn(FadeGroup item, float delay)
    {
        Show(item, 0);
        yield return Wait.RealSeconds(delay);
        yield return UIEase.Tween(item, Duration, share => Show(item, share), Ease.Out);
    }

    static void Show(FadeGroup item, float share) => (item.Alpha, item.Box.Scale) = (share, new(0.98f + 0.02f * share));
}
