namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the page of cards in the safe area. <see cref="CountryPrototypeView"/> replaced it; shown in
/// "Legacy.Country.Cards".
/// </summary>
public sealed class RealMoneyCountryView : Component
{
    public Box? SafeArea { get; set; }

    protected override void OnLateUpdate() => ActivityPrototypeLayout.Safe(SafeArea);
}
