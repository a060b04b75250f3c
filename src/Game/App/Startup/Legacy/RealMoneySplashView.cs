using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a splash in the safe area and lets its dots pulse. <see cref="SplashPrototypeView"/> replaced it; shown in
/// "Legacy.Splash.RealMoney".
/// </summary>
[Single]
public sealed class RealMoneySplashView : Component
{
    static readonly Color Mint = Color.Hex("#70EDB4");

    [MayBeEmpty] public Box? SafeArea;
    [MayBeEmpty] public Picture?[] LoadingDots = [];

    public void Fit() => ActivityPrototypeLayout.Safe(SafeArea);

    protected override void OnEnable() => Fit();

    protected override void OnUpdate()
    {
        Fit();
        var still = App.Settings.GetInt("LudoMivel.ReducedMotion") == 1;
        for (var i = 0; i < LoadingDots.Length; i++)
            LoadingDots[i]?.Color = Mint.WithAlpha(still ? 0.8f : 0.25f + 0.75f * Swell(4 * RealNow - 1.1f * i));
    }
}
