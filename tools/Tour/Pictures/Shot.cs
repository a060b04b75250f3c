namespace LudoMivel.Tour;

/// <summary>One of the four ways in which every screen is pictured.</summary>
sealed record Shot(string Language, int Width, int Height)
{
    /// <summary>The app is this many units wide, whatever its pixels.</summary>
    const float Units = 1080;

    public static readonly Shot Usual = new("en", 450, 900);

    public static readonly Shot[] All = [new("en", 360, 640), new("fr", 360, 640), Usual, new("fr", 450, 900)];

    public Visitor NewVisitor() => new(Language, new(Units, Units * Height / Width));

    public string FileOf(LiveScreen screen, string folder) =>
        Path.Combine(folder, $"{screen.Name.ToLowerInvariant().Replace(",", "").Replace(' ', '-')}.{this}.png");

    public override string ToString() => $"{Language}-{Width}x{Height}";
}
