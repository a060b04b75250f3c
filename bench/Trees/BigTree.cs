using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Bench;

/// <summary>
/// A home screen in outline: 40 panels of rows whose parts all bear the same few names. A fifth of them is active,
/// over three backgrounds that lie on one another.
/// </summary>
sealed class BigTree
{
    public const int PanelCount = 40, RowSize = 5;

    public static readonly Sprite Coin = new(Texture.Paint(48, 48, (x, y) =>
        Color.Hex("#FFDA79").WithAlpha(Math.Clamp(24 - new Vector2(x - 23.5f, y - 23.5f).Length(), 0, 1))));
    static readonly Sprite Card = new(Coin.Texture, new Border(23));
    static readonly Sprite Sky = new(Texture.Paint(540, 1080, (x, y) => new Color(x / 2000f, y / 4000f, 0.3f)));

    public BigTree(int objects)
    {
        Root = App.Scenes.Show("Bench", _ => new Node("Home").Add<Canvas>()).Roots[0];
        for (var i = 0; i < 3; i++) Background(Root);
        for (var i = 0; i < PanelCount; i++)
        {
            var panel = new Node($"Panel {i}", Root) { Active = i % 5 == 0 };
            panel.Box.At(new Vector2(0, 1), new Vector2(i / 5 * 135, 0), new Vector2(130, 2160));
            for (var row = 0; row < objects / PanelCount / RowSize; row++)
                Row(panel, new Vector2(0, row * -28), new Vector2(130, 26), row);
            Panels.Add(panel);
        }
    }

    public Node Root { get; }

    public List<Node> Panels { get; } = [];

    public static void Background(Node parent)
    {
        var node = new Node("Background", parent);
        node.Box.Stretch();
        node.Add<Picture>().Sprite = Sky;
    }

    public static Node Row(Node parent, Vector2 at, Vector2 size, int number)
    {
        var row = new Node("Row", parent);
        row.Box.At(new Vector2(0, 1), at, size);
        row.Add<Picture>(card => (card.Sprite, card.Mode, card.Color) = (Card, PictureMode.Sliced, new(0, 0.2f, 0.4f)));
        Part("Icon", 0, size.Y).Add<Picture>().Sprite = Coin;
        Part("Title", 0.2f, size.X / 2).Add<Label>(text => (text.Text, text.Size) = ($"Player {number}", size.Y / 3));
        Part("Amount", 0.7f, size.X / 5).Add<Label>(text => (text.Text, text.Size) = ($"{number * 5}", size.Y / 3));
        Part("Badge", 0.9f, size.Y / 2).Add<Picture>().Color = Color.Grey;
        return row;

        Node Part(string name, float across, float width)
        {
            var part = new Node(name, row);
            part.Box.At(new Vector2(across, 0.5f), default, new Vector2(width, size.Y * 0.8f), new Vector2(0, 0.5f));
            return part;
        }
    }
}
