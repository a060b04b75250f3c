using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>What a pointer is doing. One object for each pointer, told anew with every notice.</summary>
public sealed class PointerEvent
{
    public PointerButton Button { get; internal set; }

    /// <summary>In units of the phone's screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Since the last notice of a move.</summary>
    public Vector2 Moved { get; internal set; }

    public Vector2 PressedAt { get; internal set; }

    public Vector2 Wheel { get; internal set; }

    /// <summary>2 for a double click.</summary>
    public int Clicks { get; internal set; }

    /// <summary>It drags something; when it is let go, whether it ended a drag.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>A handler took care of the notice; what others make of that is up to them.</summary>
    public bool IsUsed { get; set; }

    /// <summary>The topmost object under the pointer that takes hits.</summary>
    public Node? Over { get; internal set; }
}
