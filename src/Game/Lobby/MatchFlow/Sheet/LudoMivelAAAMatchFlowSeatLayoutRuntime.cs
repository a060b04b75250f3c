/*
 * Computes the heights of the seat rows and their three containers from a baseline measured once
 * per panel, on the first Apply. Apply sets spacing and heights from it; IsStable recomputes the
 * same values and compares them with what the nodes have now. Since both start from the baseline
 * and not from current sizes, applying again or changing the row count does not add up.
 */
using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>Sizes the seat section of a sheet that was laid out for two rows, for one, two or four.</summary>
public static class LudoMivelAAAMatchFlowSeatLayoutRuntime
{
    const float FallbackRowHeight = 102.38806f, Tolerance = 0.75f;

    static readonly ConditionalWeakTable<Node, Baseline> Baselines = [];

    public static void Apply(Node? panel, int rows)
    {
        if (panel == null || new SeatSection(panel) is not { Summary: { }, Card: { }, List: { } list } section) return;
        var baseline = Baselines.GetValue(panel, _ => Measure(section));
        list.Get<ColumnGroup>()?.Spacing = SpacingFor(baseline, rows);
        foreach (var (node, height) in Heights(section, baseline, rows)) node.HoldHeight(Math.Max(1, height));
        Layout.Settle();
    }

    /// <summary>
    /// False until Apply has measured the panel, since this method takes no baseline by itself.
    /// </summary>
    public static bool IsStable(Node? panel, int rows) =>
        panel != null && Baselines.TryGetValue(panel, out var baseline)
        && new SeatSection(panel) is { IsWhole: true } section
        && (section.List!.Get<ColumnGroup>() is not { } column || IsNear(column.Spacing, SpacingFor(baseline, rows)))
        && Heights(section, baseline, rows).All(wanted => IsNear(HeightOf(wanted.Node), wanted.Height));

    static (Node? Node, float Height)[] Heights(SeatSection section, Baseline baseline, int rows)
    {
        rows = Math.Clamp(rows, 1, SheetSeat.Most);
        var heights = Array.ConvertAll(baseline.RowHeights, height => rows < 4 ? height : Math.Max(height * 0.9f, 84));
        // The baseline list holds two rows, so what is left over is padding. With rows of 100,
        // spacing 12 and a list of 240 it is 28; four rows then need 4 × 90 + 3 × 8 + 28 = 412,
        // and a card of 260 becomes 432.
        var extra = baseline.ListHeight - (baseline.RowHeights[0] + baseline.RowHeights[1] + baseline.Spacing);
        var list = heights.Where((_, i) => i < rows && section.Rows[i] is not null).Sum()
            + SpacingFor(baseline, rows) * (rows - 1) + Math.Max(0, extra);
        return
        [
            .. section.Rows.Zip(heights),
            (section.List, list),
            (section.Card, list + Math.Max(0, baseline.CardHeight - baseline.ListHeight)),
            (section.Summary, list + Math.Max(0, baseline.SummaryHeight - baseline.ListHeight)),
        ];
    }

    static float SpacingFor(Baseline baseline, int rows) =>
        rows < 4 ? baseline.Spacing : Math.Max(baseline.Spacing * 0.65f, 8);

    static Baseline Measure(SeatSection section)
    {
        // HeightOf gives 0 only for a missing row, which then takes the first height found, or the
        // fallback if there is none.
        var rows = Array.ConvertAll(section.Rows, HeightOf);
        var usual = rows.FirstOrDefault(height => height > 0, FallbackRowHeight);
        return new(HeightOf(section.List), HeightOf(section.Card), HeightOf(section.Summary),
            section.List!.Get<ColumnGroup>()?.Spacing ?? 0, Array.ConvertAll(rows, row => row > 0 ? row : usual));
    }

    internal static float HeightOf(Node? node) => node?.Get<LayoutHint>() switch
    {
        { PreferredHeight: > 0 } hint => hint.PreferredHeight,
        { MinHeight: > 0 } hint => hint.MinHeight,
        _ => node is null ? 0 : Math.Max(1, node.Box.Height),
    };

    static bool IsNear(float one, float other) => MathF.Abs(one - other) <= Tolerance;

    sealed record Baseline(float ListHeight, float CardHeight, float SummaryHeight, float Spacing, float[] RowHeights);
}
