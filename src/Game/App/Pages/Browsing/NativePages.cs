namespace LudoMivel.Game;

/// <summary>The sites that have a twin among the app's own screens, which opens in their place.</summary>
static class NativePages
{
    /// <summary>A twin answers false to leave the address to the page view.</summary>
    static readonly (string Path, Func<Uri, bool> Open)[] Twins =
    [
        (LudoMivelWebMivelPayLauncher.Centre, LudoMivelWebMivelPayLauncher.OpenTwin),
        (LudoMivelWebMivelShopLauncher.Centre, LudoMivelWebMivelShopLauncher.OpenTwin),
    ];

    public static bool TryOpen(Uri address) => Twins.Any(twin => address.IsBelow(twin.Path) && twin.Open(address));
}
