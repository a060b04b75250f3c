namespace LudoMivel.Game;

/// <summary>Gives older overlays the look of the newer screens. Not built yet.</summary>
public static class LegacyOverlayTheme
{
    public static void ApplyTree(Node? root) { }

    public static void StyleSurface(Node? node) { }

    public static void StyleChoice(Button? button, bool selected) { }

    public static void RefreshFittedTypography(Box? card) { }

    public static void Reset() { }
}
