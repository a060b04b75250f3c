namespace LudoMivel.Game;

/// <summary>The gold on black that the pressed-depth controls share.</summary>
static class DepthPalette
{
    public static readonly Color
        RestFace = Color.Hex("#090909"), HoverFace = Color.Hex("#101010"), PressedFace = Color.Hex("#060606"),
        Bronze = Color.Hex("#8A6500"), Brass = Color.Hex("#D6A620"), Amber = Color.Hex("#E8961D"),
        Sun = Color.Hex("#FFD52A"), Flame = Color.Hex("#FF961D"), Yellow = Color.Hex("#FFD400"),
        BrandOrange = Color.Hex("#F9A418"), OnSun = Color.Hex("#0F0B02");

    /// <summary>The dark card of the money screens.</summary>
    public static readonly DepthRules Card = new()
    {
        Normal = new(RestFace, Bronze.WithAlpha(0.6f), Amber.WithAlpha(64 / 255f), drop: 2, speed: 22),
        Hover = new(HoverFace, Brass, Amber.WithAlpha(0.8f), drop: 4, scale: 1.01f, speed: 20),
        Pressed = new(PressedFace, Amber, Amber, drop: 1, scale: 0.98f, speed: 28),
        Tint = TintRule.WhiteStates,
    };

    /// <summary>The gold call to action of the money screens.</summary>
    public static readonly DepthRules Action = new()
    {
        Normal = new(BrandOrange, Bronze.WithAlpha(179 / 255f), Amber.WithAlpha(89 / 255f), drop: 3, speed: 22),
        Hover = new(Color.Hex("#FFB72D"), Yellow, Amber.WithAlpha(230 / 255f), drop: 6, scale: 1.01f, speed: 18),
        Pressed = new(Amber, Amber, Amber, drop: 1, scale: 0.975f, speed: 28),
        IgnoresGroups = true,
    };

    /// <summary>A control that jumps from look to look and holds it against all other styling.</summary>
    public static readonly DepthRules Locked = new()
    {
        Timing = DepthTiming.NextPass,
        Lock = DepthLock.Whole,
        Tint = TintRule.WhiteStates | TintRule.Off | TintRule.EveryFrame,
        IgnoresGroups = true,
        GuardsZeroScale = true,
        ColorsLabels = true,
    };
}
