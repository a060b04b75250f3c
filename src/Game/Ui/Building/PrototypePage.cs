namespace LudoMivel.Game;

/// <summary>
/// Builds the objects of a page that is laid out from a prototype, and notes for the layout what belongs to which list.
/// Lengths are the prototype's pixels.
/// </summary>
public sealed class PrototypePage
{
    public List<ActivityPrototypeLayout.Box> Boxes { get; } = [];

    public List<ActivityPrototypeLayout.Type> Types { get; } = [];

    public List<ProfileCardSurface> Surfaces { get; } = [];

    public List<HomePrototypeLayout.Control> Controls { get; } = [];

    /// <summary>Stands at a place from the parent's upper left corner.</summary>
    public Node Placed(Node parent, string name, float x, float y, float width, float height) =>
        Add(parent, name, new Vector4(x, y, width, height), inset: false);

    /// <summary>Fills the parent but for these margins.</summary>
    public Node Filled(Node parent, string name, float left = 0, float bottom = 0, float right = 0, float top = 0) =>
        Add(parent, name, new Vector4(left, right, top, bottom), inset: true);

    /// <summary>How far down the boxes reach that were placed in this one.</summary>
    public float LowestIn(Node parent) =>
        Boxes.Where(box => !box.Inset && box.Rect.Node.Parent == parent).Max(box => box.Css.Y + box.Css.W);

    public Label Write(Node node, float size, int weight, Color color, TextAlign align = TextAlign.Center)
    {
        var label = node.Write("", size, ActivityPrototypeLayout.FontOf(weight), color, align);
        label.Wrap = true;
        Types.Add(new(label, size, weight));
        return label;
    }

    /// <summary>A text at a place, shown as it is written.</summary>
    public Label Text(Node parent, string name, Vector4 place, float size, int weight, Color color,
        TextAlign align = TextAlign.Left)
    {
        var label = Write(Add(parent, name, place, inset: false), size, weight, color, align);
        label.Markup = false;
        return label;
    }

    /// <summary>Regular for a text that is not listed.</summary>
    public Font FontFor(Label text)
    {
        foreach (var type in Types)
            if (type.Text == text) return ActivityPrototypeLayout.FontOf(type.Weight);
        return Font.Regular;
    }

    /// <summary>Gives boxes, texts and corners their sizes; a text may shrink to a share of its own.</summary>
    public void Apply(float unit, float smallest)
    {
        ActivityPrototypeLayout.Place(Boxes, unit);
        foreach (var (text, size, weight) in Types)
            ActivityPrototypeLayout.Style(text, ActivityPrototypeLayout.FontOf(weight), size, unit, smallest);
        foreach (var face in Surfaces) face.Radius = face.PrototypeCssRadius * unit;
    }

    /// <summary>The face of a card.</summary>
    public ProfileCardSurface Face(Node node, float radius = 18, bool takesHits = false)
    {
        var face = node.Add<ProfileCardSurface>();
        (face.Prototype, face.PrototypeCssRadius, face.TakesHits) = (true, radius, takesHits);
        Surfaces.Add(face);
        return face;
    }

    /// <summary>A raised button with a caption.</summary>
    public Button Button(Node node, float size, bool gold = false)
    {
        var face = Face(node, radius: 14, takesHits: true);
        face.Gold = gold;
        if (gold) node.Sounding(UISoundType.Continue);
        var label = Write(Filled(node, "Label", 10, 0, 10), size, 700, ActivityPrototypeLayout.White);
        return Control(node, face, label, gold);
    }

    public Button Button(Node node, string caption, float size, bool gold = false)
    {
        var button = Button(node, size, gold);
        Controls[^1].Label!.Text = caption;
        return button;
    }

    /// <summary>A round button with a picture of its own.</summary>
    public Button IconButton(Node node)
    {
        var face = Face(node, radius: 13, takesHits: true);
        return Control(node, face, null, gold: false);
    }

    Button Control(Node node, ProfileCardSurface face, Label? label, bool gold)
    {
        var button = node.Add<Button>(button => (button.TargetGraphic, button.ShowsState) = (face, false));
        node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        Controls.Add(new(button, face, label, gold));
        return button;
    }

    Node Add(Node parent, string name, Vector4 css, bool inset)
    {
        var node = parent.Filled(name);
        Boxes.Add(new(node.Box, css, inset));
        return node;
    }
}
