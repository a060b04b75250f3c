namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>Active, and neither on a canvas that is switched off nor faded out with a group.</summary>
    public bool IsShown => IsActive && IsOnCanvas && FadeGroup.AlphaAt(this) > 0;

    /// <summary>No canvas that it is on is switched off, as those of pages that are kept for later are.</summary>
    internal bool IsOnCanvas
    {
        get
        {
            for (var node = this; node is not null; node = node.Parent)
                if (node.Get<Canvas>() is { Enabled: false }) return false;
            return true;
        }
    }

    /// <summary>
    /// Shown, and not under an opaque page that fills the screen. What moves only to be looked at rests otherwise.
    /// </summary>
    public bool IsSeen => IsShown && !(App.Screen.Cover is { } cover && Layers.IsBelow(this, cover.Node));
}
