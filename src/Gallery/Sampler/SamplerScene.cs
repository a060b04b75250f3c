/*
 * Lays out the whole sampler page: a background, then a column of bands with titled cards. Build
 * makes each band through Row, each card through Sample.Card, and hands the card's inner column to
 * the Fill method of the matching sample class. The heading goes straight into its band, without a
 * card.
 */
namespace LudoMivel.Gallery;

/// <summary>
/// Every control, effect, kind of text and kind of layout on one page: to be looked at and played with.
/// </summary>
public static class SamplerScene
{
    public static void Build(Scene scene)
    {
        var page = Stage.Canvas("Sampler");
        Stage.Input();
        page.Filled("Background")
            .Surface(new(AppVisualPalette.NavyBottom, Color.Hex("#040A14"), Color.Clear, 0), takesHits: true);
        // The bands' shares add up to 0.5 + 2 + 2 + 1.1 + 1.7 = 7.3, so a band of share 2 gets
        // about 27% of the height left after the gaps. Raising one share shrinks the other bands.
        var column = page.Filled("Column", 32, 32, 32, 32).Column(24);
        TextSamples.Heading(Row(column, "Heading", 0.5f));
        var top = Row(column, "Top", 2);
        ControlSamples.Fill(Sample.Card(top, "Buttons, switches, slider"));
        TextSamples.Fill(Sample.Card(top, "Texts"));
        var middle = Row(column, "Middle", 2);
        FieldSamples.Fill(Sample.Card(middle, "Fields"));
        ListSample.Fill(Sample.Card(middle, "List"));
        EffectSamples.Fill(Sample.Card(Row(column, "Effects", 1.1f), "Effects, masks, fills"));
        LayoutSamples.Fill(Sample.Card(Row(column, "Layout", 1.7f), "Rows, columns, grids"));
    }

    static Node Row(Node column, string name, float share) =>
        column.Item(name).Row(24, Alignment.TopLeft, expand: true).Share(height: share);
}
