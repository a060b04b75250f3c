/*
 * Puts together the night background, scroll view, summary card, buttons, search field, detail
 * sheet and filter sheet of an activity page. The constructor makes the fixed blocks and hands
 * them to Layout, together with the boxes, types and controls that this class shares with it. A
 * builder then calls the public methods to fill the blocks. DetailSheet must run before Field, and
 * FilterSheet before Chips, because each sets the Layout members that the other reads. Objects
 * made earlier lie behind later ones, so surfaces come before their texts and icons.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>
/// Builds what the history and the notification centre have in common, and enters it in their layout. The blocks of
/// the page exist from the start; a builder fills them. Lengths are the prototype's pixels.
/// </summary>
public sealed class ActivityPage
{
    readonly PrototypePage page = new();
    /// <summary>
    /// Still empty when the constructor gives it to the layout; Button adds to it afterwards. Add
    /// to this list and do not replace it, since a new one would not be the list the layout was
    /// given.
    /// </summary>
    readonly List<ActivityPrototypeLayout.Control> controls = [];

    /// <param name="root">Covers the screen.</param>
    /// <param name="stem">Begins the names of the scroll view and the pager.</param>
    public ActivityPage(Node root, string stem, string listName)
    {
        // Has to be the first thing put on the root. Background below is read as child 0, which is
        // the Lighting fill only if the root was empty before.
        Night(root);
        Safe = root.Filled("Safe");
        var scroll = Scroll(Safe, stem + "MainScroll");
        Body = scroll.Content!.Node;
        // The detail and filter members are not set here. They get their values from DetailSheet
        // and FilterSheet, for pages that have those.
        Layout = new()
        {
            Root = root,
            Background = root.Child(0).Get<Graphic>(),
            SafeRect = Safe.Box,
            MainScroll = scroll,
            Header = Safe.Item("PrototypeHeader").Box,
            Footer = Footer(Safe, "PrototypeFooter").Box,
            Summary = Body.Item("PrototypeSummary").Box,
            Toolbar = Body.Item("PrototypeToolbar").Box,
            Tabs = Body.Item(stem + "Tabs").Box,
            Section = Body.Item(stem + "SectionHead").Box,
            List = Body.Item(listName).Box,
            Pager = Body.Item(stem + "Pager").Hidden().Box,
            Boxes = page.Boxes,
            Types = page.Types,
            Controls = controls,
        };
        // Lays the card on the summary now, so that what Welcome and Figure write there later
        // stands in front of it.
        Hero(Layout.Summary.Node);
    }

    public ActivityPrototypeLayout Layout { get; }

    public Node Safe { get; }

    /// <summary>What scrolls.</summary>
    public Node Body { get; }

    public Node Placed(Node parent, string name, float x, float y, float width, float height) =>
        page.Placed(parent, name, x, y, width, height);

    public Label Write(Node node, string text, float size, int weight, Color color, TextAlign align = TextAlign.Left)
    {
        var label = page.Write(node, size, weight, color, align);
        label.Text = text;
        return label;
    }

    /// <summary>A text of a row, which the layout itself places and styles.</summary>
    public static Label Blank(Node parent, string name) => parent.Item(name).Write("", 30, Font.Regular, White);

    /// <summary>The card behind whatever follows in this object.</summary>
    public ProfileCardSurface Card(Node node, float radius = 18) => page.Face(node.Filled("PrototypeSurface"), radius);

    /// <summary>A card with a line icon.</summary>
    public Node Tile(Node node, Icon icon, float radius = 13)
    {
        Card(node, radius).PrototypeRim = Gold.WithAlpha(0.4f);
        // The icon takes the middle 48 percent of each side, so a tile of 52 gets an icon of about
        // 25.
        Sign(node.Between("PrototypeVector", 0.26f, 0.26f, 0.74f, 0.74f), icon);
        return node;
    }

    /// <param name="selectable">Gold while an <see cref="ISelectedLook"/> on it says so.</param>
    public Button Button(Node node, string text, bool gold = false, bool selectable = false, float size = 12)
    {
        // The face takes the touches for the whole button, not just for its text.
        var face = page.Face(node, radius: 11, takesHits: true);
        var label = Write(page.Filled(node, "Label", 3, 0, 3), text, size, 600, White, TextAlign.Center);
        (label.Wrap, label.Sense) = (false, "button");
        if (gold) node.Sounding(UISoundType.Continue);
        var button = node.Add<Button>();
        // Hands the layout the parts of the button and its two flags. Buttons made by IconButton
        // are not entered here.
        controls.Add(new(button, face, label, gold, selectable));
        return button;
    }

    public Button IconButton(Node node, Icon icon)
    {
        Sign(node.Between("Icon", 0.26f, 0.26f, 0.74f, 0.74f), icon);
        return page.IconButton(node);
    }

    /// <summary>Fills a header; there is room for one more button at 370.</summary>
    public void Heading(Node header, string backName, (string Name, string Text) title, (string Name, string Text) line)
    {
        // The key ends at 64 and the title starts at 76. Title and line both end at 360, which
        // leaves the place at 370 free.
        IconButton(Placed(header, backName, 20, DesignWords.HeaderKeyTop, 44, 44), Icon.Back);
        Write(Placed(header, title.Name, 76, 24, 284, 28), title.Text, 22, 700, White);
        Write(Placed(header, line.Name, 76, 53, 284, 16), line.Text, 10, 500, Muted);
    }

    /// <summary>The upper half of the summary card.</summary>
    public void Welcome(string eyebrow, string title, string line, Icon icon)
    {
        // The texts and the icon end above the rule at 99, and Figure starts at 114. The icon's
        // right edge, 318 + 52, meets that of the rule, 20 + 350.
        var card = Layout.Summary!.Node;
        Write(Placed(card, "SummaryEyebrow", 20, 18, 280, 13), eyebrow, 10, 700, Gold);
        Write(Placed(card, "SummaryTitle", 20, 35, 290, 28), title, 21, 700, White);
        Write(Placed(card, "SummaryLine", 20, 66, 290, 16), line, 12, 400, Muted);
        Tile(Placed(card, "SummaryIcon", 318, 22, 52, 52), icon, radius: 16);
        Placed(card, "SummaryRule", 20, 99, 350, 1).Tint(Muted.WithAlpha(0.18f));
    }

    /// <summary>A figure in the lower half of the summary card.</summary>
    public void Figure(string name, string caption, float x, float width, Color color)
    {
        // Shows a dash until a value is written into the object of this name. Without wrapping, a
        // long figure stays on one line and does not run into the caption at 145.
        Write(Placed(Layout.Summary!.Node, name, x, 114, width, 28), "—", 22, 700, color).Wrap = false;
        Write(Placed(Layout.Summary.Node, name + "Caption", x, 145, width, 15), caption, 11, 400, Muted);
    }

    public InputField Search(Node node, string name, string hint)
    {
        var face = page.Face(node, radius: 13);
        (face.PrototypeTop, face.PrototypeBottom) = (Color.Hex("#0C2038"), Color.Hex("#0A192D"));
        // Sign paints icons gold, so the colour is set again here. The icon ends at 32 and the
        // text area starts at 42.
        Sign(Placed(node, "SearchIcon", 14, 14, 18, 18), Icon.Search).Color = Muted;
        // Invisible, but it takes touches, so a tap anywhere on the field counts and not only one
        // on the letters.
        var field = node.Filled(name).Tint(Color.Clear, takesHits: true).Node;
        var area = page.Filled(field, "TextArea", 42, 4, 10, 4).Clipped();
        var empty = Write(area.Filled("Placeholder"), hint, 13, 400, Muted.WithAlpha(0.7f));
        // Markup is switched off below, so that tags typed by a player are not read as formatting.
        var typed = area.Filled("Text").Write("", 34, Font.Regular, White, TextAlign.Left);
        (typed.Verbatim, typed.Markup) = (true, false);
        return field.Add<InputField>(input =>
            (input.Viewport, input.Placeholder, input.Label, input.ShowsState) = (area.Box, empty, typed, false));
    }

    /// <summary>The full page of one entry, still without texts and buttons; what comes back is its header.</summary>
    public Node DetailSheet(Node overlay, string sheetName, string rowsName, string note)
    {
        var sheet = overlay.Filled(sheetName);
        // This second background covers the page underneath and, by its Lighting fill, catches
        // touches meant for it.
        Night(sheet);
        var safe = sheet.Filled("PrototypeDetailSafe");
        var scroll = Scroll(safe, "PrototypeDetailScroll");
        var body = scroll.Content!.Node;
        (Layout.DetailOverlay, Layout.DetailSafe, Layout.DetailScroll) = (overlay, safe.Box, scroll);
        // Hero puts the card in first, so the icon tile on the next line lies in front of it.
        Layout.DetailHero = body.Item("PrototypeDetailHero").With(Hero).Box;
        Tile(Layout.DetailHero.Node.Item("PrototypeDetailIcon"), Icon.History, radius: 17);
        Layout.DetailFields = body.Item("PrototypeDetailFields").With(fields => Card(fields)).Box;
        Layout.DetailRows = Layout.DetailFields.Node.Item(rowsName).Box;
        Layout.DetailActions = body.Item("PrototypeDetailActions").Box;
        Write(Placed(body, "PrototypeDetailSupportNote", 0, 0, 380, 13), note, 11, 400, Muted, TextAlign.Top);
        Footer(safe, "PrototypeDetailFooter");
        // Made after the scroll view, so it lies in front of what scrolls. The caller can pass it
        // to Heading.
        return safe.Item("PrototypeDetailHeader");
    }

    /// <summary>A row of the detail sheet: "Label" and a value of the given name.</summary>
    public Node Field(string name, string label = "", string valueName = "Value") =>
        Layout.DetailRows!.Node.Item(name).With(row =>
        {
            Blank(row, "Label").Text = label;
            // Left empty for the caller, who finds it by valueName.
            Blank(row, valueName);
            row.Item("Divider").Tint(Color.Clear);
        });

    /// <summary>Its buttons are named the stem and "DimButton", "CloseButton", "ResetButton", "ApplyButton".</summary>
    public void FilterSheet(Node overlay, string stem, string title, string line)
    {
        // The scrim comes before the sheet and so lies behind it: a tap beside the sheet reaches
        // the dim button, and a tap on the sheet does not.
        overlay.Scrim(stem + "DimButton");
        var sheet = overlay.Item(stem + "Sheet");
        // Reaches 120 below the sheet, so no gap shows under its lower edge. It takes touches to
        // keep them from the scrim.
        page.Face(page.Filled(sheet, "PrototypeSurface", bottom: -120), radius: 24, takesHits: true);
        var header = sheet.Item("PrototypeFilterHeader");
        Write(Placed(header, "Title", 0, 6, 330, 28), title, 20, 700, White);
        page.IconButton(
            Placed(header, stem + "CloseButton", 344, -2, CloseCross.Side, CloseCross.Side).Crossed());
        Write(Placed(sheet, "PrototypeFilterSubtitle", 21, 71, 388, 18), line, 12, 400, Muted);
        // The two buttons and the gap between them fill the width: 189 + 10 + 189 = 388.
        var actions = sheet.Item("PrototypeFilterActions");
        Button(Placed(actions, stem + "ResetButton", 0, 0, 189, 45), "Reset", size: 14);
        Button(Placed(actions, stem + "ApplyButton", 199, 0, 189, 45), "Apply filters", gold: true, size: 14);
        (Layout.FilterOverlay, Layout.FilterSheet) = (overlay, sheet.Box);
        Layout.FilterScroll = Scroll(sheet, "PrototypeFilterScroll");
    }

    /// <summary>One of the filter sheet's two groups, of up to four chips.</summary>
    public void Chips(int place, string title, params (string Name, string Text)[] chips)
    {
        // Place counts from 0, so the second group starts at 120, 10 below the end of the first.
        var group = Placed(Layout.FilterScroll!.Content!.Node, "FilterGroup" + place, 0, 120 * place, 388, 110);
        Write(Placed(group, "Label", 2, 0, 380, 14), title, 11, 700, Gold);
        // Two chips to a row: chip 3 stands at x 198 and y 67 and ends at 104, inside the group's
        // 110. A fifth would start at 112, outside it.
        for (var i = 0; i < chips.Length; i++)
            Button(Placed(group, chips[i].Name, 2 + 196 * (i % 2), 22 + 45 * (i / 2), 188, 37), chips[i].Text,
                selectable: true, size: 13);
    }

    static void Night(Node node)
    {
        // Runs 400 past the node on each side, so the edges stay covered when the node is smaller
        // than the screen. It alone takes touches; the two drawings above it let them through.
        node.Filled("Lighting", -400, -400, -400, -400).Tint(Color.Hex("#07182E"), takesHits: true);
        node.Filled("Glow").Add<LegalPrototypeBackgroundGraphic>().TakesHits = false;
        node.Filled("Pattern").Add<LegalPrototypeBackgroundGraphic>(lines => lines.Pattern = true).TakesHits = false;
    }

    static ScrollView Scroll(Node parent, string name)
    {
        var viewport = parent.Filled(name).Filled("Viewport").Clipped();
        // A clear graphic that takes touches lets a drag begin in the empty space between rows.
        viewport.Tint(Color.Clear, takesHits: true);
        var content = viewport.Topped("Content", 0);
        // The scroll view sits on the viewport's parent, the object that was given the name.
        return viewport.Parent!.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, content.Box));
    }

    /// <summary>
    /// Takes no touches, so a tap on the icon goes to the button or tile beneath it.
    /// </summary>
    static ActivityPrototypeIcon Sign(Node node, Icon kind) =>
        node.Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, Gold, false));

    void Hero(Node node)
    {
        var face = Card(node, radius: 22);
        (face.PrototypeTop, face.PrototypeRim) = (Color.Hex("#24476B"), Color.Hex("#6386A8"));
    }

    Node Footer(Node parent, string name) => parent.Item(name).With(footer =>
        Write(Placed(footer, "Motto", 20, 11, 390, 13), "18+ · Play responsibly", 10, 500, Muted, TextAlign.Center));
}
