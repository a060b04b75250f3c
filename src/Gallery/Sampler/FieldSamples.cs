/*
 * Fills one section of the sampler with text fields and a drop-down, stacked by shares of the
 * height. Field and the drop-down both take their sunk surface from Slot, and are then dressed in
 * the same colours. The name field also carries WritesFirst, which gives it the focus when the
 * page starts.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's fields.</summary>
static class FieldSamples
{
    static readonly string[] Countries = ["The Gambia", "Ghana", "Liberia", "Nigeria", "Senegal", "Sierra Leone"];

    public static void Fill(Node inside)
    {
        var name = Field(inside, "Name", "Your name", 1);
        name.Text = "Awa Jallow";
        name.Limit = 24;
        name.Node.Add<WritesFirst>();
        var secret = Field(inside, "Password", "Password", 1);
        // The kind is set before the text, so the sample password is never held as plain writing.
        secret.Accepts = FieldKind.Password;
        secret.Text = "kaira ba";
        var message = Field(inside, "Message", "Write to us. Enter begins a new line.", 1.7f);
        message.ManyLines = true;
        message.Viewport!.Stretch(24, 14, 24, 14);
        ((Label)message.Placeholder!).Wrap = true;
        // Covers the written text and the hint alike, so that both begin in the upper corner of
        // the tall box and not halfway down.
        foreach (var label in message.Node.AllBelow<Label>()) label.Align = TextAlign.TopLeft;

        var country = Slot(inside, "Country", 1).MakeDropDown(Countries).Dress(Sample.Sunk, AppVisualPalette.Text, 28);
        country.Node.Child("Arrow")!.ShowSign("25bc", AppVisualPalette.GoldRim);
        country.Template!.Node.Add<Outline>(rim => (rim.Color, rim.Distance) = (AppVisualPalette.BlueRim, new(2, -2)));
        country.Template.Node.Add<Shadow>(shadow =>
            (shadow.Color, shadow.Distance) = (Color.Black.WithAlpha(0.15f), new(0, -12)));
        // The "Item" of the template is the pattern for the rows of the list, so it is styled
        // here, before the list is first opened.
        var row = country.Template.Node.FindBelow("Item")!.Get<Toggle>()!;
        (row.Colors, row.TargetGraphic!.Color) = (Sample.States, AppVisualPalette.NavyTop);
        row.Mark!.Node.ShowSign("2713", AppVisualPalette.GoldRim);
        // The template is out of sight while the list is closed, so the search has to include
        // inactive nodes.
        country.Template.Node.GetBelow<ScrollView>(inactive: true)!.Dress();
    }

    static InputField Field(Node inside, string name, string placeholder, float share)
    {
        var field = Slot(inside, name, share).MakeInputField(placeholder).Dress(Sample.Sunk, AppVisualPalette.Text, 28);
        field.Placeholder!.Color = AppVisualPalette.Muted.WithAlpha(0.55f);
        (field.CaretColor, field.SelectionColor) =
            (AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom.WithAlpha(0.35f));
        return field;
    }

    /// <summary>
    /// Shares count against each other: the message, at 1.7, is given 1.7 times the share of a
    /// single-line field.
    /// </summary>
    static Node Slot(Node inside, string name, float share)
    {
        var node = inside.Item(name).Share(height: share);
        node.Surface(Sample.Sunk, takesHits: true);
        return node;
    }

    /// <summary>Opens the page with this field ready to be written in.</summary>
    sealed class WritesFirst : Component
    {
        protected override void OnStart()
        {
            // The field takes the focus first and then has its whole text marked, so the first key
            // typed replaces "Awa Jallow".
            Get<InputField>()!.Select();
            Get<InputField>()!.SelectAll();
        }
    }
}
