/*
 * Lays out the stacked page from top to bottom and sets the height of its scroll content. Apply
 * tidies the page, frames it, then has Unify lift the lists out of their own scroll views, and
 * ends in RebuildFunctionalLayout. That one goes from the inside out: forms first, then the cards
 * around them, then the pages, and last Stack places the blocks of the content under each other.
 * Heights come from PayMeasure, which reads what earlier steps wrote, so the order of the steps
 * matters.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;
using static LudoMivel.Game.Legacy.PayMeasure;
using static LudoMivel.Game.Legacy.PayNames;
using Common = LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>The first generation: tabs over one form, each block measured and placed by hand.</summary>
static class StackedPayPage
{
    const string Choose = "MivelPayChooseServiceCard", Important = "MivelPayImportantCard";
    const float Gap = 12 * Dp;

    /// <summary>
    /// Of the forms only those for airtime and gift cards are laid out here; "DataFormCard" is left
    /// out.
    /// </summary>
    static readonly string[] OwnForms = [Forms[0], Forms[2]], Sections = [Choose, .. Cards, Important];

    static readonly (string List, string Wrapper)[] Lists =
    [
        ("GiftCardBrandGrid", "GiftCardBrandScroll"), ("GiftCardProductList", "GiftCardProductListScroll"),
        ("GiftCardOrdersList", "GiftCardOrdersListScroll"),
    ];

    /// <summary>
    /// Least is a lower limit for the text size: with 13, a label of size 12 grows to 13 and one of
    /// 16 stays.
    /// </summary>
    static readonly (string Name, bool Wraps, float Least)[] Texts =
    [
        ("MivelPayChooseServiceLabel", false, 13), ("MivelPayAirtimeSectionLabel", false, 13),
        ("MivelPayDataSectionLabel", false, 13), ("MivelPayGiftCardSectionLabel", false, 13),
        ("MivelPayImportantLabel", false, 13), ("MivelPayImportantNote", true, 11), ("LiTitle", false, 14),
        ("LiSub", true, 11), ("LiSide", false, 12),
    ];

    public static void Apply(Node root, bool scrollToTop)
    {
        var scroll = Common.ResolveOuterPanelScroll(root);
        // Read before anything moves, because the rebuild changes the content's height; it is put
        // back at the end unless the caller wants the top.
        var position = scroll?.VerticalPosition ?? 1;
        PayLeftovers.HideLegacyTopupModePills(root);
        PayChrome.Frame(root, Common.PadTop, Common.PadX, Common.PadBottom, Common.ChromeScrollGap);
        // First, or the button of a tab that was just chosen would still be off, and not be docked.
        StackedPayForm.CollapseDuplicateSubmitButtons(root);
        Common.LayoutFooterChromeAndInsetScroll(root, Common.PadBottom, Common.PadX, Common.ChromeScrollGap);
        Unify(root);
        PayChrome.Header(root);
        PayChrome.Hero(root.MaybeBelow("MivelPayHero"));
        Common.ResetTopStretchChild(root.MaybeBelow("MivelPayServiceTabRow")?.Box, 42 * Dp);
        foreach (var page in root.EachNamed(Pages))
        {
            page.AtLeast(0);
            page.Unfit();
            page.Hide("MivelPayDataFormSlot");
        }
        foreach (var (name, wraps, least) in Texts)
            foreach (var text in root.AllNamed(name).Select(it => it.Get<Label>()).OfType<Label>())
                (text.Wrap, text.Overflow, text.Size, text.TakesHits) =
                    (wraps, wraps ? TextOverflow.Cut : TextOverflow.Ellipsis, Math.Max(text.Size, least), false);
        // Stack goes by the order of the children, so this card has to be moved before the rebuild
        // to come out lowest.
        if (scroll?.Content is { } content) root.MaybeBelow(Important)?.EndIn(content.Node);
        RebuildFunctionalLayout(root, scrollToTop);
        if (!scrollToTop) scroll?.VerticalPosition = position;
    }

    /// <summary>Takes the lists out of scroll views of their own, so that the page has one.</summary>
    public static void Unify(Node root)
    {
        foreach (var (name, wrapperName) in Lists)
        {
            var (list, wrapper) = (root.MaybeBelow(name), root.MaybeBelow(wrapperName));
            // The list is moved only out of a viewport that belongs to its own wrapper. It takes
            // the wrapper's index, so it keeps its place among the neighbours.
            if (list?.Parent is { Name: "Viewport" } viewport && viewport.Parent == wrapper
                && wrapper?.Parent is { } host)
            {
                list.SetParent(host);
                list.SiblingIndex = wrapper.SiblingIndex;
            }
            // Asked after the move: a wrapper that still holds its list is kept, since the list
            // would go with it. It goes at once because the cards are measured just below.
            if (wrapper?.MaybeBelow(name) is null) wrapper?.DestroyNow();
            list?.Growing(40 * Dp);
        }
        foreach (var card in root.EachNamed(Sections))
        {
            ResetCardInner(card);
            // A first height of at least 72 dp, taken from the column "Inner" where there is one;
            // RebuildFunctionalLayout measures the card again.
            ApplyContainerHeight(card, Math.Max(72 * Dp, MeasurePreferredHeight(card.MaybeChild("Inner") ?? card)));
        }
    }

    /// <summary>
    /// Can be called again on a page that is already laid out, without the rest of Apply.
    /// </summary>
    public static void RebuildFunctionalLayout(Node root, bool scrollToTop)
    {
        foreach (var form in root.EachNamed(OwnForms))
        {
            // Last time's height would answer for the form, which could then never change.
            form.AtLeast(-1);
            StackedPayForm.Apply(form);
            if (MeasurePreferredHeight(form) is > 1 and var height) form.Box.AskForRow(height);
        }
        foreach (var card in root.EachNamed(Sections))
        {
            card.Unfit();
            foreach (var label in card.MaybeChild("Inner")?.Children.ToArray() ?? [])
                if (label.Name.EndsInAny("SectionLabel")) label.Box.AskForRow(14 * Dp);
            // Measured after the labels got their rows, as those count in the sum. Card, inner
            // column and page then share this one height.
            var height = CardHeight(card);
            ApplyContainerHeight(card, height);
            card.MaybeChild("Inner")?.Box.SetHeight(height);
            // The cards "MivelPayChooseServiceCard" and "MivelPayImportantCard" are no service's
            // own, so a parent is resized only if it is one of the pages.
            if (card.Parent is { } page && Pages.Contains(page.Name)) ApplyContainerHeight(page, height);
        }
        if (Common.ResolveOuterPanelScroll(root) is { Content: { } content } scroll)
        {
            Common.FinalizeManualScrollContent(content.HangFromTop());
            Stack(content.Node);
            Layout.Settle();
            // Placed once more after the layout has settled, so that these positions are the last
            // ones written.
            Stack(content.Node);
            if (scrollToTop) Common.SafeScrollToTop(scroll);
        }
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(root);
    }

    static void ResetCardInner(Node card)
    {
        if (card.MaybeChild("Inner") is not { } inner) return;
        inner.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero);
        inner.Unfit();
        inner.Stacking(10 * Dp);
        Common.NormalizeGridChildren(inner);
    }

    /// <summary>
    /// Puts the blocks under each other in child order and makes the content as high as they are
    /// together. Blocks of 100 and 50 land at 0 and -(100 + Gap), and the content becomes 150 + Gap
    /// high.
    /// </summary>
    static void Stack(Node content)
    {
        var y = 0f;
        foreach (var block in content.Children)
        {
            if (!block.Active || block.Name == "MivelPayFunctionalRoot") continue;
            // A block that measures below 1 is left where it is and takes no gap either.
            if (ResolveContentBlockHeight(block) is not (>= 1 and var height)) continue;
            block.Unfit();
            ApplyContainerHeight(block, height);
            block.Box.Position = new(0, -y);
            y += height + Gap;
        }
        // The loop adds a gap after the last block too, which comes off here. With no blocks this
        // would be negative, hence the 1.
        content.Box.SizeDelta = new(0, Math.Max(1, y - Gap));
    }
}
