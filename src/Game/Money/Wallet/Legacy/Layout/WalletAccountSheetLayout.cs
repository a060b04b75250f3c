/*
 * Shapes the payout account sheet of an older wallet as a sheet standing at the bottom.
 * ConfigureWalletAccountSheet arranges the inner parts first and measures the height last, as the
 * height depends on them. The mode decides whether the actions become two buttons side by side,
 * for a new bank or mobile account, or a column. Nothing is touched where the native account view
 * or the authored layout is present.
 */
using static LudoMivel.Game.Legacy.WalletFormRules;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The sheet of payout accounts. <see cref="NativeWalletAccountView"/> replaced it; shown in "Legacy.Wallet.Accounts".
/// </summary>
public static class WalletAccountSheetLayout
{
    const string Sheet = "WalletAccountActionSheet", Part = "WalletAccountSheet";
    const string Bank = "bank", Mobile = "mobile", Manage = "manage";

    /// <summary>
    /// These form names such as "WalletAccountSheetBody_Bank" and, through Word, the modes. If
    /// several bodies are active, the first one here decides.
    /// </summary>
    static readonly string[] Bodies = ["Mobile", "Bank", "Manage"];

    /// <summary>
    /// Listed from left to right. Left and Right are shares of the row's width, used only when the
    /// row has no group: cancel ends at 0.39 and save begins at 0.44.
    /// </summary>
    static readonly SheetButton[] AddButtons =
    [
        new("CancelButton", "CANCEL", "#191A1A", new(1, 1, 1, 0.14f), new(1, 0.96f, 0.96f), 0, 0.39f),
        new("SaveButton", "SAVE ACCOUNT", "#FFD23A", new(1, 0.93f, 0.35f, 0.3f), Color.Hex("#080603"), 0.44f, 1),
    ];

    sealed record SheetButton(string Name, string Text, string Fill, Color Rim, Color Ink, float Left, float Right);

    /// <param name="mode">"bank", "mobile" or "manage"; without one, the body that is shown tells.</param>
    public static void ConfigureWalletAccountSheet(Node? walletRoot, string? mode)
    {
        if (walletRoot == null || walletRoot.GetBelow<NativeWalletAccountView>(inactive: true) is not null) return;
        if (HasWalletV3Layout(walletRoot) || walletRoot.MaybeBelow(Sheet) is not { } sheet) return;
        // The height is set by hand below, and a fitter left on would set it as well.
        sheet.Get<FitContent>()?.Enabled = false;
        if (sheet.MaybeChild("Inner") is { } inner) ConfigureInner(inner, mode ?? ResolveActiveSheetMode(inner));
        FixWalletDropdowns(sheet);
        WalletStacks.FixStretchTexts(sheet);
        ApplyBottomSheetFrame(sheet, MeasureAccountSheetHeight(sheet, mode), AccountSheetInset, AccountSheetInset);
    }

    /// <summary>
    /// Falls back to mobile when no body is active or there is no inner node.
    /// </summary>
    public static string ResolveActiveSheetMode(Node? inner) =>
        Array.Find(Bodies, body => inner?.MaybeChild($"{Part}Body_{body}") is { Active: true })?.Word() ?? Mobile;

    /// <summary>
    /// A wanted height below 1 counts as not measured, and an estimate takes its place. For an
    /// unmeasured "bank" sheet, Wf(445) plus Wf(4) is held against the least height of Wf(500), and
    /// the larger one is used.
    /// </summary>
    public static float MeasureAccountSheetHeight(Node sheet, string? mode)
    {
        var least = Wf(mode is Bank or Mobile or Manage ? 500 : 420);
        if (sheet.MaybeChild("Inner") is not { } inner) return least;
        var height = inner.WantedHeight() is >= 1 and var wanted ? wanted : EstimateAccountSheetHeight(inner, mode);
        return Math.Max(least, height + Wf(4));
    }

    /// <summary>
    /// The width is given relative to the parent, so sides counts twice: 12 makes the sheet 24
    /// narrower, 12 on each side.
    /// </summary>
    internal static void ApplyBottomSheetFrame(Node sheet, float height, float bottom, float sides) =>
        sheet.Box.StandOnBottom().Put(new(0, bottom), new(-2 * sides, height));

    static float EstimateAccountSheetHeight(Node inner, string? mode) =>
        Wf((mode ?? ResolveActiveSheetMode(inner)) switch { Bank or Mobile => 445, Manage => 401, _ => 397 });

