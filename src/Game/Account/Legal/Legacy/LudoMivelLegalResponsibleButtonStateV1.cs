namespace LudoMivel.Game.Legacy;

/// <summary>
/// Blends a button to the colours of its role. <see cref="PrototypeButtonFace"/> replaced it; shown in
/// "Legacy.Legal.V3".
/// </summary>
[Single, Order(32300)]
public sealed class LudoMivelLegalResponsibleButtonStateV1 : PointerAware
{
    static readonly string[] SecondaryWords = ["Sub", "Kicker", "Body", "Note", "Description"];

    // In the order of the roles; each colour normal, hovered and pressed.
    static readonly Palette[] Palettes =
    [
        new("151515 22201A 0B0B0B", "8A6500 C89200 6A4D00", "FFFFFF FFD400 FFD400", "FFFFFF FFD400 FFD400"),
        new("090909 15110A 050505", "8A6500 C89200 6A4D00", "FFFFFF FFFFFF FFF1C2", "AAA39B D4CCC4 B8AB9A"),
        new("FFD400 FFE04D C99700", "FFE77A FFFFFF A77A00", "0D0B02 0D0B02 FFFFFF", "0D0B02 0D0B02 FFFFFF"),
        new("7C231D A82F26 531612", "D25A50 FF867C 8F322C", "FFFFFF FFFFFF FFFFFF", "FFFFFFC7 FFFFFFC7 FFFFFFC7"),
    ];

    public Role role = Role.Card;
    public float colorSpeed = 20;

    public enum Role { Header, Card, PrimaryGold, Danger }

    int State => Get<Button>() is { Interactable: false } ? 0 : IsPressed ? 2 : IsInside ? 1 : 0;

    protected override void OnEnable()
    {
        base.OnEnable();
        Blend(1);
    }

    protected override void OnLateUpdate() => Blend(1 - MathF.Exp(-Math.Max(colorSpeed, 1) * App.Clock.UnscaledStep));

    protected override void ShowState() { }

    void Blend(float share)
    {
        var (palette, state) = (Palettes[(int)role], State);
        if (Get<Picture>() is { } face) face.Color = Near(face.Color, palette.Face[state], share);
        if (Get<Outline>() is { } edge) edge.Color = Near(edge.Color, palette.Edge[state], share);
        foreach (var text in Node.EachBelow<Label>())
            text.Color = (IsSecondary(text.Node.Name) ? palette.Secondary : palette.Primary)[state];
    }

    /// <summary>Arrives in the end, so that a button at rest is not drawn again.</summary>
    static Color Near(Color now, Color wanted, float share) =>
        Math.Abs(now.R - wanted.R) + Math.Abs(now.G - wanted.G) + Math.Abs(now.B - wanted.B) < 0.004f
            ? wanted
            : now.Blend(wanted, share);

    static bool IsSecondary(string name)
    {
        foreach (var word in SecondaryWords)
            if (name.Contains(word, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    sealed class Palette(string face, string edge, string primary, string secondary)
    {
        public readonly Color[] Face = Of(face), Edge = Of(edge), Primary = Of(primary), Secondary = Of(secondary);

        static Color[] Of(string colours) => [.. colours.Split(' ').Select(hex => Color.Hex("#" + hex))];
    }
}
