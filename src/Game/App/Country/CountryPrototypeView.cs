using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Shows the controller's choice on the country page, and owns the sheet of other countries.</summary>
public sealed class CountryPrototypeView : Component, IScreenOwner
{
    public const string OtherDetail = "USD · International";

    public LudoMivelCountrySceneController controller = null!;
    public LudoMivelCountryCard gambia = null!, nigeria = null!, other = null!;
    public Picture otherFlag = null!;
    public Label selectionValue = null!;
    public ContinueDock dock = null!;
    public Node overlay = null!, empty = null!;
    public FadeGroup pageGroup = null!;
    public InputField search = null!;
    public ScrollView pickerScroll = null!;
    public List<Row> rows = [];

    public ScreenKind Screen => ScreenKind.Country;

    /// <summary>The globe for a country whose flag we have not drawn.</summary>
    public static Sprite? Flag(string code) =>
        Art.Sprite(App.Resources.Texture(FlagPath(code)) is null ? FlagPath("intl") : FlagPath(code));

    public Font FontFor(Label text) => text.Font;

    public void OpenPicker()
    {
        ShowPicker(true);
        search.SetSilently("");
        Filter("");
        search.Select();
    }

    public void ClosePicker()
    {
        search.EndEditing();
        ShowPicker(false);
    }

    public void ChooseOther(string code)
    {
        controller.SelectRealCountry(code);
        ClosePicker();
    }

    public void Filter(string query)
    {
        var key = query.Trim();
        foreach (var (code, country, node, check) in rows)
        {
            node.Active = code.Equals(key, StringComparison.OrdinalIgnoreCase) || Holds(country, key);
            check.Active = code == controller.SelectedRealCountryCode;
        }
        empty.Active = !rows.Exists(row => row.Node.Active);
        pickerScroll.BackToTop();
    }

    public bool Back()
    {
        if (overlay.Active) ClosePicker();
        else App.Scenes.Load(SceneNames.Splash);
        return true;
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, Back);

    protected override void OnStart()
    {
        controller.Changed += Paint;
        Paint();
    }

    static string FlagPath(string code) => "LudoMivelCountryFlags/" + code.ToLowerInvariant();

    static bool Holds(string name, string key) => Plain(name).Contains(Plain(key));

    static string Plain(string text) => string.Concat(text.Normalize(System.Text.NormalizationForm.FormD)
        .Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark)).ToLowerInvariant();

    void ShowPicker(bool open) => (overlay.Active, pageGroup.Interactable, pageGroup.TakesHits) = (open, !open, !open);

    void Paint()
    {
        var (code, name) = (controller.SelectedRealCountryCode, controller.SelectedRealCountryName);
        var chosen = code switch { "" => null, "GM" => gambia, "NG" => nigeria, _ => other };
        foreach (var card in (LudoMivelCountryCard[])[gambia, nigeria, other]) card.SetSelected(card == chosen);
        if (chosen == other)
            (other.countryNameText.Text, other.currencyText.Text, otherFlag.Sprite) = (name, OtherDetail, Flag(code));
        selectionValue.Text = chosen is null ? "No country selected" : $"{name}  ·  {chosen.currencyText.Text}";
        dock.Show(chosen is not null, chosen is null ? "Choose a country to continue" : $"Continue with {name}");
    }

    public sealed record Row(string Code, string Country, Node Node, Node Check);
}
