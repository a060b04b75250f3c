/*
 * Normalizes the older wallet in one pass over its node tree. NormalizeFunctionalHierarchy
 * prepares the scroll's content and pins the chrome, then runs the Rules table, which pairs a
 * method with the names of the blocks it handles, and ends with dropdowns, stretched texts and the
 * account sheet. The table's order carries meaning, since broad rules for pages and cards free
 * heights that later rules set. Methods are shared with the other layout classes: the table calls
 * into WalletHero and WalletFormRules, and WalletFrame calls ConfigureHeaderRow while it pins the
 * chrome.
 */
using static LudoMivel.Game.Legacy.WalletFormRules;
using static LudoMivel.Game.Legacy.WalletFrame;
using static LudoMivel.Game.Legacy.WalletLayoutWords;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Gives every named block of the older wallet its stack and its height.</summary>
public static class WalletStacks
{
    static readonly Color WalletTabRowBg = Color.Bytes(12, 12, 18).WithAlpha(0.82f);
    /// <summary>
    /// These are the two ends of the chosen tab's gold; ConfigureTabRow paints a single blend of
    /// them.
    /// </summary>
    static readonly Color WalletTabActiveTop = Color.Hex("#FFE765"), WalletTabActiveBot = Color.Hex("#F5A623");

    /// <summary>In the order in which they run.</summary>
    static readonly (Action<Node> Rule, string[] Names)[] Rules =
    [
        (WalletHero.ConfigureBalanceCard, [Hero]),
        (ConfigureTabRow, [TabRow]),
        (ConfigureSubPanel, SubPanelNames),
        (ConfigureCard, CardNames),
        (ConfigureListContainer, Lists),
        (ConfigureWalletQuickActionItems, ["WalletQuickActionsList"]),
        (ConfigureAuthoredListRowTexts, ["WalletPendingList", "WalletSavedAccountsList"]),
        (ConfigureChipOrMethodRow, ["WalletDepositMethodRow", "WalletDepositAmountChips", "WalletWithdrawAmountChips"]),
        (ConfigureWithdrawActionRow, ["WalletWithdrawTwoActions"]),
        (ConfigureHorizontalRow, ["WalletAccountsTwoActions"]),
        (ConfigureFieldGroup, ["WalletDepositMobileFields", "WalletDepositBankFields", "WalletDepositCardFields"]),
        (ConfigureFormCard, FormCardNames),
        (ConfigureSummaryCard, ["WalletDepositSummaryBox", "WalletWithdrawSummaryBox"]),
        (ConfigureNestedGatewayCard, ["WalletDepositBankGatewayCard"]),
        (ConfigureTwoColumnRow, ["WalletDepositCardTwoCol"]),
        (titles => FixFunctionalHeaderTitleWrap(titles.Box, Wf(180)), ["WalletPanelHeaderTitleWrap"]),
        (header => FixFunctionalHeaderIconButtons(header, Wf(42)), [HeaderRow]),
        (FixOverviewHierarchy, ["WalletOverviewSubPanel"]),
    ];

    public static void NormalizeFunctionalHierarchy(Node walletRoot)
    {
        // Without the outer scroll's content there is nowhere to put the pages, so the pass stops
        // before it changes a node.
        if (OuterScroll(walletRoot)?.Content?.Node is not { } content) return;
        ResetScrollContentRoot(content.Box, Wf(ChromeSpacing));
        // Pinning must come before the rules, because the hero and tab rules look at their parent:
        // under the chrome they stay loose, elsewhere they join a stack.
        PinStickyWalletChrome(walletRoot);
        foreach (var (i, page) in walletRoot.EachNamed(SubPanelNames).Index()) page.InStack().PutUnder(content, i);
        NormalizeGridChildren(content);
        // ConfigureSubPanel frees the height of each child of a page, so it has to run before the
        // card rules that fix those heights. Keep this in mind when adding a row to the table.
        foreach (var (rule, names) in Rules)
            foreach (var block in walletRoot.EachNamed(names)) rule(block);
        FixWalletDropdowns(walletRoot);
        // Texts come after the rules, because this step reads hints and widths that the rules set.
        FixStretchTexts(content);
        WalletAccountSheetLayout.ConfigureWalletAccountSheet(walletRoot, null);
    }

    /// <summary>
    /// The height is fixed even when the header has no RowGroup, and the rest is then skipped. The
    /// two buttons are 42 square, and the title takes the width that remains.
    /// </summary>
    internal static void ConfigureHeaderRow(Node header)
    {
        ClearIgnoreLayout(header.Box);
        SetFixedHeight(header.Box, Wf(CompactHeaderHeightPx));
        if (header.WalletStack<RowGroup>(9) is not { } row) return;
        (row.ChildAlignment, row.ExpandWidth, row.ExpandHeight) = (Alignment.Left, false, false);
        foreach (var name in (string[])["WalletPanelBackButton", "WalletPanelHistoryButton"])
            header.MaybeChild(name)?.FixedSize(Wf(42), Wf(42));
        (header.MaybeChild("WalletPanelHeaderTitleWrap") ?? header.MaybeChild("WalletPanelTitleWrap"))
            ?.GetOrAdd<LayoutHint>().FlexibleWidth = 1;
    }

