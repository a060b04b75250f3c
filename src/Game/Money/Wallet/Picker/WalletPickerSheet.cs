/*
 * Builds the object tree of a picker and wires its taps. Build makes a backdrop with its own
 * canvas, a sheet with head and scroll view, a search line if the kind asks for one, and a row per
 * option, storing the parts in a WalletPickerPresentation. The first Filter call then lays them
 * out. The helpers Face, Text and Tap give the parts a common look, and Face also registers
 * surfaces for later scaling and lighting. The caller owns the returned node and destroys it.
 */
namespace LudoMivel.Game;

/// <summary>Makes the objects of a picker; <see cref="WalletPickerPresentation"/> gives them their places.</summary>
static class WalletPickerSheet
{
    static readonly Color Backdrop = new(0.01f, 0.035f, 0.075f, 0.58f), Quiet = Color.Hex("#B0C4D8");

    public static Node Build(Canvas owner, PickerKind kind, string[] options, int chosen, Action<int> pick,
        Action close)
    {
        var picker = owner.Node.Filled("WalletReferencePicker");
        // Puts the picker 500 above its owner's canvas but never above 32700: an owner at 32500
        // gives 32700, not 33000.
        picker.Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (Math.Min(owner.Order + 500, 32700), true));
        picker.Carrying<HitTester>().Tint(Backdrop);
        Tap(picker, close);

        var look = picker.Add<WalletPickerPresentation>();
        look.safe = picker.Filled("PickerSafe").Box;
        var sheet = look.Face(look.safe.Node.Item("PickerSheet"), 24).Node;
        // Takes taps on the bare parts of the sheet without doing anything, so that they do not
        // count as taps on the backdrop, which closes the picker.
        Tap(sheet, null).CanBeSelected = false;
        look.sheet = sheet.Box;
        look.handle = sheet.Item("GrabHandle").Tint(Color.Bytes(104, 128, 151)).Box;
        look.title = Text(sheet, "PickerTitle", kind.Title, Color.White);
        look.subtitle = Text(sheet, "PickerSubtitle", kind.Subtitle, Quiet);
        look.close = Tap(look.Face(sheet.Item("Close"), 13).Node.Crossed(), close);

        var viewport = sheet.Item("Viewport").Clipped().Tint(Color.Clear, takesHits: true).Node;
        var content = viewport.Topped("Content", 0);
        look.scroll = viewport.Add<ScrollView>(scroll =>
            (scroll.Viewport, scroll.Content, scroll.Movement) = (viewport.Box, content.Box, ScrollMovement.Clamped));
        // Needs look.sheet and look.scroll.Content, both set above. It must also precede Filter,
        // since the layout leaves more head room once look.search is set.
        if (kind.IsSearchable) AddSearch(look, kind);
        // The index is the option's place in the full list. Filtering hides rows without
        // renumbering them, so pick always gets the index the drop-down knows.
        foreach (var (i, option) in options.Index())
            AddRow(look, content.Item($"Option_{i}"), WalletPickerPresentation.SplitOption(option, kind.IsOfAccounts),
                kind, i == chosen, () => pick(i));

        // Sizes must be settled before Filter, whose Apply reads the safe area and measures texts.
        Layout.Settle();
        // The empty query shows all rows, hides the "no match" label and makes the first layout.
        look.Filter("");
        look.close.Select();
        return picker;
    }

    static void AddRow(WalletPickerPresentation look, Node row, (string Title, string Detail) texts, PickerKind kind,
        bool isChosen, Action pick)
    {
        var face = look.Face(row, 16);
        if (isChosen) (face.PrototypeRim, face.PrototypeTop) = (Color.Hex("#EBC771"), Color.Hex("#233E4F"));
        var badge = look.Face(row.Item("MethodIcon"), 12);
        (badge.PrototypeTop, badge.PrototypeBottom) = (Color.Hex("#213B4C"), Color.Hex("#0D2131"));
        Icon(badge.Node, kind.Badge, Color.Hex("#F1CC77"), 0.24f);
        var title = Text(row, "OptionTitle", texts.Title, Color.White);
        (title.Wrap, title.Overflow) = (false, TextOverflow.Ellipsis);
        var detail = Text(row, "OptionDetail", texts.Detail, Color.Hex("#B1C6DA"));
        var state = look.Face(row.Item(isChosen ? "Selected" : "Unselected"), 11);
        // Sets Gold and tests it in one go: the chosen row gets a gold mark with a check, the
        // others a plain one.
        if (state.Gold = isChosen) Icon(state.Node, ActivityPrototypeIcon.Kind.Check, Color.Hex("#101E2B"), 0.2f);
        look.rows.Add(new(Tap(row, pick), badge.Box, state.Box, title, detail));
    }

    static void AddSearch(WalletPickerPresentation look, PickerKind kind)
    {
        var face = look.Face(look.sheet.Node.Item("PickerSearch"), 12);
        // Face turns hits off for its surfaces, but this one is the input field's target and has
        // to receive taps.
        face.TakesHits = true;
        var area = face.Node.Filled("SearchTextViewport", left: 12, right: 12).Clipped();
        // The node names are borrowed from other labels because StyleText picks the font by name.
        var (typed, hint) = (Line("OptionTitle", "", Color.White), Line("PickerSubtitle", kind.SearchHint, Quiet));
        typed.Verbatim = true;
        look.search = face.Node.Add<InputField>(input => (input.TargetGraphic, input.Viewport, input.Label,
            input.Placeholder, input.ShowsState) = (face, area.Box, typed, hint, false));
        look.search.Changed.Add(look.Filter);
        (look.scroll.Movement, look.scroll.Elasticity, look.scroll.Deceleration) =
            (ScrollMovement.Elastic, 0.12f, 0.28f);
        // Lies in the list's content, where it takes the rows' place: PlaceRows puts it at the top
        // and answers its height of 52 when it is active.
        look.empty = Text(look.scroll.Content!.Node, "PickerSubtitle", kind.NoMatch, Quiet);
        look.empty.Align = TextAlign.Center;

        Label Line(string name, string text, Color color)
        {
            var line = Text(area, name, text, color);
            line.Wrap = line.AutoSize = false;
            return line;
        }
    }

    /// <summary>
    /// The radius is in design units; Apply multiplies it by the current unit for tracked faces.
    /// Walk also lights tracked faces, so a surface made without Track would miss both.
    /// </summary>
    static ProfileCardSurface Face(this WalletPickerPresentation look, Node node, float radius)
    {
        var face = node.Add<ProfileCardSurface>();
        (face.Prototype, face.PrototypeCssRadius, face.Depth, face.TakesHits) = (true, radius, 0.35f, false);
        (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) =
            (Color.Hex("#162E43"), Color.Hex("#071A2B"), Color.Hex("#405F78"));
        look.Track(face);
        return face;
    }

    static Button Tap(Node node, Action? action)
    {
        var button = node.Tappable().Calling(action);
        button.ShowsState = false;
        return button;
    }

    static Label Text(Node parent, string name, string text, Color color)
    {
        var label = parent.Filled(name).Say(text, 16, Font.Bold, color, TextAlign.MidlineLeft);
        WalletPickerPresentation.StyleText(label);
        return label;
    }

    /// <summary>
    /// The inset is a share of the parent on each side: 0.24 in a badge of 40 leaves an icon of
    /// 20.8.
    /// </summary>
    static void Icon(Node parent, ActivityPrototypeIcon.Kind kind, Color color, float inset) =>
        parent.Between("VectorIcon", inset, inset, 1 - inset, 1 - inset)
            .Add<ActivityPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false));
}
