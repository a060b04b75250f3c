using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>Keeps its object's width and height in one proportion.</summary>
[Single]
public sealed class KeepAspect : Component
{
    public AspectMode Mode
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Layout.Reconsider(Node);
        }
    }

    /// <summary>Width by height.</summary>
    public float Ratio
    {
        get;
        set
        {
            value = Math.Clamp(value, 0.001f, 1000);
            if (field == value) return;
            field = value;
            Layout.Mark(Node);
        }
    } = 1;

    internal bool FillsParent => Mode is AspectMode.FitInParent or AspectMode.EnvelopeParent;

    internal float? SizeAlong(Axis axis) => (Enabled ? Mode : AspectMode.Off) switch
    {
        AspectMode.WidthControlsHeight when axis == Axis.Vertical => Box.Width / Ratio,
        AspectMode.HeightControlsWidth when axis == Axis.Horizontal => Box.Height * Ratio,
        AspectMode.FitInParent or AspectMode.EnvelopeParent => InParent(axis),
        _ => null,
    };

    /// <summary>By the part of the parent between the anchors, by the whole parent when they are one point.</summary>
    float InParent(Axis axis)
    {
        var room = Box.Parent?.Size ?? Vector2.Zero;
        if (Box.AnchorMin != Box.AnchorMax) room *= Box.AnchorMax - Box.AnchorMin;
        var byWidth = room.X <= room.Y * Ratio == (Mode == AspectMode.FitInParent);
        var size = byWidth ? new Vector2(room.X, room.X / Ratio) : new Vector2(room.Y * Ratio, room.Y);
        return size[(int)axis];
    }
}
