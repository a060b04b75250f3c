namespace LudoMivel.Engine;

/// <summary>
/// Rewrites the mesh of the graphic beside it. Other graphics than meshes are cut into a fine grid for it.
/// </summary>
public abstract class VertexEffect : Component, IDrawn
{
    protected internal abstract void Change(Mesh mesh);

    /// <summary>Has the graphic drawn anew after a setting of this effect changed.</summary>
    protected void Redraw() => Get<Graphic>()?.Redraw();

    protected internal override void OnEnable() => Redraw();

    protected internal override void OnDisable() => Redraw();
}
