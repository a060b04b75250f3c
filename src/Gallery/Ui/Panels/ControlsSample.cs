/*
 * Builds a panel of form controls in three cards with a save button below, and offers two ways to
 * open its drop-downs from code. OpenSearch and OpenList take the panel that Build returned and
 * find the controls by the names that Page gave them, so a drop-down must be renamed in both
 * places.
 */
namespace LudoMivel.Gallery;

/// <summary>Drop-downs with and without a search, switches, a spinner and a button that calls by name.</summary>
static class ControlsSample
{
    static readonly string[] Countries =
    [
        "Gambia", "Nigeria", "Ghana", "Sénégal", "Liberia", "Guinea", "Guinea-Bissau", "Mali", "Côte d'Ivoire",
        "Sierra Leone", "Togo", "Benin",
    ];

    public static Node Build(Node layer) =>
        layer.Panel("ControlsPanel", "Controls", "Tap, drag and type").Holding(Page);

    static void Page(Node page)
    {
        page.Card("PickersCard").With(card =>
        {
            card.Paragraph("CountryCaption", "Country");
            card.DropDownField("CountryDropdown", Countries);
            card.Paragraph("AmountCaption", "Amount");
            // Steps 1 to 9 times 50 give nine choices, D50 to D450.
            card.DropDownField("AmountDropdown", Enumerable.Range(1, 9).Select(step => $"D{step * 50}"));
        });
        page.Card("SwitchesCard").With(card =>
        {
            Switch(card.Item("SoundRow"), "Sound", "Dice, tokens and cheers", isOn: true);
            Switch(card.Item("RemindersRow"), "Reminders", "Before a cup begins", isOn: false);
        });
        page.Card("SpinnerCard").With(card =>
        {
            var spinner = card.Item("SpinnerPlace").High(120).Centred("Spinner", 120, 120);
            spinner.Add<HomeReferenceIcon>(icon =>
                (icon.Shows, icon.Color) = (HomeIcon.Kind.Refresh, AppVisualPalette.GoldRim));
            var turning = spinner.Add<UiSpinnerRotate>();
            card.Offer("SpinButton", "Spin", () => spinner.Active = true);
            // Offer gets no action here, so the click is left to the relay. It knows its method by
            // name only, and nameof keeps that name right when the method is renamed.
            card.Offer("StopButton", "Run out").Node.Add<LudoMivelDirectButtonRelay>(relay =>
                (relay.Target, relay.MethodName) = (turning, nameof(UiSpinnerRotate.StopAndHide)));
        });
        page.MainButton("ControlsSaveButton", "Save");
    }

    /// <summary>
    /// The search part is added if the drop-down has none yet, and OnSubmit then acts as a press on
    /// it.
    /// </summary>
    public static void OpenSearch(Node panel) =>
        panel.FindBelow("CountryDropdown")!.GetOrAdd<LudoMivelSearchableDropdown>().OnSubmit();

    public static void OpenList(Node panel) => panel.FindBelow("AmountDropdown")!.Get<DropDown>()!.Open();

    static void Switch(Node node, string label, string description, bool isOn)
    {
        // The row draws nothing itself, but takes hits so that a tap anywhere on it can reach the
        // toggle.
        node.High(124).Tint(Color.Clear, takesHits: true);
        // Made first, as both the toggle and the row need it. Its 30 is half of its height, like
        // the thumb's 24 of 48.
        var track = node.Hung("Track", Anchor.Right, Vector2.Zero, new(112, 60)).Tint(Color.White, 30);
        node.Add<Toggle>(toggle => (toggle.TargetGraphic, toggle.IsOn) = (track, isOn));
        node.Add<ToggleRow>(row =>
        {
            // In the height of 124 the label takes 8 to 68 from the top and the description 70 to
            // 116, so a larger size for either makes them overlap.
            row.LabelText = node.Topped("Label", 60, down: 8).Write(label, 42, Font.Bold, Color.White, TextAlign.Left);
            row.DescriptionText = node.Footed("Description", 46, up: 8)
                .Write(description, 32, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
            (row.TrackImage, row.Thumb) = (track, track.Node.Centred("Thumb", 48, 48).Tint(Color.White, 24).Box);
        });
    }
}
