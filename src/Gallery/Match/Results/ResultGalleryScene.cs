namespace LudoMivel.Gallery;

/// <summary>
/// A list of sample results, each a tap away from the real result scene; each can also be opened by its own name.
/// </summary>
public static class ResultGalleryScene
{
    const string Name = "ResultGallery";

    /// <summary>"ResultGallery", and "ResultGallery.DuelWin" and its like.</summary>
    public static readonly SceneEntry[] Entries =
    [
        new(Name, _ => BuildList()),
        .. from sample in ResultSamples.All
           select new SceneEntry($"{Name}.{sample.Name}", _ =>
               BuildCanvas().Add<ResultShowcase>(showcase => showcase.BuildModel = sample.Build)),
    ];

    public static void Open() => App.Scenes.Load(Name);

    static Node BuildCanvas()
    {
        var canvas = Stage.Canvas(Name).Carrying<FitWholePage>().Backed();
        Stage.Input();
        return canvas;
    }

    static void BuildList()
    {
        var list = BuildCanvas().Filled("List", 60, 60, 60, 60);
        list.Add<GridGroup>(grid => (grid.CellSize, grid.Spacing) = (new(470, 88), new(20, 14)));
        foreach (var (name, _) in ResultSamples.All)
        {
            var row = list.Item(name);
            row.Surface(SurfaceLook.Navy with { Radius = 24 }, takesHits: true);
            row.Filled("Text").Write(name, 30, Font.SemiBold, AppVisualPalette.Text);
            row.Add<Button>().Clicked.Add(() => App.Scenes.Load($"{Name}.{name}"));
        }
    }
}
