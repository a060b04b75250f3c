/*
 * Restyles existing drop-downs in place, finding their parts by child name and passing over most
 * that are missing. EnsureDropdownLayouts sends the drop-downs below a root either through
 * ConfigureDropdown, which reshapes field and template, or through
 * PreserveAuthoredDropdownGeometry, which recolours the template row and leaves sizes alone. Both
 * end in Equip, which attaches the component that looks after the open list. That component calls
 * RefreshTemplateScroll once the list is showing, because only then can its rows be counted.
 */
namespace LudoMivel.Game;

/// <summary>Gives drop-downs one shape: a full-width field, and below it four rows beside a gold scrollbar.</summary>
public static class LudoMivelAAADropdownLayoutUtility
{
    /// <summary>Units of the canvas to a pixel of the drop-downs' design, which is not the panels'.</summary>
    public const float DropdownScale = 490 / 201f;

    /// <summary>
    /// The list is 117 * 4 = 468 units high however many options there are; a fifth row is reached
    /// by scrolling.
    /// </summary>
    public const int MaxVisibleItems = 4;
    public const float ItemHeight = 117, ListHeight = ItemHeight * MaxVisibleItems, ScrollbarWidth = 49;
    /// <summary>
    /// With a scale of 490 / 201, about 2.44, the text comes to about 31.7 units and the side
    /// padding to about 34.1.
    /// </summary>
    public const float InputFontSize = 13 * DropdownScale, InputPadX = 14 * DropdownScale;

    public static readonly Color ScrollTrack = new(1, 1, 1, 0.08f), ScrollHandle = new(1, 0.82f, 0, 0.55f);

    static readonly StateColors PayRows = new()
    {
        Normal = Color.Bytes(22, 25, 21),
        Hover = Color.Bytes(29, 57, 34),
        Pressed = Color.Bytes(11, 91, 31),
        Selected = Color.Bytes(8, 122, 35),
        Disabled = Color.Bytes(22, 25, 21, 120),
        FadeSeconds = 0.08f,
    };

    /// <summary>
    /// Goes by the node's name alone, so renaming a node changes whether it gets a guard, is left
    /// alone while open, and is refused the search menu.
    /// </summary>
    public static bool IsAmountSelectorDropdown(DropDown? dropdown) =>
        dropdown != null && dropdown.Node.Name.HoldsAny("Amount", "Package", "Bundle");

    /// <summary>
    /// With no picker service present the comparison with true gives false, and the page is
    /// reshaped in full.
    /// </summary>
    public static bool HasInspectorAuthoredMivelPayLayout(Node? root) =>
        root != null && PanelHooks.Current.Pickers?.IsLaidOutByHand(root) == true;

    public static void EnsureDropdownLayouts(Node? root)
    {
        if (root == null) return;
        // The layout question is asked once, of the root, so all drop-downs below it get the same
        // treatment; inactive ones are included, which covers pages not yet shown.
        root.AllBelow<DropDown>(inactive: true)
            .ForEach(HasInspectorAuthoredMivelPayLayout(root) ? PreserveAuthoredDropdownGeometry : ConfigureDropdown);
    }

    public static void ConfigureDropdown(DropDown? dropdown)
    {
        // An amount picker with its list showing is left as it is: reshaping would cut the content
        // back to the height of one row.
        if (dropdown == null || (IsAmountSelectorDropdown(dropdown) && dropdown.Template?.Node.Active == true)) return;
        ShapeField(dropdown);
        // Looked up as a child rather than through dropdown.Template, so a list that has been
        // lifted to another parent is not found and keeps its place.
        if (dropdown.Node.MaybeChild("Template") is { } template) ShapeTemplate(dropdown, template);
        Equip(dropdown);
    }

    public static void PreserveAuthoredDropdownGeometry(DropDown? dropdown)
    {
        if (dropdown == null) return;
        ApplyMivelPayTemplateItemColors(dropdown);
        Equip(dropdown);
    }

    public static void ApplyMivelPayTemplateItemColors(DropDown? dropdown) =>
        ApplyMivelPayRuntimeItemColors(ContentOf(dropdown.OrNull()?.Template?.Node)?.MaybeChild("Item")?.Get<Toggle>());

    public static void ApplyMivelPayRuntimeItemColors(Toggle? toggle)
    {
        if (toggle == null) return;
        var row = toggle.Node;
        // The named background wins; without it the picture that the toggle already targets is
        // used, if it is one.
        var face = row.MaybeChild("Item Background")?.Get<Picture>() ?? toggle.TargetGraphic as Picture;
        // The picture itself turns white so that the state tint alone decides the colour seen.
        if (face is not null) (face.Color, face.TakesHits, toggle.TargetGraphic) = (Color.White, true, face);
        (toggle.ShowsState, toggle.Colors) = (true, PayRows);
        // Sets the tint for the present state by hand, so a chosen row starts out green.
        face?.Tint = toggle.IsOn ? PayRows.Selected : PayRows.Normal;
        (row.MaybeChild("Item Checkmark") ?? row.MaybeChild("Checkmark"))?.Get<Picture>()?.Color =
            Color.Bytes(27, 214, 63);
    }

