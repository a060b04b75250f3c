namespace LudoMivel.Engine;

/// <summary>Says how much room its object wants, over what its graphic and group say. −1 = not said.</summary>
[Single]
public sealed class LayoutHint : Component, ISized
{
    public float MinWidth { get; set => Set(ref field, value); } = -1;

    public float MinHeight { get; set => Set(ref field, value); } = -1;

    public float PreferredWidth { get; set => Set(ref field, value); } = -1;

    public float PreferredHeight { get; set => Set(ref field, value); } = -1;

    public float FlexibleWidth { get; set => Set(ref field, value); } = -1;

    public float FlexibleHeight { get; set => Set(ref field, value); } = -1;

    public int Priority { get; set => Set(ref field, value); } = 1;

    /// <summary>The group above leaves the object where it is and gives it no room.</summary>
    public bool Ignore
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Layout.Reconsider(Node);
        }
    }

    int ISized.SizePriority => Priority;

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layout.Mark(Node);
    }
}
