namespace LudoMivel.Engine;

/// <summary>Fades, locks or opens to pointers everything on its object and below.</summary>
[Single]
public sealed class FadeGroup : Component, IDrawn
{
    float alpha = 1;

    /// <summary>Multiplies the alpha of every graphic below.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (alpha == value) return;
            alpha = value;
            Node?.Touch();
        }
    }

    /// <summary>False makes every control below behave as switched off.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Control.LocksChanged();
        }
    } = true;

    /// <summary>False lets pointers through everything below.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Groups further up have no say over this one.</summary>
    public bool IgnoresAbove
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node?.Touch();
            ReachChanged();
        }
    }

    protected internal override void OnEnable() => ReachChanged();

    protected internal override void OnDisable() => ReachChanged();

    /// <summary>Whether something below an object may show although that one is faded out.</summary>
    internal static bool IsIgnoredBelow(Node node)
    {
        foreach (var group in App.Frame.IgnoringGroups)
            if (group.Node.IsBelow(node)) return true;
        return false;
    }

    /// <summary>The product of all groups that reach an object.</summary>
    public static float AlphaAt(Node node)
    {
        var alpha = 1f;
        for (var group = NextUp(node); group is not null; group = group.Above) alpha *= group.alpha;
        return alpha;
    }

    /// <summary>Whether all groups that reach an object let its controls be used.</summary>
    public static bool InteractableAt(Node node)
    {
        for (var group = NextUp(node); group is not null; group = group.Above)
            if (!group.Interactable) return false;
        return true;
    }

    void ReachChanged()
    {
        if (Live && IgnoresAbove) App.Frame.IgnoringGroups.Add(this);
        else App.Frame.IgnoringGroups.Remove(this);
        Control.LocksChanged();
    }

    FadeGroup? Above => IgnoresAbove || Node.Parent is null ? null : NextUp(Node.Parent);

    static FadeGroup? NextUp(Node node)
    {
        for (Node? n = node; n is not null; n = n.Parent)
            if (n.Get<FadeGroup>() is { Enabled: true } group) return group;
        return null;
    }
}
