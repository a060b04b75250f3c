namespace LudoMivel.Game;

/// <summary>The calling code in front of the phone number, and the sheet to choose it from.</summary>
public sealed partial class ProfileSetupPrototypeView
{
    const float DialRowHeight = 46;

    public Button dialButton = null!;
    public Label dialLabel = null!;
    public Picture dialFlag = null!;
    public ListSheet dialSheet = null!;
    public List<DialOption> dialOptions = [];

    /// <summary>Shows a code that has no row of its own.</summary>
    public DialOption extraDial = null!;

    string selectedDialCountry = "NG";
    float dialListHeight;

    public string CurrentDial { get; private set; } = "+234";

    public static string CountryName(string iso) => Countries.Find(iso)?.Name ?? iso;

    public void OpenDial()
    {
        if (Busy) return;
        phone.EndEditing();
        dialSheet.Show(true);
        DialOption[] rows = [.. dialOptions.OrderBy(SortKey, StringComparer.Ordinal), extraDial];
        foreach (var row in rows)
        {
            row.Flag.Sprite = CountryFlags.Of(row.Code) ?? CountryFlags.Globe;
            row.Check.Active = row.Code == selectedDialCountry;
        }
        dialListHeight = ListSheet.Stack(rows.Select(row => row.Node).Where(node => node.Active), DialRowHeight) + 8;
        Apply();
        dialSheet.scroll.Reveal(Array.Find(rows, row => row.Check.Active)!.Node.Box, 3 * DialRowHeight);

        static string SortKey(DialOption row) =>
            row.Code is "GM" or "NG" ? "" : CountrySearch.Plain(App.Wording.Shown(row.Country));
    }

    public void CloseDial()
    {
        dialSheet.Show(false);
        dialButton.Select();
    }

    /// <summary>Past the last row comes the spare one.</summary>
    public void SelectDialRow(int index)
    {
        if (index < 0) return;
        var row = index < dialOptions.Count ? dialOptions[index] : extraDial;
        if (row.Code != "") SelectDial(row.Code, row.Dial);
    }

    public void SelectDial(string iso, string dial)
    {
        UpdateDialPresentation(iso, dial);
        CloseDial();
        RefreshValidation();
    }

    void InitializeDialFromCountry()
    {
        var country = LudoMivelRealCountryPrefs.GetRealCountryCode()
            .Or(App.Settings.GetText("SELECTED_COUNTRY_CODE") == "GM" ? "GM" : "NG");
        if (!LudoMivelCountryCallingCodeDirectory.Has(country)) country = "NG";
        UpdateDialPresentation(country, LudoMivelCountryCallingCodeDirectory.Resolve(country));
    }

    void UpdateDialPresentation(string iso, string dial)
    {
        (selectedDialCountry, CurrentDial, dialLabel.Text) = (iso, dial, dial);
        dialFlag.Sprite = CountryFlags.Of(iso);
        dialFlag.Enabled = dialFlag.Sprite != null;
        extraDial.Node.Active = !dialOptions.Exists(row => row.Code == iso);
        if (!extraDial.Node.Active) return;
        extraDial = extraDial with { Code = iso, Dial = dial, Country = CountryName(iso) };
        extraDial.Label.Text = $"{extraDial.Country}  {dial}";
    }

    public sealed record DialOption(
        string Country, string Code, string Dial, Node Node, Picture Flag, Label Label, Node Check);
}
