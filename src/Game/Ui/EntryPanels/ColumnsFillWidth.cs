namespace LudoMivel.Game;

/// <summary>Keeps the columns of a grid as wide as the grid, on a narrow phone too.</summary>
[Single]
public sealed class ColumnsFillWidth : Component
{
    protected override void OnEnable() => OnResized();

    protected override void OnResized()
    {
        if (Get<GridGroup>() is not { } grid) return;
        var width = (Box.Width - grid.Spacing.X * (grid.Count - 1)) / grid.Count;
        if (width > 0) grid.CellSize = grid.CellSize with { X = width };
    }
}
