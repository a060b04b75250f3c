namespace LudoMivel.Game.Legacy;

/// <summary>Lights the rim of a card, or the accents of a navigation item, under the pointer.</summary>
[Single]
public sealed class HomeReferenceHoverOutline : PointerAware
{
    static readonly Color RestingArrow = Color.Hex("#B8CFED");

    readonly List<HomeReferenceIcon> icons = [];

    public Color Idle { get; set; } = AppVisualPalette.BlueRim;

    public Color Hover { get; set; } = AppVisualPalette.GoldRim;

    /// <summary>A navigation item has accents in place of a rim.</summary>
    public bool Navigation { get; set; }

    public bool Selected { get; set; }

    [MayBeEmpty]
    public Graphic[] Accents { get; set; } = [];

    public HomeReferenceSurface? Surface { get; set; }

    public Button? Button { get; set; }

    protected override void OnEnable()
    {
        Surface ??= Get<HomeReferenceSurface>();
        Button ??= Get<Button>();
        if (Button is not null) Button.ShowsState = false;
        base.OnEnable();
    }

    protected override void ShowState()
    {
        var isLit = (IsInside || IsPressed) && Button.OrNull() is { IsInteractable: true };
        icons.Clear();
        Node.CollectBelow(icons, inactive: true);
        foreach (var icon in icons)
            if (icon is { Shows: HomeIcon.Kind.Arrow, ArrowDepth: > 0 })
                icon.Color = isLit || Selected ? AppVisualPalette.GoldRim : RestingArrow;
        if (Surface.OrNull() is { } surface) surface.Rim = Navigation ? Color.Clear : isLit ? Hover : Idle;
        if (!Navigation) return;
        foreach (var accent in Accents)
            if (accent != null) accent.Color = isLit || Selected ? Hover : Idle;
    }
}
