/*
 * Gives the rows, fields, summaries and notes of a form card their heights, then makes the card as
 * high as its content. ConfigureFormCard opens the card's "Inner", sends its active children
 * through ConfigureFormCardChild and closes the card around the result, with
 * EstimateFormCardHeight as the answer when layout reports less than 1. Two chains of name tests,
 * in ConfigureFormCardChild and ResolveFormChildHeight, should agree on a child's height, and in
 * both the first match wins. Several rules also run straight from the table in WalletStacks.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays out the forms of the older wallet. An object's name chooses its rule.</summary>
public static class WalletFormRules
{
    /// <summary>
    /// Heights under 1 drop out before the gaps are counted, so a hidden child costs neither height
    /// nor spacing: three visible children get two gaps.
    /// </summary>
    public static float EstimateFormCardHeight(Node inner)
    {
        var heights = inner.Children.Select(ResolveFormChildHeight).Where(height => height >= 1).ToList();
        if (heights.Count == 0) return 0;
        var spacing = inner.Get<ColumnGroup>()?.Spacing ?? Wf(12);
        return heights.Sum() + spacing * (heights.Count - 1) + GetVerticalPadding(inner.Box);
    }

    public static void ConfigureFormCard(Node card)
    {
        if (card.OpenInner(WalletFrame.ChromeSpacing) is not { } inner) return;
        foreach (var child in inner.Children.Where(child => child.IsActive)) ConfigureFormCardChild(child);
        card.CloseAround(inner, EstimateFormCardHeight);
    }

    internal static void ConfigureHorizontalRow(Node row)
    {
        if (row.InStack().WalletStack<RowGroup>(7) is not null) Layout.Rebuild(row.Box);
    }

    internal static void ConfigureChipOrMethodRow(Node row) => ShareRow(row, FormChipRowHeight, spacing: 8);

    internal static void ConfigureWithdrawActionRow(Node row) => ShareRow(row, FormButtonHeight, spacing: 10);

    internal static void ConfigureFormButton(Node button) => button.InStack(FormButtonHeight);

    /// <summary>
    /// A child whose name matches no test just joins the stack with a free height. The spacing of 8
    /// is also the gap that ResolveFormChildHeight reckons with for a "Fields" group.
    /// </summary>
    internal static void ConfigureFieldGroup(Node group)
    {
        EnableAutoHeightStackItem(group.Box);
        group.WalletStack<ColumnGroup>(8);
        foreach (var child in group.Children.Where(child => child.Active))
        {
            if (child.NameEnds("Field")) ConfigureFormFieldBlock(child);
            else if (child.NameHas("SummaryBox")) ConfigureSummaryCard(child);
            else if (child.NameHas("GatewayCard")) ConfigureNestedGatewayCard(child);
            else if (child.NameHas("TwoCol")) ConfigureTwoColumnRow(child);
            else child.InStack();
        }
        Layout.Rebuild(group.Box);
    }

    /// <summary>
    /// The inner stack keeps its own spacing. When layout can't give a height yet, the estimate
    /// counts one line height per child.
    /// </summary>
    internal static void ConfigureSummaryCard(Node card)
    {
        if (card.OpenInner(spacing: null) is not { } inner) return;
        foreach (var line in inner.Children) ConfigureSummaryLine(line);
        card.CloseAround(inner, _ => FormSummaryLineHeight * inner.ChildCount + GetVerticalPadding(inner.Box));
    }

    internal static void ConfigureNestedGatewayCard(Node card)
    {
        // This pass gives each child of "Inner" the height of a summary line, so it must come
        // before the loop that gives labels and notes their own. A name with both "Line" and
        // "Note" stays a line.
        ConfigureSummaryCard(card);
        if (card.MaybeChild("Inner") is not { } inner) return;
        foreach (var child in inner.Children)
        {
            if (child.NameEnds("Label")) child.InStack(LabelHeight(child));
            else if (!child.NameHas("Line") && child.NameHas("Note")) ConfigureWrappingNote(child);
        }
    }

    internal static void ConfigureTwoColumnRow(Node row)
    {
        row.InStack(FormFieldBlockHeight).WalletStack<RowGroup>(10);
        foreach (var column in row.Children) ConfigureFormFieldBlock(column);
    }

    internal static void FixWalletDropdowns(Node root)
    {
        foreach (var dropdown in root.AllBelow<DropDown>(inactive: true))
        {
            if (dropdown.Node.MaybeChild("Template") is { } template)
            {
                template.Hidden().Get<ScrollView>()?.VerticalBar = null;
                foreach (var bar in template.AllBelow<Scrollbar>(inactive: true)) bar.Node.Active = false;
                // An ignored template takes no room in a stack around it.
                template.Get<LayoutHint>()?.Ignore = true;
                template.Get<Canvas>()?.HasOwnOrder = false;
            }
            dropdown.Node.FixedHeight(Wf(46)).GetOrAdd<ClipRect>();
            if (dropdown.Node.Parent is { } field && field.NameEnds("Field")) field.GetOrAdd<ClipRect>();
            // The dropdown's box is fixed by now, so a caption that is absent or of another type
            // skips only the caption's own layout.
            if (dropdown.Caption is not Label caption) continue;
            caption.CutToOneLine();
            caption.Box.Pivot = Anchor.Left;
            // The insets run left, bottom, right, top; the wider 36 keeps the caption clear of the
            // right edge.
            caption.Box.Stretch(Wf(14), Wf(8), Wf(36), Wf(8));
        }
    }

    /// <summary>
    /// The order of the tests matters where names overlap. "WalletDepositBankFields" doesn't end in
    /// "Field", so it passes the second test and reaches ConfigureFieldGroup. A pinned footer
    /// button that still sits in the form is collapsed to nothing before the plain "Button" test
    /// could give it a height.
    /// </summary>
    static void ConfigureFormCardChild(Node child)
    {
        if (child.NameEnds("Label")) child.InStack(LabelHeight(child));
        else if (child.NameEnds("Field") || child.NameHas("InputField")) ConfigureFormFieldBlock(child);
        else if (IsChipRow(child)) ConfigureChipOrMethodRow(child);
        else if (child.NameEnds("Fields")) ConfigureFieldGroup(child);
        else if (child.NameHas("SummaryBox")) ConfigureSummaryCard(child);
        else if (child.NameHas("TwoActions")) ConfigureHorizontalRow(child.InStack(FormButtonHeight));
        else if (child.NameHas("TwoCol")) ConfigureHorizontalRow(child);
        else if (IsWalletPinnedFooterButton(child.Name) && !WalletFooter.IsUnderPanelFooter(child))
            WalletFooter.HideScrollFooterDuplicate(child);
        else if (child.NameHas("Button")) ConfigureFormButton(child);
        else if (child.NameHas("Note")) ConfigureWrappingNote(child);
        else child.InStack();
    }

    /// <summary>
    /// A preferred height above 1 in the layout hint wins over the name. In a "Fields" group, n
    /// active fields give n blocks and n - 1 gaps: three give 3 blocks + 2 × 8, while none gives
    /// -8, which is raised to 0. A summary box without "Inner" counts as 3 lines.
    /// </summary>
    static float ResolveFormChildHeight(Node child) => child switch
    {
        { IsActive: false } => 0,
        _ when child.Get<LayoutHint>() is { PreferredHeight: > 1 } hint => hint.PreferredHeight,
        _ when child.NameEnds("Label") => LabelHeight(child),
        _ when child.NameEnds("Field") => FormFieldBlockHeight,
        _ when IsChipRow(child) => FormChipRowHeight,
        _ when child.NameHas("Button") || child.NameHas("TwoActions") => FormButtonHeight,
        _ when child.NameHas("TwoCol") => FormFieldBlockHeight,
        _ when child.NameHas("SummaryBox") =>
            (child.MaybeChild("Inner")?.ChildCount ?? 3) * FormSummaryLineHeight + Wf(24),
        _ when child.NameHas("Note") => Wf(36),
        _ when child.NameEnds("Fields") =>
            Math.Max(child.Children.Count(field => field.IsActive) * (FormFieldBlockHeight + Wf(8)) - Wf(8), 0),
        _ => child.Box.SizeDelta.Y > 1 ? child.Box.SizeDelta.Y : 0,
    };

    static bool IsChipRow(Node node) => node.NameHas("MethodRow") || node.NameHas("AmountChips");

    static float LabelHeight(Node label) => Wf(label.NameHas("Title") ? 16 : 14);

    /// <summary>
    /// A row without a RowGroup still gets the fixed height, but its children are left as they
    /// were.
    /// </summary>
    static void ShareRow(Node row, float height, float spacing)
    {
        if (row.InStack(height).WalletStack<RowGroup>(spacing) is null) return;
        foreach (var child in row.Children) child.Box.AskForRow(height);
        Layout.Rebuild(row.Box);
    }

    static void ConfigureFormFieldBlock(Node field)
    {
        if (!field.Active) return;
        field.InStack().Box.AskForRow(FormFieldBlockHeight);
        // An enabled fitter would size the block to its content in place of the height just asked
        // for.
        field.Get<FitContent>()?.Enabled = false;
        field.WalletStack<ColumnGroup>(6);
        // With the spacing of 6, a label and one input take 14 + 6 + 46 = 66 design pixels before
        // padding.
        foreach (var child in field.Children) child.Box.AskForRow(Wf(child.NameEnds("Label") ? 14 : 46));
    }

    static void ConfigureSummaryLine(Node line) => line.InStack(FormSummaryLineHeight).WalletStack<RowGroup>();

    static void ConfigureWrappingNote(Node note)
    {
        EnableAutoHeightStackItem(note.Box);
        // The note can grow with its text but asks for at least 36, the height that
        // ResolveFormChildHeight assumes for it.
        note.GetOrAdd<LayoutHint>().MinHeight = Wf(36);
    }
}
