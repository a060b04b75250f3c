/*
 * Finds the height of a block by asking one source after another until one gives more than 1: the
 * wanted height, a layout hint, a default for the name, the box's own size, and the sum of the
 * children. The order differs between the methods, and it decides which answer wins.
 * MeasureRowHeight and ComputeVerticalStackHeight call each other, so a block with no answer of
 * its own is measured from what is below it. ApplyContainerHeight is the one that writes a height
 * back.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>How high the blocks of the <see cref="StackedPayPage"/> are: each asks until an answer counts.</summary>
public static class PayMeasure
{
    /// <summary>
    /// The name comes before the box's own size: a "Row" without a wanted height or a hint gets
    /// FormFieldBlockHeight even if its box is higher.
    /// </summary>
    public static float MeasureRowHeight(Node row) => Counting(row.WantedHeight()) ?? row.Get<LayoutHint>() switch
    {
        { PreferredHeight: > 0 } hint => hint.PreferredHeight,
        { MinHeight: > 0 } hint => hint.MinHeight,
        _ when row.Name.HoldsAny("Field", "Row", "Panel", "Section") => FormFieldBlockHeight,
        _ when row.Name.HoldsAny("SubmitButton") => 44 * Dp,
        _ => Own(row) ?? Counting(ComputeVerticalStackHeight(row)) ?? 0,
    };

    public static float ComputeVerticalStackHeight(Node stack)
    {
        float[] heights =
        [
            .. stack.Children.Where(child => child.IsActive && child.Get<LayoutHint>() is not { Ignore: true })
                .Select(child => Counting(MeasureRowHeight(child)) ?? Own(child) ?? child.Box.Height)
                .Where(height => height >= 1),
        ];
        // Gaps count only between children that have a height: three of 20 with a spacing of 10
        // make 60 + 20 = 80. Without such children the positions decide.
        return heights is [] ? MeasurePositionedSubtreeHeight(stack)
            : heights.Sum() + ((stack.Get<ColumnGroup>()?.Spacing ?? 0) * (heights.Length - 1));
    }

    /// <summary>
    /// The farthest reach below the top, not a sum: a child 40 high at y = -100 gives 140. No
    /// active child gives 0.
    /// </summary>
    public static float MeasurePositionedSubtreeHeight(Node parent) => parent.Children.Where(child => child.IsActive)
        .Select(child => (Own(child) ?? MeasureRowHeight(child)) + Math.Abs(child.Box.Position.Y))
        .DefaultIfEmpty().Max();

    public static float MeasurePreferredHeight(Node block) =>
        Counting(block.WantedHeight()) ?? ComputeVerticalStackHeight(block);

    /// <summary>
    /// The hint and the box's own size come first here, so a height that ApplyContainerHeight has
    /// set is also the answer next time.
    /// </summary>
    public static float ResolveContentBlockHeight(Node block) =>
        Counting(block.Get<LayoutHint>()?.PreferredHeight) ?? Own(block) ?? block.Name switch
        {
            "MivelPayHero" => HeroHeight,
            "MivelPayChooseServiceCard" or "MivelPayImportantCard" => Math.Max(72 * Dp, MeasureRowHeight(block)),
            var name when PayNames.Pages.Contains(name) => PageHeight(block),
            _ => Counting(block.WantedHeight()) ?? Counting(block.Get<LayoutHint>()?.MinHeight)
                ?? Counting(ComputeVerticalStackHeight(block)) ?? 0,
        };

    /// <summary>With its padding.</summary>
    public static float CardHeight(Node card)
    {
        var inner = card.MaybeChild("Inner");
        var height = inner is null ? ComputeVerticalStackHeight(card)
            : Counting(inner.WantedHeight()) ?? (inner.MaybeBelow("AirtimeFormCard") is { } form
                ? (Own(form) ?? MeasurePreferredHeight(form)) + (30 * Dp) : ComputeVerticalStackHeight(inner));
        var column = inner?.Get<ColumnGroup>() ?? card.Get<ColumnGroup>();
        // A card without a column is taken to have 28 dp of padding. An empty one would then be 28
        // dp high, and is raised to 40.
        return Math.Max(40 * Dp, height + (column is null ? 28 * Dp : column.Padding.Top + column.Padding.Bottom));
    }

    public static void ApplyContainerHeight(Node block, float height)
    {
        // A block that could not be measured keeps the size it has.
        if (height < 1) return;
        block.Box.HangFromTop().SizeDelta = new(0, height);
        block.Box.AskForRow(height);
    }

    /// <summary>
    /// The first card found, in the order of PayNames.Cards, speaks for the page; a page without
    /// one gets 120 dp.
    /// </summary>
    static float PageHeight(Node page)
    {
        if (PayNames.Cards.Select(page.MaybeChild).FirstOrDefault(it => it is not null) is not { } card)
            return 120 * Dp;
        return Own(card) ?? Counting(MeasureRowHeight(card)) ?? Math.Max(120 * Dp,
            card.FirstBelow("AirtimeFormCard", "GiftCardFormCard") is { } form
                ? MeasurePreferredHeight(form) + (64 * Dp) : 0);
    }

    /// <summary>
    /// Null, 0 and 1 all become null, so that a chain of ?? goes on to the next source.
    /// </summary>
    static float? Counting(float? height) => height > 1 ? height : null;

    static float? Own(Node block) => Counting(block.Box.SizeDelta.Y);
}
