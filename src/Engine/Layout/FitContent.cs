/*
 * Answers Layout.OwnSize with the minimum or preferred size that Layout.Wanted gathers from the
 * object's components; null, when off or disabled, leaves the size to others.
 */
namespace LudoMivel.Engine;

/// <summary>Makes its object as large as what is in it wants.</summary>
[Single]
public sealed class FitContent : Component
{
    public Fit Width { get; set => Set(ref field, value); }

    public Fit Height { get; set => Set(ref field, value); }

    internal float? SizeAlong(Axis axis) => (Enabled ? axis == Axis.Horizontal ? Width : Height : Fit.Off) switch
    {
        Fit.Minimum => Layout.Wanted(Node, axis).Min,
        Fit.Preferred => Layout.Wanted(Node, axis).Preferred,
        _ => null,
    };

    void Set(ref Fit field, Fit value)
    {
        // An equal value marks nothing, so no layout is queued for it.
        if (field == value) return;
        field = value;
        Layout.Mark(Node);
    }
}
