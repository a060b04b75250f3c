namespace LudoMivel.Game;

/// <summary>The colours of a row that can be chosen.</summary>
public readonly record struct ChoiceLook(Color Top, Color Bottom, Color Rim)
{
    public static readonly ChoiceLook
        Plain = Of("#19334D", "#0C1C31", "#47637F"),
        ChosenCountry = Of("#35414B", "#192A3B", "#F2CE75"),
        ChosenLanguage = Of("#283E50", "#10253B", "#F0D287");

    public void Paint(ProfileCardSurface face) =>
        (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) = (Top, Bottom, Rim);

    static ChoiceLook Of(string top, string bottom, string rim) =>
        new(Color.Hex(top), Color.Hex(bottom), Color.Hex(rim));
}
