namespace LudoMivel.Game;

/// <summary>The cup's name as Classic sets its title: white over a yellow second line.</summary>
[Single, Order(25860)]
public sealed class LudoMivelLocalCupTitleExactClassicMatchV1 : CupTitle
{
    public string LineTwoColorHex = "#FFD400";
    public float ExactClassicFontSize = 33, ExactClassicLineSpacing = -6;

    protected override string Format(string text) => Coloured(text, LineTwoColorHex);

    protected override void Style(Label title)
    {
        (title.Markup, title.Font, title.AutoSize, title.Size) = (true, Font.Bold, false, ExactClassicFontSize);
        (title.Align, title.LineSpacing, title.CharacterSpacing) = (TextAlign.TopLeft, ExactClassicLineSpacing, 0);
        (title.WordSpacing, title.Wrap, title.Overflow, title.Color) = (0, true, TextOverflow.Free, Color.White);
    }

    protected override void OnEnable()
    {
        Node.Parent?.MaybeChild("CupTitleDepth3D")?.Active = false;
        Node.Parent?.MaybeChild("CupTitleVisualGroup")?.Active = false;
        base.OnEnable();
    }
}
