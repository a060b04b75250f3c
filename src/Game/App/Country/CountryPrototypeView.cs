/*
 * Draws three market rows, a summary line and the continue button from the selected code, and runs
 * a searchable sheet for the other countries. The controller owns the choice; without one the view
 * keeps its own preview values. Changes end in Apply, which rewrites the texts only when the code
 * differs from the one last painted, but repaints the rows on each call. Opening the sheet and
 * typing go through Filter, which lays out the list and also ends in Apply.
 */
namespace LudoMivel.Game;

/// <summary>Shows the controller's choice on the country page, and owns the sheet of other countries.</summary>
[Order(32000)]
public sealed class CountryPrototypeView : OnboardingView
{
    public const string OtherDetail = "USD · International";

    const float ContentHeight = 679, RowHeight = 60, EmptyHeight = 160;

    [MayBeEmpty] public LudoMivelCountrySceneController? controller;
    /// <summary>
    /// The null! fields must be filled before the first Apply, which uses them without a check.
    /// </summary>
    public Market gambia = null!, nigeria = null!, other = null!;
    public Node otherGlobe = null!, empty = null!;
    public Label selectionValue = null!;
    public ListSheet picker = null!;
    public InputField search = null!;
    public List<Row> rows = [];
    public string previousSceneName = SceneNames.Splash;

    /// <summary>
    /// Used where there is no controller, or where its value is null.
    /// </summary>
    string previewCode = "", previewName = "";
    /// <summary>
    /// The code that the texts were last written for; null forces them to be written again.
    /// </summary>
    string? painted;
    float listHeight;

    public override ScreenKind Screen => ScreenKind.Country;

    public string SelectedCode => controller?.SelectedRealCountryCode ?? previewCode;

    public string SelectedName => controller?.SelectedRealCountryName ?? previewName;

    public static CountryPrototypeView? For(Node? node) => node?.GetAbove<CountryPrototypeView>(inactive: true);

    public void OpenPicker()
    {
        // Flags are read when they are first wanted, which keeps the page quick to open.
        foreach (var row in rows)
        {
            row.Flag.Sprite ??= CountryFlags.Of(row.Code) ?? CountryFlags.Globe;
            row.Check.Active = row.Code == SelectedCode;
        }
        // The sheet is shown before Filter runs, because Apply sizes its content only while it is
        // open.
        picker.Show(true);
        search.SetSilently("");
        Filter("");
        search.TakesEscape = false;
        search.Select();
    }

    public void ClosePicker()
    {
        search.EndEditing();
        picker.Show(false);
        other.Button.Select();
    }

    public void ChooseOther(string code, string name)
    {
        if (controller != null) controller.SelectRealCountry(code, name);
        else (previewCode, previewName) = (code, name);
        ClosePicker();
        Apply();
    }

    /// <summary>
    /// Clearing painted makes Apply rewrite the texts even if only the name has changed.
    /// </summary>
    public void Preview(string code, string name)
    {
        (previewCode, previewName, painted) = (code, name, null);
        Apply();
    }

    /// <summary>Finds a country by its code, its English name or the name that is shown.</summary>
    public void Filter(string query)
    {
        var key = CountrySearch.Plain(query).Trim();
        // Sorted by the name in the player's language, without accents, so an accented first
        // letter does not fall behind z.
        var named = rows.Select(row => (Row: row, Name: CountrySearch.Plain(App.Wording.Shown(row.Country))))
            .OrderBy(entry => entry.Name, StringComparer.Ordinal).ToList();
        // A code must match in full, a name only in part: "ng" finds Nigeria by its code, and also
        // a name such as Hungary. The English name is tried as well as the shown one.
        foreach (var (row, name) in named)
            row.Node.Active = CountrySearch.IsCode(key, row.Code) || name.Contains(key)
                || CountrySearch.Plain(row.Country).Contains(key);
        // Only the visible rows are stacked, so hidden ones leave no gaps.
        var end = ListSheet.Stack(named.Select(entry => entry.Row.Node).Where(node => node.Active), RowHeight);
        empty.Active = !rows.Exists(row => row.Node.Active);
        listHeight = empty.Active ? EmptyHeight : end + 22;
        picker.scroll.BackToTop();
        Apply();
    }

    public bool Back()
    {
        // An open sheet is closed first; leaving the page takes a second call. The answer is true
        // even when there is no scene to return to.
        if (picker.IsOpen) ClosePicker();
        else if (previousSceneName != "") App.Scenes.Load(previousSceneName);
        return true;
    }

    public override void Apply()
    {
        ActivityPrototypeLayout.Content(scroll, ContentHeight);
        if (picker.IsOpen) ActivityPrototypeLayout.Content(picker.scroll, listHeight);
        // The field is set before Describe runs, and the lines below read it.
        if (painted != SelectedCode) Describe(painted = SelectedCode);
        gambia.Paint(painted == "GM");
        nigeria.Paint(painted == "NG");
        other.Paint(IsOther(painted));
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, Back);

    /// <summary>
    /// Only two-letter codes count: "FR" is another country, while "INTL" is not.
    /// </summary>
    static bool IsOther(string code) => code is { Length: 2 } and not ("GM" or "NG");

    /// <summary>The third row keeps the last other country when a home market is chosen after it.</summary>
    void Describe(string code)
    {
        if (IsOther(code))
        {
            (other.Title.Text, other.Detail.Text) = (SelectedName, OtherDetail);
            // A country without a drawn flag shows the globe, and the flag's frame is hidden with
            // it.
            other.Flag.Sprite = CountryFlags.Of(code);
            other.Flag.Node.Parent!.Active = other.Flag.Sprite != null;
            otherGlobe.Active = other.Flag.Sprite == null;
        }
        // A code that is not two letters long counts as no choice, so "INTL" leaves the continue
        // button disabled.
        var (chosen, row) = (code.Length == 2, code switch { "GM" => gambia, "NG" => nigeria, _ => other });
        selectionValue.Text = chosen ? $"{SelectedName}  ·  {row.Detail.Text}" : "No country selected";
        dock.Show(chosen, chosen ? $"Continue with {SelectedName}" : "Choose a country to continue");
    }

    /// <summary>One of the three rows of the page.</summary>
    public sealed record Market(
        Button Button, ProfileCardSurface Face, Picture Flag, Label Title, Label Detail, CountryPrototypeRadio Radio)
    {
        /// <summary>
        /// The hover and press looks are copied from the button at each call, so they are only as
        /// fresh as the last Apply.
        /// </summary>
        public void Paint(bool selected)
        {
            (selected ? ChoiceLook.ChosenCountry : ChoiceLook.Plain).Paint(Face);
            (Radio.Selected, Button.Box.Scale) = (selected, Vector2.One);
            (Face.Hovered, Face.Pressed) = (Button.State == ControlState.Hover, Button.State == ControlState.Pressed);
        }
    }

    /// <summary>A country in the sheet.</summary>
    public sealed record Row(string Code, string Country, Node Node, Picture Flag, Node Check);
}
