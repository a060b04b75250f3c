namespace LudoMivel.Game;

/// <summary>The colours of the green Play Free panel.</summary>
public static class PlayFreePalette
{
    public static readonly Color
        Green = Color.Hex("#35E08A"), GreenSoft = Color.Hex("#87FFC0"), GreenInk = Color.Hex("#07150E"),
        HeroFill = Color.Hex("#102218"), Backdrop = Color.Hex("#070707"), TextWhite = Color.White,
        Soft = new(1, 1, 1, 0.6f), Muted = new(1, 1, 1, 0.48f), Line = new(1, 1, 1, 0.08f);

    /// <summary>What a veil of this colour gives over another: an outline would shine through a real one.</summary>
    public static Color Over(this Color veil, Color under) => under.Blend(veil.WithAlpha(1), veil.A);
}
