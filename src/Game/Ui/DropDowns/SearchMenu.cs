/*
 * Builds the whole menu in its constructor: a blocker over the page that closes it on a tap, the
 * box placed against the field, the search field, and one row for each option. Typing runs Reflow,
 * which hides and restacks these rows without making new ones. A tapped row, or submitted text,
 * passes an option index to the select callback; the owner then takes the menu down through
 * Destroy. Options are read once, so later changes to them do not appear in an open menu.
 */
namespace LudoMivel.Game;

/// <summary>The open menu of a searchable drop-down: a search field over the rows that match it.</summary>
sealed class SearchMenu
{
    const int MaxVisibleRows = 5, MenuPadding = 10, RowHeight = 86, RowGap = 6, SearchHeight = 72, SearchGap = 10;
    /// <summary>
    /// ListTop is 10 + 72 + 10 = 92, the distance from the menu's top to its first row.
    /// </summary>
    const int EdgeGap = 12, FieldGap = 4, MinWidth = 320, ListTop = MenuPadding + SearchHeight + SearchGap;

    static readonly Color
        MenuColor = Color.Bytes(13, 14, 12), SearchColor = Color.Bytes(25, 27, 23), RowColor = Color.Bytes(24, 26, 22),
        RowHoverColor = Color.Bytes(48, 42, 26), AccentColor = Color.Bytes(249, 164, 24),
        TextColor = Color.Bytes(245, 242, 233), MutedTextColor = Color.Bytes(158, 156, 149),
        SelectedInk = Color.Bytes(18, 18, 16);

    /// <summary>
    /// Index is the place among the drop-down's options, not among the visible rows, so filtering
    /// cannot shift a choice.
    /// </summary>
    sealed record RowBinding(int Index, string SearchText, Box Rect);

    readonly Node blocker, menu, content, noResults;
    readonly ScrollView scroll;
    readonly List<RowBinding> rows;
    readonly Sprite? shape;
    readonly TextGraphic? model;

    public SearchMenu(DropDown dropdown, Canvas root, Action<int> select, Action close)
    {
        (shape, model) = ((dropdown.TargetGraphic as Picture)?.Sprite, dropdown.ItemLabel ?? dropdown.Caption);

        // One order below the menu's 900, so the blocker covers the page but not the menu.
        blocker = root.Node.Filled("SearchableDropdownBlocker").Loose().LiftTo(root.Order + 899);
        var dim = blocker.Tint(Color.Black.WithAlpha(0.12f)).Node.Tappable();
        dim.ShowsState = false;
        dim.Clicked.Add(close);

        menu = root.Node.Item("SearchableDropdownMenu").Loose().LiftTo(root.Order + 900).Carrying<FadeGroup>();
        // The field's bounds are taken in the root's space, the same space as the page rectangle
        // they are compared with.
        Place(menu.Box, dropdown.Box.BoundsIn(root.Box), root.Box.Rect, dropdown.Options.Count);
        Paint(menu, MenuColor);
        var search = AddSearchField();

        var viewport = menu.Filled("Viewport", MenuPadding, MenuPadding, MenuPadding, ListTop).Clipped();
        viewport.Tint(MenuColor, takesHits: true);
        content = viewport.Topped("Content", RowHeight);
        scroll = viewport.Add<ScrollView>(view => (view.Viewport, view.Content, view.Horizontal, view.Movement) =
            (viewport.Box, content.Box, false, ScrollMovement.Clamped));
        // AddRow hangs its rows on content, which therefore has to exist by now. An option without
        // text still gets a row, so indices stay in step.
        rows = [.. dropdown.Options.Select((option, i) => AddRow(i, option.Text ?? "", i == dropdown.Value, select))];
        noResults = viewport.Filled("NoResults", 12, 12, 12, 12);
        var sorry = Write(noResults, "No results", MutedTextColor);
        (sorry.Size, sorry.Align) = (sorry.Size - 2, TextAlign.Center);

        // Needs rows, content, noResults and scroll to be set; this first call stacks the rows.
        Reflow("");
        search.Changed.Add(Reflow);
        search.Submitted.Add(query =>
        {
            // Blank text chooses nothing. With Abuja, Lagos and Lagos Island, submitting "lagos"
            // selects index 1, the first row still shown.
            if (query.Trim() != "" && rows.Find(row => row.Rect.Node.Active) is { } first) select(first.Index);
        });
        search.TakesEscape = false;
        search.Select();
    }

    public void Destroy()
    {
        // Menu and blocker are siblings under the root canvas, so each has to be removed by
        // itself.
        menu.Destroy();
        blocker.Destroy();
    }

    public void Reflow(string? query)
    {
        var shown = 0;
        foreach (var row in rows)
        {
            // A null or blank query leaves all rows showing, because every string contains the
            // empty one.
            row.Rect.Node.Active = row.SearchText.Contains(query?.Trim() ?? "", StringComparison.OrdinalIgnoreCase);
            // Only matches advance the counter, which closes the gaps: the first sits at 0, the
            // second at -92, the third at -184.
            if (row.Rect.Node.Active) row.Rect.Position = new Vector2(0, -(RowHeight + RowGap) * shown++);
        }
        // Also moves the content back to the top, so that a shortened list is not left scrolled
        // out of view.
        content.Box.Put(Vector2.Zero, new(0, HeightOf(shown)));
        noResults.Active = shown == 0;
        scroll.Vertical = shown > MaxVisibleRows;
        scroll.Stop();
    }

