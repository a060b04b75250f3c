namespace LudoMivel.Game.Legacy;

/// <summary>
/// Colours the plain language page by the choice. <see cref="LanguagePrototypeNativeView"/> replaced it; shown in
/// "Legacy.Language.Reference".
/// </summary>
[Order(32500)]
public sealed class LanguageReferenceView : Component, IScreenOwner
{
    static readonly Color Gold = Color.Hex("#FFD877"), Navy = Color.Hex("#162844"), Ink = Color.Hex("#09090D");
    static readonly Color Soft = Color.Hex("#B0BFD8"), Faint = Color.Hex("#97A9C8");

    static readonly Dictionary<string, Color> Inks = new()
    {
        ["Subtitle"] = Soft,
        ["LanguageNative"] = Soft,
        ["Helper"] = Soft,
        ["Back arrow"] = Color.Hex("#FFDA79"),
        ["ResponsiblePlay"] = Faint,
        ["Summary caption"] = Faint,
        ["LanguageTitle"] = Color.White,
        ["Heading"] = Color.White,
    };

    [MayBeEmpty] public Box? safeArea;
    public LudoMivelLanguageSceneHookup controller = null!;
    public Label summary = null!, continueText = null!, englishCode = null!, frenchCode = null!;
    public Picture englishTile = null!, frenchTile = null!;
    public Button continueButton = null!;

    public ScreenKind Screen => ScreenKind.Language;

    protected override void OnLateUpdate()
    {
        ActivityPrototypeLayout.Safe(safeArea);
        var code = controller.SelectedCard?.LanguageCode;
        summary.Text = code switch { "en" => "English", "fr" => "Français", _ => "Choose a language" };
        continueText.Text = continueButton.Interactable ? "CONTINUE" : "Choose a language to continue";
        (englishTile.Color, englishCode.Color) = code == "en" ? (Gold, Ink) : (Navy, Soft);
        (frenchTile.Color, frenchCode.Color) = code == "fr" ? (Gold, Ink) : (Navy, Soft);
        (continueText.Color, summary.Color) = (Ink, Color.White);
        foreach (var text in Node.EachBelow<Label>(inactive: true))
            if (Inks.TryGetValue(text.Node.Name, out var ink)) text.Color = ink;
    }
}
