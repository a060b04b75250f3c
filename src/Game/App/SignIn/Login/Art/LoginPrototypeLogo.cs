/*
 * Builds the game's name from stacked labels and sets a tilted crown on it. Build must run first,
 * as it creates the six labels that Apply styles and places. Apply then works in design units
 * through LoginColumn and remembers the unit it last used, so calling it on every layout costs
 * little.
 */
namespace LudoMivel.Game;

/// <summary>The word mark: four copies of the word give it depth, and a crown sits on its second half.</summary>
public sealed class LoginPrototypeLogo : Component
{
    const float Width = 286;

    public Font lettering = Font.Black, symbol = Font.Regular;
    public Label shadow = null!, deepEdge = null!, lightEdge = null!, face = null!, crownEdge = null!, crown = null!;

    float shownUnit;

    /// <summary>Gives an object the six texts, in the order in which they are drawn.</summary>
    public static LoginPrototypeLogo Build(Node node) => node.Add<LoginPrototypeLogo>(logo =>
    {
        Label Layer(string name) => node.Item(name).Write("", 46, logo.lettering, Color.White);
        (logo.shadow, logo.deepEdge, logo.lightEdge) = (Layer("Shadow"), Layer("DeepEdge"), Layer("LightEdge"));
        (logo.face, logo.crownEdge, logo.crown) = (Layer("Face"), Layer("CrownEdge"), Layer("Crown"));
    });

    /// <summary>
    /// Tells the crown's two labels from the word's by reference, since the crown is a symbol with
    /// a font of its own.
    /// </summary>
    public Font FontFor(Label text) => text == crown || text == crownEdge ? symbol : lettering;

    public void Apply(float unit)
    {
        // A change to a font or label after the first call shows once the unit changes too.
        if (unit == shownUnit) return;
        var column = new LoginColumn(shownUnit = unit);
        // The heights fall from 29 to 22, so each later copy sits a little higher and leaves the
        // lower edge of the one beneath it showing.
        Word(shadow, 29, "020B18", "020B18");
        Word(deepEdge, 25, "3489C6", "8E5B14");
        Word(lightEdge, 24, "8FCDFF", "D5A12C");
        Word(face, 22, "F9FCFF", "FFDC70");
        // Has to follow the styling of the face, whose text and size decide the measured width.
        var wide = Math.Min(face.PreferredWidth / unit, Width);
        Crown(crownEdge, -1, "8E5B14");
        Crown(crown, -3, "FFDC70");

        void Word(Label text, float y, string ludo, string mivel)
        {
            Style(text, $"<b><i><color=#{ludo}>Ludo</color><color=#{mivel}>Mivel</color></i></b>", 46, -6.0869565f);
            column.At(text.Box, 0, y - 2.4f, Width, 60);
        }

        void Crown(Label text, float y, string color)
        {
            Style(text, $"<color=#{color}>♛</color>", 28, 0);
            // Follows the word's real width, centred in 286: a word 200 wide puts the crown at 106
            // + 43 = 149.
            column.At(text.Box, 0.53f * wide + (Width - wide) / 2, y - 8.2f, 30, 50);
            text.Box.Turn = 8;
        }

        void Style(Label text, string markup, float size, float spacing)
        {
            (text.Text, text.Font, text.CharacterSpacing, text.Verbatim) = (markup, FontFor(text), spacing, true);
            column.Size(text, size);
        }
    }
}
