namespace LudoMivel.Game.Legacy;

/// <summary>A tab whose raised face blends from the colours it shows to those of its state.</summary>
public abstract class BlendingTab : PointerAware
{
    const float Seconds = 0.14f;

    protected static readonly Color GoldRim = Color.Bytes(255, 218, 121);
    static readonly Color Ink = Color.Bytes(9, 9, 13), Light = Color.Bytes(242, 240, 233);

    public HomeReferenceSurface? face;
    public List<Label> labels = [];

    SurfaceLook from;
    SurfaceLook? to;
    float blend = 1;

    public abstract void Apply();

    protected static SurfaceLook Look(string top, string bottom, string rim, float depth) =>
        new(Color.Hex(top), Color.Hex(bottom), Color.Hex(rim), Radius: 26, depth, Shadow: 0.85f);

    /// <summary>One step; the first look after it is enabled is shown at once.</summary>
    protected void Show(SurfaceLook look, bool isSelected, float labelAlpha = 1)
    {
        if (face == null) return;
        if (look != to) (from, blend, to) = (face.Look, to is null ? 1 : 0, look);
        blend = Math.Min(1, blend + App.Clock.UnscaledStep / Seconds);
        var done = Ease.OutWithin(blend);
        face.Look = blend == 1 ? look : look with
        {
            Top = from.Top.Blend(look.Top, done),
            Bottom = from.Bottom.Blend(look.Bottom, done),
            Rim = from.Rim.Blend(look.Rim, done),
            Depth = float.Lerp(from.Depth, look.Depth, done),
        };
        foreach (var label in labels) label.OrNull()?.Color = (isSelected ? Ink : Light).WithAlpha(labelAlpha);
    }

    // The late pass follows in the same frame.
    protected override void ShowState() { }

    protected override void OnEnable()
    {
        base.OnEnable();
        to = null;
        Apply();
    }

    protected override void OnLateUpdate() => Apply();
}
