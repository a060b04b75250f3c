/*
 * Adds up the heights of the visible ticket rows, fixes the grid to the sum, then fixes the card
 * two levels above to what its inner box now prefers. The order is from the inside out, because
 * each outer height depends on the one set before it.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the ticket grid and its card as high as their rows. The live list is a plain column; shown in
/// "Legacy.Support.Case".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketListAutoHeight : RowWatcher
{
    const float EmptyHeight = 96;

    public override void RefreshNow()
    {
        if (Get<ColumnGroup>() is not { } column || Node.Parent is not { Parent: { } card } inner) return;
        Layout.Settle();
        var heights = Rows.Select(HeightOf).ToList();
        float padding = column.Padding.Top + column.Padding.Bottom;
        // Three rows of 100 with spacing 10 and padding 20 in all give 20 + 300 + 20 = 340.
        SetHeight(Node, heights.Count == 0
            ? Math.Max(padding, EmptyHeight)
            : padding + heights.Sum() + column.Spacing * (heights.Count - 1));
        Layout.Rebuild(inner.Box);
        var needed = Layout.PreferredHeight(inner.Box) is > 0.01f and var wanted ? wanted : inner.Box.Height;
        if (needed > 0.01f) SetHeight(card, needed);
        Layout.Rebuild((card.SelfAndAbove().FirstOrDefault(node => node.Name == SupportPages.List + "Content") ?? card)
            .Box);
    }

    /// <summary>
    /// Counts in tenths, so a height of 120.26 marks as 1203 and smaller shifts mostly cause no new
    /// work.
    /// </summary>
    protected override int Mark(Node row) => (int)MathF.Round(Layout.PreferredHeight(row.Box) * 10);

    static float HeightOf(Node row) =>
        Layout.PreferredHeight(row.Box) is > 0.01f and var wanted ? wanted : Math.Max(row.Box.Height, 1);

    static void SetHeight(Node node, float height)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        height = Math.Max(height, 1);
        if (Math.Abs(hint.MinHeight - height) > 0.1f || Math.Abs(hint.PreferredHeight - height) > 0.1f
            || Math.Abs(hint.FlexibleHeight) > 0.01f) node.FixedHeight(height);
    }
}
