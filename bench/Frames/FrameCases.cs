using System.Numerics;
using LudoMivel.Engine;
using LudoMivel.Gallery;
using LudoMivel.Game;

namespace LudoMivel.Bench;

/// <summary>Whole frames, with their drawing.</summary>
static class FrameCases
{
    const int Rows = 300, RowHeight = 150;

    public static readonly Case[] All =
    [
        Case.InTrees("still", "nothing changes", (stage, _) => Cost.Of(stage.Frame)),
        Case.InTrees("colours", "30 colours changed and changed back in a frame", Colours),
        Case.InTrees("blinkers", "two small blinkers far apart", Blinkers),
        Case.InTrees("scrolling", $"{Rows} rows on a page over the tree", (stage, tree) =>
            Scrolling(stage, tree, asCards: false)),
        Case.InTrees("cards", "the same as raised surfaces, inside one with round corners", (stage, tree) =>
            Scrolling(stage, tree, asCards: true)),
        Case.InTrees("moving", $"{Crowd.Elements} moving elements on a page over the tree", Moving),
        new("direct", Direct),
        new("win", () => Scene("win", "ResultGallery.LiveDuelWin")),
        new("idle-board", () => Scene("idle-board", "MrMivelPractice")),
    ];

    /// <summary>The second to sixth second of a scene of the app or the gallery, in the best of three runs.</summary>
    public static void Scene(string name, string scene)
    {
        var cost = Enumerable.Range(0, 3).Select(_ =>
        {
            using var stage = new Stage();
            App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);
            App.Start(LoadHooks.All, scene);
            Cost.Once(stage.Frame, 60);
            return Cost.Once(stage.Frame, 300);
        }).MinBy(run => run.Milliseconds);
        Console.WriteLine($"{name}: {cost} a frame, {cost.Milliseconds * 60 / 1000:0%} of a core");
    }

    static Cost Colours(Stage stage, BigTree tree)
    {
        var pictures = tree.Root.AllBelow<Picture>();
        var chosen = Enumerable.Range(1, 30).Select(i => pictures[i * (pictures.Count - 1) / 30]).ToArray();
        return stage.Frames(() =>
        {
            foreach (var picture in chosen)
            {
                var own = picture.Color;
                picture.Color = Color.Black;
                picture.Color = own;
            }
        });
    }

    static Cost Blinkers(Stage stage, BigTree tree)
    {
        var badges = Find.Named("Badge").ToList();
        var (first, last) = (badges[0], badges[^1]);
        return stage.Frames(() => first.Active = last.Active = !first.Active);
    }

    static Cost Scrolling(Stage stage, BigTree tree, bool asCards)
    {
        var view = new Node("View", Page(tree));
        view.Box.Stretch(40, 200, 40, 200);
        view.Add<ClipRect>();
        var content = new Node("Content", view);
        content.Box.At(new Vector2(0, 1), default, new Vector2(1000, Rows * RowHeight));
        for (var i = 0; i < Rows; i++) BigTree.Row(content, new Vector2(0, -i * RowHeight), new Vector2(1000, 140), i);
        if (asCards)
        {
            view.Add<ClipShape>();
            foreach (var node in content.Children.Append(view))
            {
                node.Get<Picture>()?.DestroyNow();
                node.Add<HomeReferenceSurface>().Look = SurfaceLook.NavyButton;
            }
        }
        return stage.Frames(() =>
            content.Box.Position = new Vector2(0, (content.Box.Position.Y + 13.7f) % ((Rows - 12) * RowHeight)));
    }

    static Cost Moving(Stage stage, BigTree tree)
    {
        Crowd.Build(Page(tree));
        return Cost.Of(stage.Frame, turns: 10);
    }

    static void Direct()
    {
        using var stage = new Stage();
        var crowd = new DirectCrowd(BigTree.Coin.Texture, Crowd.Elements);
        Console.WriteLine($"direct: the moving elements drawn by hand: {Cost.Of(() => crowd.Draw(stage.Canvas), 10)}");
    }

    static Node Page(BigTree tree)
    {
        var page = new Node("Page", tree.Root);
        page.Box.Stretch();
        BigTree.Background(page);
        return page;
    }
}
