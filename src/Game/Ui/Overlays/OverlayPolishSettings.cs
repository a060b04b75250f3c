namespace LudoMivel.Game;

/// <summary>Switches the overlay theme on, and names what it dresses overlays with.</summary>
public sealed class OverlayPolishSettings
{
    public const string ResourcePath = "LudoMivelOverlayPolish";

    public bool enabledTheme = true;

    /// <summary>Paths of pictures among the resources.</summary>
    public string background = "", wordmark = "";

    public Font Font => VisualPolishTheme.Current.Regular;

    public static bool IsThemeOn => Load() is { enabledTheme: true };

    public static OverlayPolishSettings? Load() => App.Resources.Asset<OverlayPolishSettings>(ResourcePath)
        ?? Json.Read<OverlayPolishSettings>(App.Resources.Text(ResourcePath));
}
