/*
 * Gathers in one pass over a node's components what decides whether and how it is drawn; of
 * several graphics, canvases, groups or clips of a kind the last one counts, while shadows add up.
 */
using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>What the components of one object say about drawing it.</summary>
struct DrawnParts
{
    public Graphic? Graphic;
    public Canvas? Canvas;
    public FadeGroup? Group;
    public ClipRect? ClipRect;
    public ClipShape? ClipShape;
    public bool IsRewritten;

    /// <summary>Differs when the shadows do; 0 without any.</summary>
    public int Shadows;
    public Vector2 ShadowReach;

    public DrawnParts(Node node)
    {
        foreach (var part in node.ComponentList)
        {
            // A disabled canvas is kept, so that the caller can see it and hide the node.
            if (!part.Kind.IsDrawn || (!part.Enabled && part is not Engine.Canvas)) continue;
            switch (part)
            {
                case Graphic it: Graphic = it; break;
                case Canvas it: Canvas = it; break;
                case FadeGroup it: Group = it; break;
                case ClipRect it: ClipRect = it; break;
                case ClipShape it: ClipShape = it; break;
                case VertexEffect: IsRewritten = true; break;
                case Shadow it:
                    // Setting the lowest bit keeps the hash from being 0, which means no shadow.
                    Shadows = HashCode.Combine(Shadows, it.Stamp) | 1;
                    ShadowReach += Vector2.Abs(it.Distance);
                    break;
            }
        }
    }
}