    static void ConfigureInner(Node inner, string mode)
    {
        inner.Get<FitContent>()?.Enabled = false;
        inner.Box.FillParent();
        // A spacing below 1 is raised to 12. Otherwise null is passed, also when there is no group
        // yet, since a comparison with null is false.
        inner.WalletStack<ColumnGroup>(inner.Get<ColumnGroup>()?.Spacing < 1 ? 12 : null);
        if (inner.MaybeChild(Part + "Grabber")?.InStack(Wf(19)).Get<Picture>() is { } grabber)
            (grabber.Color, grabber.TakesHits) = (Color.White.WithAlpha(0.18f), false);
        if (inner.MaybeChild(Part + "Head") is { } head)
        {
            WalletStacks.ConfigureHeaderRow(head);
            head.MaybeChild(Part + "CloseButton")?.Hidden();
            head.MaybeChild(Part + "Title")?.GetOrAdd<LayoutHint>().FlexibleWidth = 1;
        }
        foreach (var body in Bodies) inner.MaybeChild($"{Part}Body_{body}")?.With(ConfigureFieldGroup);
        inner.MaybeChild(Part + "Actions")?.InStack().With(mode is Bank or Mobile ? ConfigureAddSheetActions : Pile);
    }

    /// <summary>An object lays out with one group, so the row's gives way to a column, and back.</summary>
    static void Regroup<TOld, TNew>(Node row) where TOld : LineGroup where TNew : LineGroup, new()
    {
        // Removed at once, so the old group is gone before the new one is added to the same node.
        row.Get<TOld>()?.DestroyNow();
        row.GetOrAdd<TNew>();
    }

    static void Pile(Node row)
    {
        Regroup<RowGroup, ColumnGroup>(row);
        row.FixedHeight(-1).WalletStack<ColumnGroup>(8);
        foreach (var child in row.Children) ConfigureAction(child);
    }

    static void ConfigureAction(Node child)
    {
        if (child.NameHas("Button")) ConfigureFormButton(child);
        else if (child.NameHas("Actions")) ConfigureHorizontalRow(child);
    }

    static void ConfigureAddSheetActions(Node row)
    {
        // Only a column is swapped for a row; a row without any group stays so, and is handled at
        // the end.
        if (row.Get<ColumnGroup>() is not null) Regroup<ColumnGroup, RowGroup>(row);
        SetFixedHeight(row.Box, Wf(58));
        var found = new List<(Node Button, SheetButton Look)>();
        foreach (var look in AddButtons)
        {
            if (FindSheetActionButton(row, Part + look.Name) is not { } button) continue;
            // Placed by the number found so far, so a missing cancel button leaves no gap before
            // save.
            button.PutUnder(row, found.Count);
            button.Active = true;
            StyleV3SheetButton(button, look);
            found.Add((button, look));
        }
        var group = row.WalletStack<RowGroup>(10);
        group?.ChildAlignment = Alignment.Center;
        foreach (var child in row.Children)
        {
            ConfigureAction(child);
            // Cancel and the rest share the free width as 0.78 to 1.22, which for two buttons is
            // 39 and 61 percent.
            child.InStack(Wf(50)).Wide(least: 0, flexible: child.NameHas("Cancel") ? 0.78f : 1.22f);
        }
        // With no group to place them, the buttons leave the stack and are stretched over their
        // own shares of the row.
        if (group is null)
            foreach (var (button, look) in found)
                button.Loose().Box.FillParent().Node.Spanning(look.Left, 0, look.Right, 1);
        Layout.Rebuild(row.Box);
    }

    /// <summary>
    /// Looks in the row, then in the whole sheet, then in the whole tree, so a button that sits
    /// elsewhere is found and then moved into the row by the caller.
    /// </summary>
    static Node? FindSheetActionButton(Node row, string name) => row.MaybeBelow(name)
        ?? row.SelfAndAbove().FirstOrDefault(above => above.Name == Sheet)?.MaybeBelow(name)
        ?? row.Root.MaybeBelow(name);

    static void StyleV3SheetButton(Node button, SheetButton look)
    {
        button.Edged(look.Rim).Get<Picture>()?.Color = Color.Hex(look.Fill);
        if (button.GetBelow<Label>(inactive: true) is not { } text) return;
        (text.Text, text.Font, text.Color, text.Align) = (look.Text, Font.Bold, look.Ink, TextAlign.Center);
        // Only ever raises the size; a larger text keeps its own.
        text.Size = Math.Max(text.Size, Wf(8.4f));
        text.CutToOneLine();
    }
}
