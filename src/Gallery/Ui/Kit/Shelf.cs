namespace LudoMivel.Gallery;

/// <summary>A title with rows of exhibits below it, each over its name.</summary>
sealed class Shelf
{
    const float Caption = 34, Gap = 24;
    readonly Node rows;
    readonly Vector2 size;

    public Shelf(Node wall, string title, float width, float height)
    {
        size = new Vector2(width, height);
        var heading = wall.Item("Title");
        heading.Write(title, 40, Font.Bold, AppVisualPalette.GoldRim, TextAlign.BottomLeft);
        heading.Add<LayoutHint>().PreferredHeight = 70;
        rows = wall.Item(title);
        rows.Add<GridGroup>(grid => (grid.CellSize, grid.Spacing) = (size + new Vector2(0, Caption), new Vector2(Gap)));
    }

    /// <summary>The place for one more exhibit.</summary>
    public Node Place(string name)
    {
        var cell = rows.Item(name);
        cell.Hung("Name", Anchor.Bottom, Vector2.Zero, new(size.X + Gap, Caption))
            .Write(name, size.X < 120 ? 16 : 20, Font.Regular, AppVisualPalette.Muted);
        return cell.Filled("Exhibit", bottom: Caption);
    }

    public void Add<T>(string name, Action<T> setUp) where T : Component, new() => Place(name).Add(setUp);
}
