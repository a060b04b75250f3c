namespace LudoMivel.Game;

/// <summary>The face of a card, row, pill or button: in the app's palette, or in the colours of a prototype.</summary>
public sealed class ProfileCardSurface : SurfaceGraphic
{
    static readonly Color HoverRim = Color.Hex("#F5CF70");
    static readonly SurfaceLook PrototypeGold =
        new(Color.Hex("#FFE8A2"), Color.Hex("#D9B354"), Color.Hex("#FFE7A1"), 0);

    /// <summary>Calls to action, and what is selected.</summary>
    public bool Gold { get; set => Set(ref field, value); }

    public float Radius { get; set => Set(ref field, value); } = AppVisualPalette.CornerRadius;

    public float Depth { get; set => Set(ref field, value); } = AppVisualPalette.ActionDepth;

    /// <summary>Thrown by a surface without depth.</summary>
    public float Shadow { get; set => Set(ref field, value); }

    /// <summary>Tints the navy of the palette towards <see cref="Tone"/>.</summary>
    public bool Semantic { get; set => Set(ref field, value); }

    public bool Hovered { get; set => Set(ref field, value); }

    public Color Tone { get; set => Set(ref field, value); } = Color.White;

    public bool Pressed { get; set => Set(ref field, value); }

    /// <summary>Takes the three colours below in place of the palette's.</summary>
    public bool Prototype { get; set => Set(ref field, value); }

    /// <summary>The radius in the prototype's pixels, from which its layout sets <see cref="Radius"/>.</summary>
    public float PrototypeCssRadius { get; set; } = 18;

    public Color PrototypeTop { get; set => Set(ref field, value); } = Color.Hex("#19334D");

    public Color PrototypeBottom { get; set => Set(ref field, value); } = Color.Hex("#0C1C31");

    public Color PrototypeRim { get; set => Set(ref field, value); } = Color.Hex("#476480");

    protected override SurfaceLook Shown
    {
        get
        {
            var look = Prototype ? PrototypeLook : PaletteLook;
            return look with { Radius = Radius, Shadow = Shadow, Depth = look.Depth * (Pressed ? 0.22f : 1) };
        }
    }

    protected override float Drop => Pressed ? Math.Min(0.18f * Radius, 7) : 0;

    SurfaceLook PaletteLook
    {
        get
        {
            if (Gold) return SurfaceLook.Gold with { Depth = Depth };
            var look = SurfaceLook.Navy with { Depth = Depth };
            if (Semantic)
                look = look with
                {
                    Top = look.Top.Blend(Tone, 0.25f),
                    Bottom = look.Bottom.Blend(Tone, 0.14f),
                    Rim = look.Rim.Blend(Tone, 0.65f),
                };
            return Hovered ? look with { Rim = AppVisualPalette.GoldRim } : look;
        }
    }

    SurfaceLook PrototypeLook
    {
        get
        {
            var look = Gold ? PrototypeGold : new(PrototypeTop, PrototypeBottom, Hovered ? HoverRim : PrototypeRim, 0);
            if (look.Top.A <= 0.5f || Depth <= 0) return look with { Depth = Depth };
            return look with { Depth = Gold ? 0.75f : Node.GetAbove<Button>(inactive: true) is null ? 0.3f : 0.7f };
        }
    }
}