    internal static void FixStretchTexts(Node root)
    {
        foreach (var text in root.AllBelow<Label>())
        {
            if (text.Get<LayoutHint>() is not { } hint || !text.Node.IsActive) continue;
            // Labels inside a dropdown's template keep their layout.
            if (text.Node.SelfAndAbove().Any(above => above.Name == "Template")) continue;
            // A label keeps its width if it asks for no flexible share and has a preferred or set
            // width above 1. With FlexibleWidth 0 and a width of 56 it is left alone; with
            // FlexibleWidth 1 it is stretched, whatever its width.
            var hasOwnWidth = hint.FlexibleWidth <= 0 && (hint.PreferredWidth > 1 || text.Box.SizeDelta.X > 1);
            if (!hasOwnWidth) ApplyStretchLayoutText(text.Node, text.Wrap);
        }
    }

    static void ConfigureTabRow(Node row)
    {
        var isPinned = row.Parent?.Name == Chrome;
        if (isPinned) row.Loose();
        else row.InStack();
        SetFixedHeight(row.Box, Wf(CompactTabRowHeightPx));
        if (row.Get<Picture>() is { } face) (face.Color, face.TakesHits) = (WalletTabRowBg, false);
        // Padding of 6 on each side leaves 50 - 12 = 38 of the row's height for pills of 36.
        row.Edged(Color.White.WithAlpha(0.06f)).WalletStack<RowGroup>(7)?.Padding = new(WholeUnits(6));
        foreach (var tab in row.Children.Where(child => child.Name.StartsWithAny(["WalletTab"])))
        {
            tab.Box.AskForRow(Wf(CompactTabPillHeightPx));
            // A tab without a label keeps its picture. For the others the red part of the
            // caption's colour is the only sign of the chosen tab, so recolouring captions across
            // 0.25 changes which tab turns gold.
            if (tab.GetBelow<Label>(inactive: true) is not { } text) continue;
            text.Size = Wf(9.5f);
            // Only the chosen tab has a dark caption.
            if (text.Color.R < 0.25f) tab.Get<Picture>()?.Color = WalletTabActiveTop.Blend(WalletTabActiveBot, 0.45f);
        }
    }

    static void ConfigureSubPanel(Node page)
    {
        // WalletStack only adjusts a group that exists, so a page without one gets it here first.
        page.InStack().GetOrAdd<ColumnGroup>();
        page.WalletStack<ColumnGroup>(ChromeSpacing);
        EnableAutoHeightStackItem(page.Box);
        foreach (var child in page.Children) child.InStack();
    }

    static void ConfigureCard(Node card)
    {
        if (card.OpenInner(ChromeSpacing) is not { } inner) return;
        foreach (var child in inner.Children) ResetTopStretchChild(child.Box);
        // No estimate is passed, so when layout reports less than 1 the card's height stays free.
        card.CloseAround(inner);
    }

    static void ConfigureListContainer(Node list)
    {
        EnableAutoHeightStackItem(list.Box);
        list.WalletStack<ColumnGroup>(9);
        foreach (var row in list.Children) ResetTopStretchChild(row.Box);
    }

    /// <summary>
    /// A row may lack some of these texts, because ApplyStretchLayoutText returns at once on null.
    /// </summary>
    static void ConfigureAuthoredListRowTexts(Node list)
    {
        foreach (var row in list.Children)
        {
            ApplyStretchLayoutText(row.FirstBelow("LiTitle", "Title"), wrap: false);
            ApplyStretchLayoutText(row.FirstBelow("LiSub", "Sub"), wrap: true);
            ApplyStretchLayoutText(row.FirstBelow("Amount", "Label"), wrap: false);
        }
    }

    static void ConfigureWalletQuickActionItems(Node list)
    {
        foreach (var item in list.Children)
        {
            // Only an existing spacing under 1 is replaced, by 10. A spacing of 6 gives null,
            // which keeps it; an item without a RowGroup also gives null, because null < 1 is
            // false.
            var spacing = item.Get<RowGroup>()?.Spacing < 1 ? 10 : (float?)null;
            item.InStack(Wf(68)).WalletStack<RowGroup>(spacing)?.ExpandWidth = false;
            item.MaybeChild("LiIcon")?.FixedSize(Wf(38), Wf(38));
            if (item.MaybeChild("LiMain") is { } main)
            {
                // The main part takes the width that the icon and the side leave over, but asks
                // for at least 140.
                var hint = main.GetOrAdd<LayoutHint>();
                (hint.FlexibleWidth, hint.MinWidth, hint.FlexibleHeight) = (1, Wf(140), 0);
                main.WalletStack<ColumnGroup>();
                ApplyStretchLayoutText(main.MaybeChild("LiTitle"), wrap: false);
                ApplyStretchLayoutText(main.MaybeChild("LiSub"), wrap: true);
            }
            var side = item.MaybeChild("LiSide")?.Wide(Wf(56), Wf(46), 0);
            side?.GetOrAdd<LayoutHint>().FlexibleHeight = 0;
            ApplyStretchLayoutText(side, wrap: false);
            Layout.Rebuild(item.Box);
        }
    }

    static void FixOverviewHierarchy(Node overview)
    {
        var (quick, pending) =
            (overview.MaybeChild("WalletQuickActionsCard"), overview.MaybeBelow("WalletPendingCard"));
        // A pending card nested in the quick actions card is lifted out, so that the two become
        // siblings and the order set below can apply.
        if (quick is not null && pending?.IsBelow(quick) == true) pending.SetParent(overview);
        quick?.MoveFirst();
        // The pending card comes second, after the quick actions, or first when there are none.
        pending?.SiblingIndex = quick is null ? 0 : 1;
    }
}