    /// <summary>
    /// The last row has no gap after it: three rows take 3 * 92 - 6 = 270. Zero counts as one row,
    /// 86, which leaves room for the "No results" text.
    /// </summary>
    static float HeightOf(int rowCount) => Math.Max(rowCount, 1) * (RowHeight + RowGap) - RowGap;

    /// <summary>Below the field, or above it where the page ends; its left and lower edges are always kept.</summary>
    static void Place(Box menu, Rect field, Rect page, int optionCount)
    {
        // The minimum is applied last, so the menu is 320 wide even on a page narrower than that.
        var width = Math.Max(MinWidth, Math.Min(field.Width, page.Width - 2 * EdgeGap));
        // Eight options count as five rows: 454 + 92 + 10 = 556. The height is fixed here and does
        // not shrink as the search narrows.
        var height = HeightOf(Math.Min(optionCount, MaxVisibleRows)) + ListTop + MenuPadding;
        // The lowest y the menu's top edge may have. On a page whose bottom is at -960, a menu 556
        // high gives -392.
        var (lowest, margin) = (page.Min.Y + EdgeGap + height, width / 2 + EdgeGap);
        // With that limit, a field whose bottom is at -300 puts the menu's top at -304; one at
        // -500 would need -504, so the menu goes above the field.
        var top = field.Min.Y - FieldGap < lowest ? field.Max.Y + height + FieldGap : field.Min.Y - FieldGap;
        // Max is applied after Min, so when the menu does not fit, the left and lower limits win
        // over the right and upper ones.
        var at = Vector2.Max(
            new(page.Min.X + margin, lowest),
            Vector2.Min(new(field.Center.X, top), page.Max - new Vector2(margin, EdgeGap)));
        menu.At(Anchor.Middle, at - page.Center, new(width, height), Anchor.Top);
    }

    InputField AddSearchField()
    {
        var node = menu.Topped("Search", SearchHeight, down: MenuPadding, sides: MenuPadding);
        Paint(node, SearchColor);
        node.Add<Outline>().MakeHairline(AccentColor.WithAlpha(0.55f));
        var area = node.Filled("Text Area", 20, 6, 20, 6).Clipped();
        var placeholder = Write(area.Filled("Placeholder"), "Search...", MutedTextColor);
        placeholder.FontStyle = FontStyle.Italic;
        var text = Write(area.Filled("Text"), "", TextColor);
        return node.Add<InputField>(field =>
        {
            (field.Viewport, field.Placeholder, field.Label, field.Limit) = (area.Box, placeholder, text, 80);
            (field.CaretColor, field.SelectionColor) = (AccentColor, AccentColor.WithAlpha(0.32f));
        });
    }

    RowBinding AddRow(int index, string text, bool isChosen, Action<int> select)
    {
        var row = content.Topped($"SearchableOption_{index}", RowHeight);
        // The tint carries the colour: over a dark face a lighter tint could not show.
        Paint(row, Color.White);
        var button = row.Tappable();
        button.Colors = new StateColors
        {
            Normal = isChosen ? AccentColor : RowColor,
            Hover = isChosen ? AccentColor : RowHoverColor,
            Pressed = AccentColor,
            Selected = AccentColor,
            Disabled = RowColor.WithAlpha(0.4f),
            FadeSeconds = 0.06f,
        };
        // A row that a drag began on would stay lit as if it were chosen.
        button.CanBeSelected = false;
        button.Clicked.Add(() => select(index));
        // The checkmark, 36 wide and centred 25 from the right edge, reaches 43 units in; the
        // margin of 52 keeps the text clear of it.
        var label = Write(row.Filled("Label", left: 18, right: 52), text, isChosen ? SelectedInk : TextColor);
        label.Verbatim = model is { Verbatim: true };
        label.CutToOneLine();
        if (isChosen)
            row.Hung("Checkmark", Anchor.Right, new(-25, 0), new(36), Anchor.Middle)
                .Write("✓", 24, model?.Font ?? Font.Regular, SelectedInk);
        // The player searches for what the row reads in their language.
        return new RowBinding(index, label.Shown, row.Box);
    }

    void Paint(Node node, Color color) => node.Add<Picture>(face =>
        (face.Color, face.Sprite, face.Mode) = (color, shape, shape is null ? PictureMode.Simple : PictureMode.Sliced));

    Label Write(Node node, string text, Color color)
    {
        // At least 24, also when the drop-down has no label to take a size from.
        var size = Math.Max(model?.Size ?? 0, 24);
        var label = node.Write(text, size, model?.Font ?? Font.Regular, color, TextAlign.MidlineLeft);
        (label.Look, label.Markup) = (model?.Look ?? label.Look, false);
        return label;
    }
}
