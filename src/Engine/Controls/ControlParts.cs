using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// Makes an object a control, with the usual parts below it under their usual names. What they look like is left to
/// whoever builds the scene.
/// </summary>
public static class ControlParts
{
    const float Rim = 24, BarWidth = 16, RowHeight = 96, Grip = 48, TrackHeight = 14;

    extension(Node node)
    {
        public Button MakeButton(string text)
        {
            Face(node);
            Text(node, "Label", text).Align = TextAlign.Center;
            return node.Add<Button>();
        }

        /// <summary>A box with a mark in it, and a text to its right.</summary>
        public Toggle MakeToggle(string text)
        {
            var box = Image(node, "Background");
            box.Box.At(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(Grip));
            var mark = Image(box.Node, "Checkmark");
            mark.Box.Stretch(10, 10, 10, 10);
            Text(node, "Label", text).Box.Stretch(left: Grip + Rim);
            return node.Add<Toggle>(toggle => (toggle.TargetGraphic, toggle.Mark) = (box, mark));
        }

        public Slider MakeSlider(float min = 0, float max = 1)
        {
            var track = Image(node, "Background");
            var area = Filled(node, "Fill Area", Grip / 2);
            var fill = Image(area, "Fill");
            var handle = Image(Filled(node, "Handle Slide Area", Grip / 2), "Handle");
            foreach (var bar in (ReadOnlySpan<Box>)[track.Box, area.Box])
            {
                (bar.AnchorMin, bar.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f));
                bar.SetHeight(TrackHeight);
            }
            // The track begins where half the handle still finds room.
            fill.Box.OffsetMin = new Vector2(-Grip / 2, 0);
            handle.Box.At(new Vector2(0.5f), Vector2.Zero, new Vector2(Grip));
            return node.Add<Slider>(slider =>
            {
                (slider.Min, slider.Max) = (min, max);
                (slider.Fill, slider.Handle, slider.TargetGraphic) = (fill.Box, handle.Box, handle);
            });
        }

        public Scrollbar MakeScrollbar(TrackDirection direction)
        {
            Face(node);
            var handle = Image(Filled(node, "Sliding Area"), "Handle");
            return node.Add<Scrollbar>(bar =>
                (bar.Direction, bar.Handle, bar.TargetGraphic) = (direction, handle.Box, handle));
        }

        /// <summary>Scrolls up and down through a content that hangs from the top edge.</summary>
        public ScrollView MakeScrollView()
        {
            var viewport = Image(node, "Viewport");
            viewport.Color = Color.Clear;
            viewport.Node.Add<ClipRect>();
            var content = Hung(viewport.Node, "Content", 0);
            var bar = new Node("Scrollbar", node);
            (bar.Box.AnchorMin, bar.Box.AnchorMax, bar.Box.Pivot) = (new Vector2(1, 0), Vector2.One, Vector2.One);
            bar.Box.SizeDelta = new Vector2(BarWidth, 0);
            return node.Add<ScrollView>(view =>
            {
                (view.Viewport, view.Content, view.Horizontal) = (viewport.Box, content.Box, false);
                view.VerticalBar = bar.MakeScrollbar(TrackDirection.BottomToTop);
                view.VerticalBarMode = ScrollbarMode.WhenNeeded;
            });
        }

        public InputField MakeInputField(string placeholder)
        {
            Face(node);
            var area = Filled(node, "Text Area", Rim);
            area.Add<ClipRect>();
            var hint = Text(area, "Placeholder", placeholder);
            var text = Text(area, "Text", "");
            return node.Add<InputField>(field =>
                (field.Viewport, field.Placeholder, field.Label) = (area.Box, hint, text));
        }

        /// <summary>A field with an arrow, and below it the hidden list of four rows.</summary>
        public DropDown MakeDropDown(params IEnumerable<string> options)
        {
            Face(node);
            var caption = Text(node, "Label", "");
            caption.Box.Stretch(left: Rim, right: Rim * 3);
            Image(node, "Arrow").Box.At(new Vector2(1, 0.5f), new Vector2(-Rim, 0), new Vector2(Rim));
            var template = new Node("Template", node) { Active = false };
            (template.Box.AnchorMin, template.Box.AnchorMax) = (Vector2.Zero, new Vector2(1, 0));
            (template.Box.Pivot, template.Box.SizeDelta) = (new Vector2(0.5f, 1), new Vector2(0, RowHeight * 4));
            Face(template);
            var view = template.MakeScrollView();
            view.Movement = ScrollMovement.Clamped;
            view.Content!.SetHeight(RowHeight);
            var row = Hung(view.Content.Node, "Item", RowHeight);
            var back = Image(row, "Item Background");
            var mark = Image(row, "Item Checkmark");
            mark.Box.At(new Vector2(0, 0.5f), new Vector2(Rim, 0), new Vector2(Rim));
            var text = Text(row, "Item Label", "");
            text.Box.Stretch(left: Rim * 3, right: Rim);
            row.Add<Toggle>(toggle => (toggle.TargetGraphic, toggle.Mark) = (back, mark));
            var made = node.Add<DropDown>(down =>
                (down.Template, down.Caption, down.ItemLabel) = (template.Box, caption, text));
            made.AddOptions(options);
            return made;
        }
    }

    /// <summary>A graphic that the scene gave the object stays.</summary>
    static void Face(Node node)
    {
        if (node.Get<Graphic>() is null) node.Add<Picture>();
    }

    static Node Filled(Node parent, string name, float side = 0)
    {
        var node = new Node(name, parent);
        node.Box.Stretch(left: side, right: side);
        return node;
    }

    /// <summary>As wide as its parent, from the top edge down.</summary>
    static Node Hung(Node parent, string name, float height)
    {
        var node = new Node(name, parent);
        (node.Box.AnchorMin, node.Box.AnchorMax, node.Box.Pivot) =
            (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (node.Box.Position, node.Box.SizeDelta) = (Vector2.Zero, new Vector2(0, height));
        return node;
    }

    static Picture Image(Node parent, string name) => Filled(parent, name).Add<Picture>();

    static Label Text(Node parent, string name, string text) => Filled(parent, name).Add<Label>(label =>
    {
        (label.Text, label.Align, label.Wrap, label.TakesHits) = (text, TextAlign.Left, false, false);
        label.Overflow = TextOverflow.Ellipsis;
    });
}
