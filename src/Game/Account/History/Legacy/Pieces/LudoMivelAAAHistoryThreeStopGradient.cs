namespace LudoMivel.Game.Legacy;

/// <summary>
/// Recolours the graphic beside it with three stops, from the left or from below; gold unless told. The prototype's
/// card faces replaced it; shown in "Legacy.History.Pieces".
/// </summary>
[Single]
public sealed class LudoMivelAAAHistoryThreeStopGradient : VertexEffect
{
    public Color startColor = Color.Hex("#FFE76B"), middleColor = Color.Hex("#FFD32A"), endColor = Color.Hex("#E4A500");
    public float middlePosition = 0.54f;
    public bool horizontal = true;

    public void ModifyMesh(Mesh mesh)
    {
        var (axis, bounds, middle) = (horizontal ? 0 : 1, mesh.Bounds, Math.Clamp(middlePosition, 0.01f, 0.99f));
        foreach (ref var vertex in mesh.Vertices)
        {
            var along = (vertex.Position[axis] - bounds.Min[axis]) / Math.Max(bounds.Size[axis], 0.0001f);
            var color = along <= middle
                ? startColor.Blend(middleColor, along / middle)
                : middleColor.Blend(endColor, (along - middle) / (1 - middle));
            vertex.Color = color.WithAlpha(color.A * vertex.Color.A);
        }
    }

    protected override void Change(Mesh mesh) => ModifyMesh(mesh);
}
