namespace LudoMivel.Game.Legacy;

/// <summary>
/// A tab that is filled with yellow while active. <see cref="LudoMivelAAAClassicModeSwitchState"/> replaced it; shown
/// in "Legacy.Classic.Tabs".
/// </summary>
[Single, Order(26000)]
public sealed class LudoMivelAAAClassicSwitchFullStateV3 : RoleSwitch
{
    public StateColors Backgrounds { get; set; } = new(
        Color.Hex("#0C0C0C"), Color.Hex("#221A00"), Color.Hex("#F5A623"), Color.Hex("#FFD400"), Color.Hex("#FFC400"));

    public StateColors Texts { get; set; } = new(Color.White, Ink, Ink, Ink, Ink);

    public override void Apply()
    {
        Background?.Color = Pick(Backgrounds);
        Caption?.Color = Pick(Texts);
    }
}
