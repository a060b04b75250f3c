using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The glow, the dice dots and the black cover of the country pages that never stand still.</summary>
public abstract class MovingCountryPage : Component
{
    public string nextSceneName = SceneNames.Language;
    [MayBeEmpty] public FadeGroup? blackFade, glowOrbGroup;
    [MayBeEmpty] public Box? glowOrb;
    [MayBeEmpty] public Box?[] diceDotGroups = [];

    /// <summary>In the order of the dots.</summary>
    [MayBeEmpty] public FadeGroup?[] diceDotCoreGroups = [], diceDotGlowGroups = [];

    private protected RestingPlaces Rests { get; } = new();

    protected override void OnWake()
    {
        Rests.Record([glowOrb, .. diceDotGroups]);
        blackFade?.Alpha = 0;
        blackFade?.SetTouchable(false);
    }

    protected void ShowDot(int index, float angle, Vector2 reach, float core, float glow)
    {
        Rests.Shift(diceDotGroups[index], reach.X * MathF.Cos(0.72f * angle), reach.Y * MathF.Sin(angle));
        if (index < diceDotCoreGroups.Length) diceDotCoreGroups[index]?.Alpha = Clamp01(core);
        if (index < diceDotGlowGroups.Length) diceDotGlowGroups[index]?.Alpha = Clamp01(glow);
    }

    protected IEnumerator Darken(float seconds, Func<float, float> ease, bool real)
    {
        blackFade?.TakesHits = true;
        if (blackFade is { } cover) yield return Over(seconds, share => cover.Alpha = ease(share), real);
    }
}
