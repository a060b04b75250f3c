namespace LudoMivel.Game;

/// <summary>A rounded card, pill or button face: a gradient with a rim, flat or raised like a slab.</summary>
public sealed class HomeReferenceSurface : SurfaceGraphic
{
    public Color Top { get; set => Set(ref field, value); } = Color.Hex("#0F2542");
    public Color Bottom { get; set => Set(ref field, value); } = Color.Hex("#07172B");
    public Color Rim { get; set => Set(ref field, value); } = AppVisualPalette.BlueRim;
    public float Radius { get; set => Set(ref field, value); } = 32;
    public float Depth { get; set => Set(ref field, value); }
    public float Shadow { get; set => Set(ref field, value); }

    public SurfaceLook Look
    {
        get => new(Top, Bottom, Rim, Radius, Depth, Shadow);
        set => (Top, Bottom, Rim, Radius, Depth, Shadow) = value;
    }

    protected override SurfaceLook Shown => Look;

    protected override int? SharedLook => HashCode.Combine(Top, Bottom, Rim, Radius, Depth, Shadow);
}
