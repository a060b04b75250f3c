namespace LudoMivel.Game;

/// <summary>The colours of an entry card in the Arena grid.</summary>
[Single, Order(25500), Needs(typeof(Button))]
public sealed class LudoMivelAAAClassicArenaEntryColorState() : EntryColorState("ClassicEntryCheck", Usual)
{
    static readonly EntryColors Usual = new(
        Hover: Color.Hex("#934918"), Pressed: Color.Hex("#5F2B0D"), Active: Color.Hex("#7A3A12"),
        ActiveHover: Color.Hex("#934918"), Accent: Color.Hex("#D96B22"));
}
