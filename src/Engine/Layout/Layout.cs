namespace LudoMivel.Engine;

/// <summary>Brings groups, fitters and everything they place into order.</summary>
public static class Layout
{
    /// <summary>Sizes that contradict each other stop here and go on in the next frame.</summary>
    const int MostRounds = 16;

    static List<Node> waiting = [], running = [];

    public static float MinWidth(Box box) => Wanted(box.Node, Axis.Horizontal).Min;

    public static float PreferredWidth(Box box) => Wanted(box.Node, Axis.Horizontal).Preferred;

    /// <summary>At the widths that the texts inside have now.</summary>
    public static float PreferredHeight(Box box) => Wanted(box.Node, Axis.Vertical).Preferred;

    /// <summary>What this object wants has changed; it is brought into order when the frame's layout settles.</summary>
    public static void Mark(Node node)
    {
        node.LayoutParts?.Group?.Forget();
        while (node.IsPlacedByGroup)
        {
            node = node.Parent!;
            node.LayoutParts!.Group!.Forget();
        }
        Queue(node);
    }

    /// <summary>Brings a rectangle and all below it into order now, whether anything was marked or not.</summary>
    public static void Rebuild(Box box)
    {
        Forget(box.Node);
        for (var round = 0; round < MostRounds && Arrange(box.Node); round++) { }
    }

    /// <summary>Brings everything that was marked into order now.</summary>
    public static void Settle()
    {
        for (var round = 0; round < MostRounds && waiting.Count > 0; round++)
        {
            (waiting, running) = (running, waiting);
            foreach (var node in running)
            {
                node.LayoutParts!.Queued = false;
                if (node.IsActive) ArrangeGuarded(node);
            }
            running.Clear();
        }
    }

    internal static void Clear() => waiting.Clear();

    internal static void Added(Component component)
    {
        SetPart(component, there: true);
        Mark(component.Node);
    }

    internal static void Removed(Component component)
    {
        SetPart(component, there: false);
        Reconsider(component.Node);
    }

    /// <summary>Somebody gave an object another size or other anchors; a group above may object.</summary>
    internal static void SizeWritten(Node node)
    {
        if (node.IsPlacedByGroup) Mark(node.Parent!);
    }

    /// <summary>The object may have joined the group above or left it.</summary>
    internal static void Reconsider(Node? node)
    {
        if (node is null) return;
        Mark(node);
        if (node.Parent is { } parent) Mark(parent);
    }

    /// <summary>The size may have changed, with the parent's for one; it is looked at when layout settles.</summary>
    internal static void Queue(Node node)
    {
        if (node.LayoutParts is not { Queued: false } parts || !node.IsActive) return;
        parts.Queued = true;
        waiting.Add(node);
    }

    internal static Room Wanted(Node node, Axis axis)
    {
        Opinion min = default, preferred = default, flexible = default;
        foreach (var component in node.ComponentList)
        {
            if (component is not ISized sized || !component.Enabled) continue;
            var priority = sized.SizePriority;
            if (axis == Axis.Horizontal)
            {
                min.Hear(sized.MinWidth, priority);
                preferred.Hear(sized.PreferredWidth, priority);
                flexible.Hear(sized.FlexibleWidth, priority);
            }
            else
            {
                min.Hear(sized.MinHeight, priority);
                preferred.Hear(sized.PreferredHeight, priority);
                flexible.Hear(sized.FlexibleHeight, priority);
            }
        }
        return new Room(min.Value, MathF.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>The size an object gives itself, whatever a group above would like.</summary>
    internal static float? OwnSize(Node node, Axis axis) =>
        node.LayoutParts is not { } parts ? null : parts.Aspect?.SizeAlong(axis) ?? parts.Fit?.SizeAlong(axis);

    static void SetPart(Component component, bool there)
    {
        var node = component.Node;
        switch (component)
        {
            case LayoutGroup group: Parts().Group = there ? group : null; break;
            case FitContent fit: Parts().Fit = there ? fit : null; break;
            case KeepAspect aspect: Parts().Aspect = there ? aspect : null; break;
            case LayoutHint hint: Parts().Hint = there ? hint : null; break;
        }

        LayoutParts Parts() => node.LayoutParts ??= new LayoutParts();
    }

    static void Forget(Node node)
    {
        node.LayoutParts?.Group?.Forget();
        foreach (var child in node.ChildList) Forget(child);
    }

    /// <summary>From the top down; tells whether anything gave itself another size.</summary>
    static bool Arrange(Node node)
    {
        var changed = node.LayoutParts is not null && ArrangeOne(node);
        foreach (var child in node.ChildList)
            if (child.Active) changed |= Arrange(child);
        return changed;
    }

    static void ArrangeGuarded(Node node)
    {
        try
        {
            ArrangeOne(node);
        }
        catch (Exception error)
        {
            Log.Error($"[Layout] Arranging {node.FullPath} failed: {error}");
        }
    }

    /// <summary>Widths first, then heights: how high a text is depends on how wide it may be.</summary>
    static bool ArrangeOne(Node node)
    {
        var before = node.Box.Size;
        for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
        {
            if (OwnSize(node, axis) is { } size) node.Box.SetSize(axis, size);
            node.LayoutParts!.Group?.Arrange(axis);
        }
        return node.Box.Size != before;
    }
}
