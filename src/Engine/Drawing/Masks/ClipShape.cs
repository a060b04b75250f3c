namespace LudoMivel.Engine;

/// <summary>
/// Shows what is below its object only where the graphic beside it draws, whatever that one's alpha is.
/// </summary>
[Single]
public sealed class ClipShape : Component, IDrawn
{
    /// <summary>Draws the masking graphic itself, too.</summary>
    public bool ShowsGraphic
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node?.Touch();
        }
    } = true;
}
