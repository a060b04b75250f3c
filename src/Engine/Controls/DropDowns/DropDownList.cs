/*
 * Builds the open list of a drop-down from its template and takes it away again. Open clones the
 * template beside itself, then fills, places and scrolls the clone in that order, because each
 * step measures what the one before it left. A blocker on the root canvas lies one order below the
 * list, and a click on it calls the drop-down's Close. The list's own Close destroys both nodes.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>The open list of a drop-down, with the sheet behind it that closes it.</summary>
sealed class DropDownList
{
    const int ListOrder = 30000;

    readonly Node list, blocker;

    DropDownList(Node list, Node blocker) => (this.list, this.blocker) = (list, blocker);

    public bool IsOpen => list != null;

    public static DropDownList? Open(DropDown dropDown, Action<int> choose)
    {
        // Pattern may add the DropDownItem to the template here. That has to happen before
        // cloning, since Fill takes the clone's item for granted.
        if (dropDown.Template is not { } template || Pattern(dropDown, template.Node) is null)
        {
            Log.Error($"[Controls] {dropDown} has no template with a toggle in it");
            return null;
        }
        var list = template.Node.Clone(template.Node.Parent);
        list.Name = "Dropdown List";
        Raise(list, OrderAbove(dropDown));
        list.GetOrAdd<FadeGroup>();
        list.Active = true;
        var chosen = Fill(list, dropDown, choose);
        Place(list.Box, dropDown.Node);
        if (chosen is not null) list.GetBelow<ScrollView>()?.Reveal(chosen.Box);
        return new DropDownList(list, Blocker(dropDown));
    }

    public void Close()
    {
        list.OrNull()?.Destroy();
        blocker.OrNull()?.Destroy();
    }

    static DropDownItem? Pattern(DropDown dropDown, Node template)
    {
        if (template.GetBelow<DropDownItem>(inactive: true) is { } known) return known;
        if (template.GetBelow<Toggle>(inactive: true) is not { } toggle) return null;
        return toggle.Node.Add<DropDownItem>(item =>
            (item.Toggle, item.Label, item.Picture) = (toggle, dropDown.ItemLabel, dropDown.ItemPicture));
    }

    /// <summary>A row for every option, one below the other, in a content that grows with them.</summary>
    static Node? Fill(Node list, DropDown dropDown, Action<int> choose)
    {
        var pattern = list.GetBelow<DropDownItem>(inactive: true)!;
        var (row, content) = (pattern.Box, pattern.Box.Parent!);
        var options = dropDown.Options;
        // The rim is what the content has beyond one row: content 28 and row 20 leave 8, so three
        // options make it 68. Rim and the gap below the row must be measured before the content
        // grows.
        var (height, rim) = (row.Height, content.Height - row.Height);
        var below = row.BoundsIn(content).Min.Y - content.Rect.Min.Y;
        content.SetHeight(height * options.Count + rim);
        Node? chosen = null;
        for (var i = 0; i < options.Count; i++)
        {
            var item = pattern.Node.Clone(content.Node).Get<DropDownItem>()!;
            item.Node.Name = $"Item {i}: {options[i].Text}";
            item.Node.Active = true;
            item.Box.AnchorMin = item.Box.AnchorMin with { Y = 0 };
            item.Box.AnchorMax = item.Box.AnchorMax with { Y = 0 };
            item.Box.SetHeight(height);
            // Counted from the content's bottom edge, where both anchors now lie, with the first
            // option on top: height 20, gap 4, pivot 0.5 and three options give 54, 34 and 14.
            item.Box.Position = item.Box.Position with
            {
                Y = below + height * (options.Count - 1 - i + item.Box.Pivot.Y),
            };
            Show(item, options[i], isChosen: i == dropDown.Value);
            // Each handler needs its own copy: the loop shares one i, which would be options.Count
            // by the time of a click.
            var option = i;
            item.Toggle!.Changed.Add(_ => choose(option));
            if (i == dropDown.Value) chosen = item.Node;
        }
        pattern.Node.Active = false;
        return chosen;
    }

    static void Show(DropDownItem item, DropDownOption option, bool isChosen)
    {
        item.Toggle!.SetSilently(isChosen);
        if (item.Label is { } label) label.Text = option.Text;
        if (item.Picture is not { } picture) return;
        picture.Sprite = option.Picture;
        picture.Enabled = option.Picture is not null;
    }

    /// <summary>No longer than its rows, and to the other side of the field where the screen ends.</summary>
    static void Place(Box list, Node dropDown)
    {
        Layout.Rebuild(list);
        if (list.Node.GetBelow<ScrollView>() is { Content: { } content } view)
        {
            // A view of 150 around a content of 68 shortens the list by 82; a longer content
            // leaves the height alone and is scrolled.
            var spare = (view.Viewport ?? view.Box).Height - content.Height;
            if (spare > 0) list.SetHeight(list.Height - spare);
        }
        if (dropDown.GetAbove<Canvas>(inactive: true) is not { } canvas) return;
        var page = canvas.Root.Box;
        var (field, opened) = (dropDown.Box.BoundsIn(page), list.BoundsIn(page));
        var (above, below) = (page.Rect.Max.Y - field.Max.Y, field.Min.Y - page.Rect.Min.Y);
        // Running over an edge is not enough: the other side of the field must also have more
        // room, so with equal room the list stays.
        if (opened.Min.Y < page.Rect.Min.Y && above > below || opened.Max.Y > page.Rect.Max.Y && below > above)
            Flip(list);
    }

    /// <summary>
    /// Mirrors the list from one side of the field to the other: anchors 0, pivot 1 and offset -2
    /// become anchors 1, pivot 0 and offset 2.
    /// </summary>
    static void Flip(Box list)
    {
        (list.AnchorMin, list.AnchorMax) = (Flipped(list.AnchorMin), Flipped(list.AnchorMax));
        list.Pivot = Flipped(list.Pivot);
        list.Position = list.Position with { Y = -list.Position.Y };

        static Vector2 Flipped(Vector2 share) => share with { Y = 1 - share.Y };
    }

    static Node Blocker(DropDown dropDown)
    {
        var blocker = new Node("Blocker", dropDown.Node.GetAbove<Canvas>(inactive: true)?.Root.Node);
        blocker.Box.Stretch();
        // With a root order of 40000 the list gets 40002 and the blocker 40001, still above the
        // field's canvas.
        Raise(blocker, OrderAbove(dropDown) - 1);
        blocker.Add<Picture>().Color = Color.Clear;
        blocker.Add<Button>().Clicked.Add(dropDown.Close);
        return blocker;
    }

    /// <summary>With room for the blocker, also where the field's own canvas lies very high.</summary>
    static int OrderAbove(DropDown dropDown) =>
        Math.Max(ListOrder, (dropDown.Node.GetAbove<Canvas>(inactive: true)?.Root.Order ?? 0) + 2);

    static void Raise(Node node, int order)
    {
        var canvas = node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, order);
        node.GetOrAdd<HitTester>();
    }
}
