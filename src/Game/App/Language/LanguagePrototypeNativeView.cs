namespace LudoMivel.Game;

/// <summary>Shows the chosen language on the language page.</summary>
public sealed class LanguagePrototypeNativeView : Component, IScreenOwner
{
    public LudoMivelLanguageSceneHookup controller = null!;
    public LudoMivelCountryCard english = null!, french = null!;
    public Label selectionValue = null!, selectionNote = null!;
    public ContinueDock dock = null!;

    public ScreenKind Screen => ScreenKind.Language;

    public Font FontFor(Label text) => text.Font;

    protected override void OnStart()
    {
        controller.Changed += Paint;
        Paint();
    }

    void Paint()
    {
        var code = controller.SelectedCode;
        english.SetSelected(code == "en");
        french.SetSelected(code == "fr");
        (selectionValue.Text, selectionNote.Text, var caption) = code switch
        {
            "en" => ("English", "Ready to continue", "Continue in English"),
            "fr" => ("Français", "Ready to continue", "Continuer en français"),
            _ => ("Not selected yet", "Select one option to continue", "Choose a language to continue"),
        };
        dock.Show(code != "", caption);
    }
}
