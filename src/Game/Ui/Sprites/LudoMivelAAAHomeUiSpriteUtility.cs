namespace LudoMivel.Game;

/// <summary>White shapes and icons that pictures tint, each made once and shared.</summary>
public static class LudoMivelAAAHomeUiSpriteUtility
{
    const string Folder = "LudoMivel/AAAHomeUI/";

    /// <summary>Units of the canvas to a pixel of the home design.</summary>
    const float HomeScale = 980 / 390f;

    /// <summary>Units of the corner to a unit of the radius that the mode cards ask for.</summary>
    const float HeroScale = 192 / 390f * 2.45f;

    static readonly Dictionary<float, Sprite> Rounds = [];
    static readonly Lazy<Sprite> White = new(() => new Sprite(Texture.Paint(1, 1, (_, _) => Color.White, "White")));
    static readonly Lazy<Sprite> SoftCircle = new(() => new Sprite(Texture.Paint(64, 64, SoftDot, "SoftCircle")));

    public static Sprite GetWhiteSprite() => White.Value;

    /// <summary>With the corners of most panels.</summary>
    public static Sprite GetRoundSlicedSprite() => Round(44);

    /// <summary>Offered: the round sprite by its older name.</summary>
    public static Sprite GetAuthoredRoundSlicedSprite() => GetRoundSlicedSprite();

    /// <summary>For mode cards and their pills.</summary>
    public static Sprite GetRoundSlicedSprite(float cssCornerRadius) =>
        Round(Math.Clamp(MathF.Round(cssCornerRadius * HeroScale), 28, 94));

    /// <summary>For everything whose radius is given in pixels of the home design.</summary>
    public static Sprite GetHomeRoundSlicedSprite(float cssCornerRadius) =>
        Round(MathF.Round(Math.Max(cssCornerRadius, 0), 2) * HomeScale);

    public static Sprite GetHardRoundSlicedSprite(float cornerPx) => Round(Math.Clamp(cornerPx, 8, 30));

    /// <summary>Offered: a new one, shared with nobody; the radius is in pixels of a square of this size.</summary>
    public static Sprite CreateRoundSlicedSprite(int size, int cornerRadius, float pixelsPerUnit) =>
        new RoundSprite((cornerRadius < 8 ? 8 : Math.Min(cornerRadius, size / 2 - 2)) * 100 / pixelsPerUnit);

    public static void ApplyHardRoundRect(Picture? image)
    {
        if (image == null) return;
        image.Sprite = GetHardRoundSlicedSprite(16);
        image.Mode = PictureMode.Sliced;
        image.PixelsPerUnitMultiplier = 1;
    }

    /// <summary>A dot that fades towards its edge.</summary>
    public static Sprite GetSoftCircleSprite() => SoftCircle.Value;

    public static Sprite GetAuthoredCircleSprite() => Load("aaa_radial_128") ?? GetSoftCircleSprite();

    /// <summary>Offered: an icon by its file name, whatever the extension.</summary>
    public static Sprite? GetAuthoredIconSprite(string? fileName) =>
        string.IsNullOrEmpty(fileName) ? null : Load("icons/" + Path.GetFileNameWithoutExtension(fileName));

    public static Sprite? GetHistoryIconSprite() => Load("icons/icon_history_64");

    public static Sprite? GetPlayIconSprite() => Load("icons/icon_play_64");

    public static Sprite? GetPlayersIconSprite() => Load("icons/icon_players_64");

    public static Sprite? GetClockIconSprite() => Load("icons/icon_clock_64");

    public static Sprite? GetBoltIconSprite() => Load("icons/icon_bolt_64");

    public static Sprite? GetChevronIconSprite() =>
        Load("icons/icon_chevronright_128") ?? Load("icons/icon_chevron_64");

    public static Sprite GetGlobeIconSprite() =>
        Load("icons/icon_globe_64") ?? GetPlayersIconSprite() ?? GetWhiteSprite();

    public static Sprite? GetStarIconSprite() =>
        Load("icons/icon_star_64") ?? Load("aaa_splash_star_64") ?? GetBoltIconSprite();

    public static Sprite GetLocalCupMovesIconSprite() => GetBoltIconSprite() ?? GetWhiteSprite();

    public static Sprite GetLocalCupRunsIconSprite() =>
        GetClockIconSprite() ?? GetHistoryIconSprite() ?? GetWhiteSprite();

    public static Sprite GetLocalCupBestScoreIconSprite() => GetStarIconSprite() ?? GetWhiteSprite();

    static Sprite Round(float radius)
    {
        if (!Rounds.TryGetValue(radius, out var sprite)) Rounds[radius] = sprite = new RoundSprite(radius);
        return sprite;
    }

    static Sprite? Load(string name) => App.Resources.Sprite(Folder + name);

    static Color SoftDot(int x, int y)
    {
        var nearness = Math.Clamp(1 - MathF.Sqrt((x - 31.5f) * (x - 31.5f) + (y - 31.5f) * (y - 31.5f)) / 31, 0, 1);
        return Color.White.WithAlpha(nearness * nearness);
    }
}
