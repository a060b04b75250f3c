namespace LudoMivel.Game.Legacy;

/// <summary>
/// The cup's name in two colours, at its own size.
/// <see cref="LudoMivelLocalCupTitleExactClassicMatchV1"/> replaced it; shown in "Legacy.Cup.Titles".
/// </summary>
[Single, Order(32000)]
public sealed class LudoMivelLocalCupExactPrototypeTitleV2 : CupTitle
{
    public string SecondLineColorHex = "#FFD400";

    protected override string Format(string text) => Coloured(text, SecondLineColorHex);

    protected override void Style(Label title) => (title.Markup, title.Color) = (true, Color.White);
}
