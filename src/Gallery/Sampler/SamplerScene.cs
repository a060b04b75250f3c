namespace LudoMivel.Gallery;

/// <summary>
/// Every control, effect, kind of text and kind of layout on one page: to be looked at and played with.
/// </summary>
public static class SamplerScene
{
    public static void Build(Scene scene)
    {
        var page = new Node("Sampler");
        page.Add<Canvas>();
        page.Add<CanvasScaler>();
        page.Add<HitTester>();
        page.Add<InputRouter>();
        page.Filled("Background")
            .Surface(new(AppVisualPalette.NavyBottom, Color.Hex("#040A14"), Color.Clear, 0), takesHits: true);
        var column = page.Filled("Column", 32, 32, 32, 32).Add<ColumnGroup>();
        (column.Spacing, column.ExpandHeight) = (24, false);
        TextSamples.Heading(Row(column.Node, "Heading", 0.5f));
        var top = Row(column.Node, "Top", 2);
        ControlSamples.Fill(Sample.Card(top, "Buttons, switches, slider"));
        TextSamples.Fill(Sample.Card(top, "Texts"));
        var middle = Row(column.Node, "Middle", 2);
        FieldSamples.Fill(Sample.Card(middle, "Fields"));
        ListSample.Fill(Sample.Card(middle, "List"));
        EffectSamples.Fill(Sample.Card(Row(column.Node, "Effects", 1.1f), "Effects, masks, fills"));
        LayoutSamples.Fill(Sample.Card(Row(column.Node, "Layout", 1.7f), "Rows, columns, grids"));
    }

    static Node Row(Node column, string name, float share)
    {
        var row = new Node(name, column).Add<RowGroup>();
        row.Spacing = 24;
        row.Node.Share(height: share);
        return row.Node;
    }
}
