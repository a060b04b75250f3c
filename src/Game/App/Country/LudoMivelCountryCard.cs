namespace LudoMivel.Game;

/// <summary>A country or a language to choose. Its owner decides whether it is the chosen one.</summary>
public sealed class LudoMivelCountryCard : Component
{
    public Button button = null!;
    public ProfileCardSurface face = null!;
    public Label countryNameText = null!, currencyText = null!;
    public Node checkMark = null!;

    public void SetSelected(bool selected)
    {
        var (top, bottom, rim) = selected ? ("#35414B", "#192A3B", "#F2CE75") : ("#19334D", "#0C1C31", "#47637F");
        (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) =
            (Color.Hex(top), Color.Hex(bottom), Color.Hex(rim));
        checkMark.Active = selected;
    }
}
