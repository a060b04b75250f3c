namespace LudoMivel.Gallery;

/// <summary>Everything that the screens are made of, in its states; a picture of the whole needs a tall one.</summary>
public static class KitGalleryScene
{
    const float Margin = 40;

    public static void Build(Scene scene)
    {
        SceneSound.Carry();
        var canvas = Stage.Canvas("KitGallery");
        Stage.Input();
        canvas.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true).KeepAspect = false;

        var view = canvas.Filled("View", Margin, 0, Margin);
        var wall = view.Item("Wall");
        wall.Box.Stretch();
        wall.Box.AnchorMin = new(0, 1);
        wall.Box.Pivot = new(0.5f, 1);
        wall.Add<FitContent>(fit => fit.Height = Fit.Preferred);
        wall.Add<ColumnGroup>(column =>
        {
            column.Spacing = 30;
            column.Padding = new Padding(0, 0, 40, 60);
            column.ExpandHeight = false;
        });
        canvas.Add<ScrollView>(scroll =>
            (scroll.Content, scroll.Viewport, scroll.Horizontal) = (wall.Box, view.Box, false));

        SurfaceShelves.Build(wall);
        IconShelves.Build(wall);
        TextShelves.Build(wall);
        SpriteShelves.Build(wall);
        ArtShelves.Build(wall);
        SoundShelf.Build(wall);
    }
}
