namespace LudoMivel.Game.Legacy;

/// <summary>Keeps an older language page in the safe area, and its background on the whole screen.</summary>
[Order(62000)]
public sealed class SettingsLanguageFullPage : Component
{
    [MayBeEmpty] public Box? background;

    public void Fit()
    {
        HomePrototypeLayout.PhysicalSafe(Box);
        HomePrototypeLayout.CanvasBounds(background);
    }

    protected override void OnLateUpdate() => Fit();
}
