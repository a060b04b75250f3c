namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>The drawing before which something that may show was last written here, and here or below.</summary>
    internal long TouchedAt, TouchedBelowAt;

    internal int Repaints { get; private set; }

    /// <summary>The next drawing looks at this object again, and draws it if it finds it different.</summary>
    internal void Touch()
    {
        if (IsActive) App.Changed();
        var now = TouchedAt = DrawTree.Next;
        for (var n = this; n is not null && n.TouchedBelowAt != now; n = n.Parent) n.TouchedBelowAt = now;
    }

    /// <summary>What is drawn here may look different, as after a component was added or switched.</summary>
    internal void Repaint()
    {
        Repaints++;
        Touch();
    }
}