    /// <summary>Makes the content of a shown list as high as its rows.</summary>
    public static void RefreshTemplateScroll(DropDown? dropdown)
    {
        if (dropdown.OrNull()?.Template is not { } template || ContentOf(template.Node) is not { } content) return;
        // Only active rows count, which leaves out a hidden prototype. Six rows give 702 units
        // inside a 468 list; none still gives 117.
        content.Box.SizeDelta = new Vector2(0, ItemHeight * Math.Max(content.Children.Count(row => row.Active), 1));
        if (template.Node.Get<ScrollView>() is { } view)
            (view.Enabled, view.Horizontal, view.Vertical, view.VerticalPosition) = (true, false, true, 1);
        // The content is laid out before the template around it, so the outer pass meets the new
        // height.
        Layout.Rebuild(content.Box);
        Layout.Rebuild(template);
    }

    static Node? ContentOf(Node? template) => template?.MaybeChild("Viewport")?.MaybeChild("Content");

    static void Equip(DropDown dropdown)
    {
        // Comes after ShapeTemplate in ConfigureDropdown, so a scroll fix added here records the
        // new geometry as the closed one. GetOrAdd keeps repeated calls from adding a second.
        dropdown.Node.GetOrAdd<LudoMivelAAADropdownScrollFix>();
        if (IsAmountSelectorDropdown(dropdown)) PanelHooks.Current.Pickers?.Guard(dropdown);
        dropdown.ShowValue();
    }

    static void ShapeField(DropDown dropdown)
    {
        var node = dropdown.Node;
        var hint = node.GetOrAdd<LayoutHint>();
        // A preferred height of 60 stays 60, while 0 or 1 becomes 46. The result is written back
        // to the hint, so running this again changes nothing.
        var height = hint.PreferredHeight > 1 ? hint.PreferredHeight : 46;
        (hint.PreferredHeight, hint.MinHeight, hint.FlexibleWidth) = (height, height, 1);
        // Outside a row the field hangs from its parent's top at full width; inside one its box is
        // zeroed and the hint supplies height and share of width.
        if (node.Parent?.Get<RowGroup>() is null) node.Box.HangFromTop().Put(Vector2.Zero, new(0, height));
        else node.Box.Span(Anchor.BottomLeft, Anchor.TopLeft, Anchor.Middle).Put(Vector2.Zero, Vector2.Zero);

        if (node.Get<Picture>() is { } face) (dropdown.TargetGraphic, dropdown.ShowsState) = (face, false);
        if (node.MaybeChild("Label")?.Get<Label>() is { } caption)
        {
            caption.Box.Stretch(InputPadX, 8, 34, 8);
            caption.CutToOneLine();
            dropdown.Caption = caption;
        }
        node.MaybeChild("Arrow")?.Box.At(Anchor.Right, new(-12, 0), new(24));
    }

    static void ShapeTemplate(DropDown dropdown, Node template)
    {
        // The template's top edge sits on the field's bottom edge, raised by 2 units so that no
        // gap shows between them.
        template.Box.Span(Anchor.BottomLeft, Anchor.BottomRight, Anchor.Top).Put(new(0, 2), new(0, ListHeight));
        var viewport = template.MaybeChild("Viewport");
        viewport?.Box.Pivot = Anchor.TopLeft;
        // Leaves a strip on the right, as wide as the scrollbar, so that rows do not run beneath
        // it.
        viewport?.Box.Stretch(right: ScrollbarWidth);
        viewport?.Get<ClipShape>()?.ShowsGraphic = false;
        var content = ContentOf(template);
        // One row high for now; RefreshTemplateScroll sets the real height when the list opens.
        content?.Box.HangFromTop().Put(Vector2.Zero, new(0, ItemHeight));
        if (content?.MaybeChild("Item") is { } item) ShapeItem(dropdown, item);

        var bars = template.AllBelow<Scrollbar>(inactive: true);
        if (template.Get<ScrollView>() is { } view)
        {
            (view.Horizontal, view.Vertical, view.Movement, view.Inertia) = (false, true, ScrollMovement.Clamped, true);
            (view.Deceleration, view.Sensitivity) = (0.135f, 30);
            view.HorizontalBarMode = view.VerticalBarMode = ScrollbarMode.Always;
            (view.Viewport, view.Content) = (viewport?.Box ?? view.Viewport, content?.Box ?? view.Content);
            // Has to be picked before StyleScrollbar turns all the bars to this direction, after
            // which the test could not tell them apart. With no bars the result is null.
            view.VerticalBar = bars.Find(bar => bar.Direction == TrackDirection.BottomToTop) ?? bars.FirstOrDefault();
        }
        bars.ForEach(StyleScrollbar);
    }

    static void ShapeItem(DropDown dropdown, Node item)
    {
        item.Box.Span(Anchor.Left, Anchor.Right, Anchor.Middle).Put(Vector2.Zero, new(0, ItemHeight));
        item.MaybeChild("Item Background")?.Box.Stretch();
        if (item.MaybeChild("Item Label")?.Get<Label>() is not { } label) return;
        label.Box.Stretch(InputPadX, 4, InputPadX, 4);
        (label.Size, label.Align) = (InputFontSize, TextAlign.MidlineLeft);
        label.CutToOneLine();
        dropdown.ItemLabel = label;
    }

    static void StyleScrollbar(Scrollbar bar)
    {
        bar.Direction = TrackDirection.BottomToTop;
        bar.Box.Span(Anchor.BottomRight, Anchor.TopRight, Anchor.TopRight).Put(Vector2.Zero, new(ScrollbarWidth, 0));
        if (bar.Get<Picture>() is { } track) (track.Color, track.TakesHits) = (ScrollTrack, true);
        bar.Handle?.Node.Get<Picture>()?.Color = ScrollHandle;
    }
}
