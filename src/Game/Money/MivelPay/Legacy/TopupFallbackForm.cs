/*
 * Replaces the content of a panel with a form built in code. RebuildPanel first refuses panels
 * that have a working layout, then remembers the old children, finds one drop-down, input and
 * button among them as templates, and lets Build create the new tree. The old children are
 * destroyed last, since the new controls are cloned from them. Only the close button receives a
 * handler here, and the other controls are left to be found by name.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The whole top-up form, for a panel that brought none; its controls are copies of the panel's own where it has any.
/// <see cref="MivelPayScene"/> replaced it; shown in "Legacy.MivelPay.Topup".
/// </summary>
sealed class TopupFallbackForm
{
    const float FieldHeight = 70;

    static readonly Color Gold = Color.Hex("#FFCF41"), Chip = Color.Hex("#2F2513"), Field = Color.Hex("#2A200F");
    static readonly Color ButtonText = Color.Hex("#140E06"), Note = Color.Hex("#E2D3AE");

    /// <summary>
    /// Templates from the old content, or null where the panel has none of that kind, in which case
    /// Copy makes a plain one.
    /// </summary>
    readonly Node? dropdown, input, button;

    /// <summary>
    /// Searches inactive nodes too, so a hidden control can also serve as a template. It has to run
    /// before Build adds controls, or the search could meet the new ones.
    /// </summary>
    TopupFallbackForm(Node panel) => (dropdown, input, button) = (panel.GetBelow<DropDown>(inactive: true)?.Node,
        panel.GetBelow<InputField>(inactive: true)?.Node, panel.GetBelow<Button>(inactive: true)?.Node);

    public static void RebuildPanel(Node panel, Action close)
    {
        // Checks the panel's ancestors, its own name and its layout, because what follows destroys
        // everything the panel holds.
        if (panel.MaybeAbove("MivelPayPanel") is not null || panel.Name == "MivelPayPanel"
            || LudoMivelAAAMivelPayPanelLayoutUtility.HasFunctionalMivelPayLayout(panel))
        {
            Log.Error("[ReloadlyTopup] BLOCKED destructive RebuildPanel on HTML/functional MivelPay.");
            return;
        }
        // A snapshot taken before the new content is added. Reading the children after Build would
        // destroy the new form along with the old one.
        Node[] old = [.. panel.Children];
        Paint(panel, Color.Hex("#120D05"));
        new TopupFallbackForm(panel).Build(panel.Filled("ReloadlyTopupContent", 38, 38, 38, 38).Column(18), close);
        foreach (var child in old) child.DestroyNow();
    }

    static Node Paint(Node node, Color color)
    {
        var picture = node.GetOrAdd<Picture>();
        (picture.Color, picture.TakesHits) = (color, true);
        return node;
    }

    static void CreateText(Node parent, string name, string text, float size, Font font, Color color) =>
        parent.Item(name).Write(text, size, font, color, TextAlign.Left).Wrap = true;

    /// <summary>
    /// The node name drops the spaces and keeps the case, while the shown text is in capitals:
    /// "Phone number" gives the node "Label_Phonenumber" and the text "PHONE NUMBER".
    /// </summary>
    static void CreateLabel(Node parent, string text) =>
        CreateText(parent, "Label_" + text.Replace(" ", ""), text.ToUpperInvariant(), 18, Font.Bold, Gold);

    static Node Copy(Node? template, Node parent, string name, Action<Node> fromScratch)
    {
        // The from-scratch step runs only without a template; a clone keeps whatever the template
        // had, so callers must reset its text, colours and handlers.
        var copy = template?.Clone(parent) ?? parent.Item(name).With(fromScratch);
        (copy.Name, copy.Active) = (name, true);
        // The template may have been inactive, and its clone would otherwise stay hidden.
        return copy;
    }

    static void PlainDropdown(Node made)
    {
        Paint(made, Field).BareDropDown().Caption =
            made.Filled("Label", 20, 0, 56).Say("", 22, Font.Regular, Color.White, TextAlign.Left);
        made.Hung("Arrow", Anchor.Right, new(-20, 0), new(24)).Icon(WalletIcon.Kind.ChevronDown, Gold);
    }

    static void PlainInput(Node made) =>
        Paint(made.MakeInputField("").Node, Field).AllBelow<Label>(inactive: true).ForEach(text => text.Size = 24);

    /// <summary>
    /// Makes copied text legible on the dark field. A label of size 16 in a drop-down grows to 22,
    /// while one of 20 keeps its size.
    /// </summary>
    static Node Lighten(Node control, float size)
    {
        foreach (var text in control.AllBelow<Label>(inactive: true))
            (text.Color, text.Size) = (Color.White, text.Size < 18 ? size : text.Size);
        return control.FixedHeight(FieldHeight).Share(1);
    }

    void Build(Node content, Action close)
    {
        var header = content.Item("ReloadlyHeader").Row(12).FixedHeight(76);
        var titles = header.Item("ReloadlyTitleBox").Column().Wide(1, flexible: 1);
        CreateText(titles, "ReloadlyEyebrow", "RELOADLY TOP-UP", 19, Font.Bold, Gold);
        CreateText(titles, "ReloadlyTitle", "Airtime & Data", 36, Font.Bold, Color.White);
        CreateButton(header, "AirtimeDataPanelClosePanelButton", "×", Chip, Color.White).FixedSize(72, 72)
            .Get<Button>()!.Calling(close);

        var modes = content.Item("ReloadlyModeRow").Row(14, expand: true).FixedHeight(74);
        CreateButton(modes, "AirtimeProductMethod_Airtime", "AIRTIME", Gold, Color.Hex("#181208"))
            .FixedHeight(74).Share(1);
        CreateButton(modes, "AirtimeProductMethod_Data", "DATA", Chip, Color.White).FixedHeight(74).Share(1);

        var card = Paint(content.Item("ReloadlyFormCard"), Color.Hex("#1E170B")).Column(13).Padded(22, 24, 22, 24);
        CreateLabel(card, "Country");
        CreateDropdown(card, "AirtimeCountryDropdown", "Select country");
        CreateLabel(card, "Phone number");
        CreateInput(card, "AirtimePhoneInput", "Enter recipient phone number");
        CreateLabel(card, "Operator");
        // The operator list shares the width that the fixed 170 of the detect button leaves over.
        var network = card.Item("AirtimeOperatorRow").Row(12).FixedHeight(FieldHeight);
        CreateDropdown(network, "AirtimeOperatorDropdown", "Select operator");
        CreateButton(network, "AirtimeDetectButton", "DETECT", Gold, ButtonText).FixedSize(170, FieldHeight);
        CreateText(card, "AirtimeDetectStatus", "Enter phone number, then tap Detect Operator or choose manually.", 20,
            Font.Regular, Note);

        var airtime = card.Item("AirtimeProductPanel").Column(10);
        CreateLabel(airtime, "Amount");
        CreateInput(airtime, "AirtimeCustomAmountInput", "Enter amount").Accepts = FieldKind.DecimalNumber;
        CreateText(airtime, "AirtimeAmountHelpText", "Amount is charged in the operator destination currency.", 18,
            Font.Regular, Note);
        var data = card.Item("AirtimeDataProductPanel").Column(10);
        CreateLabel(data, "Data Package");
        CreateDropdown(data, "AirtimeDataPackageDropdown", "Select data package");
        CreateText(card, "ReloadlyHintText", "Wallet debit is calculated by server before purchase.", 19,
            Font.Regular, Note);
        CreateButton(content, "AirtimeSubmitButton", "PURCHASE", Gold, ButtonText).FixedHeight(80);
    }

    Node CreateButton(Node parent, string name, string text, Color face, Color ink)
    {
        var made = Paint(Copy(button, parent, name, _ => { }), face);
        // A fresh event drops the handlers that came with the cloned button, which would otherwise
        // still run the old button's action.
        made.GetOrAdd<Button>().Clicked = new();
        // Only the first label of a cloned button is reused, and a button without one gets a new
        // label filling it.
        var label = made.GetBelow<Label>(inactive: true) ?? made.Filled("Text").Write("", 22, Font.Bold, ink);
        (label.Text, label.Color, label.Font, label.Size) = (text, ink, Font.Bold, text == "×" ? 42 : 22);
        label.Align = TextAlign.Center;
        return made;
    }

    void CreateDropdown(Node parent, string name, string placeholder) =>
        Lighten(Copy(dropdown, parent, name, PlainDropdown), 22)
            .Get<DropDown>().OfferOrSay([], 0, placeholder);

    InputField CreateInput(Node parent, string name, string placeholder)
    {
        var field = Lighten(Copy(input, parent, name, PlainInput), 24).Get<InputField>()!;
        // Removes text cloned from the template without announcing it as a change.
        field.SetSilently("");
        if (field.Placeholder is Label hint) (hint.Text, hint.Color) = (placeholder, Color.Hex("#AA9A71"));
        return field;
    }
}
