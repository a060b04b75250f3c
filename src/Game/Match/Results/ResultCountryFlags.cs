namespace LudoMivel.Game;

/// <summary>The flags beside the names in a result.</summary>
public static class ResultCountryFlags
{
    const int Width = 90, Height = 60;

    static readonly PerRun<Dictionary<string, Texture?>> cache = new(() => []);

    /// <summary>A code of two capital letters, or nothing.</summary>
    public static string Normalize(string? code)
    {
        var upper = code?.Trim().ToUpperInvariant() ?? "";
        return upper == "UK" ? "GB" : upper is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] ? upper : "";
    }

    public static Texture? Load(string? code)
    {
        var country = Normalize(code);
        if (country == "") return null;
        if (!cache.Value.TryGetValue(country, out var flag))
            cache.Value[country] = flag = App.Resources.Texture("LudoMivelCountryFlags/" + country.ToLowerInvariant())
                ?? Draw(country);
        return flag;
    }

    /// <summary>The picture's parent is the frame of the flag, which is there only with one.</summary>
    public static void Apply(TexturePicture image, string? code)
    {
        var flag = Load(code);
        image.Node.Parent?.Active = flag is not null;
        (image.Texture, image.TakesHits) = (flag, false);
        if (flag is not null) image.Get<KeepAspect>()?.Ratio = (float)flag.Width / flag.Height;
    }

    /// <summary>The home markets have their flags whatever was shipped.</summary>
    static Texture? Draw(string country) => country switch
    {
        "NG" => Paint((x, _) => x is >= 30 and < 60 ? "FFFFFF" : "008751"),
        "GM" => Paint((_, y) =>
            y switch { < 20 => "3A7728", < 23 => "FFFFFF", < 37 => "0C1C8C", < 40 => "FFFFFF", _ => "CE1126" }),
        _ => null,
    };

    static Texture Paint(Func<int, int, string> color) =>
        Texture.Paint(Width, Height, (x, y) => Color.Hex(color(x, y)), "MivelCupFlag");
}
