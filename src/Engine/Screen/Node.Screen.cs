namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>Active, and neither on a canvas that is switched off nor faded out with a group.</summary>
    public bool IsShown
    {
        get
        {
            if (!IsActive) return false;
            for (var node = this; node is not null; node = node.Parent)
                if (node.Get<Canvas>() is { Enabled: false }) return false;
            return FadeGroup.AlphaAt(this) > 0;
        }
    }

    /// <summary>
    /// Shown, and not under an opaque page that fills the screen. What moves only to be looked at rests otherwise.
    /// </summary>
    public bool IsSeen => IsShown && !(App.Screen.Cover is { } cover && Layers.IsBelow(this, cover.Node));
}
