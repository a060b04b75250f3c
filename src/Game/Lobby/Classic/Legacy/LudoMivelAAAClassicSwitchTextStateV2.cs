namespace LudoMivel.Game.Legacy;

/// <summary>
/// Colours only a tab's label. <see cref="LudoMivelAAAClassicModeSwitchState"/> replaced it; shown in
/// "Legacy.Classic.Tabs".
/// </summary>
[Single, Order(25000)]
public sealed class LudoMivelAAAClassicSwitchTextStateV2 : RoleSwitch
{
    public StateColors Texts { get; set; } = new(Color.White, Ink, Ink, Ink, Ink);

    public override void Apply() => Caption?.Color = Pick(Texts);
}
