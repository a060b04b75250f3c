namespace LudoMivel.Game;

/// <summary>The colours of an entry card in the Duel grid.</summary>
[Single, Order(25500), Needs(typeof(Button))]
public sealed class LudoMivelAAAClassicDuelEntryColorState() : EntryColorState("ClassicEntryCheck", Usual)
{
    static readonly EntryColors Usual = new(
        Hover: Color.Hex("#2A210C"), Pressed: Color.Hex("#4A3500"), Active: Color.Hex("#765000"),
        ActiveHover: Color.Hex("#855A00"), Accent: Color.Hex("#F5A623"));
}
