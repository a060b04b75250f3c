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
}
