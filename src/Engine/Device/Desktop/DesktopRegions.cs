using System.Globalization;

namespace LudoMivel.Engine;

/// <summary>The region that this computer is set to.</summary>
public sealed class DesktopRegions : IRegions
{
    public string Current => CultureInfo.CurrentCulture.IsNeutralCulture || CultureInfo.CurrentCulture.Name == ""
        ? "" : RegionInfo.CurrentRegion.TwoLetterISORegionName;

    public string? NameOf(string code)
    {
        if (code is not [>= 'A' and <= 'Z' or >= 'a' and <= 'z', >= 'A' and <= 'Z' or >= 'a' and <= 'z']) return null;
        try
        {
            return new RegionInfo(code.ToUpperInvariant()).EnglishName;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
