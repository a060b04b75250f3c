namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the page of cards in the safe area. <see cref="CountryPrototypeView"/> replaced it; shown in
/// "Legacy.Country.Cards".
/// </summary>
[Single]
public sealed class RealMoneyCountryView : Component
{
    public Box? SafeArea { get; set; }

    public void Fit() => ActivityPrototypeLayout.Safe(SafeArea);

    protected override void OnEnable() => Fit();

    protected override void OnUpdate() => Fit();
}
