namespace LudoMivel.Game;

/// <summary>The measures and names that the card lobby's passes and effects share.</summary>
public static class HomeDesign
{
    /// <summary>Units of the canvas to a pixel of the card lobby's design.</summary>
    public const float Pixel = 980 / 390f;

    public const float HoverLift = 3 * Pixel, PressedScale = 0.975f, PressSeconds = 0.14f, ReleaseSeconds = 0.18f;

    public static readonly string[] WalletCardNames = ["CashWalletButton", "CoinWalletButton"];

    /// <summary>In the order in which they come in.</summary>
    public static readonly (string Name, float Delay)[] IntroItems =
    [
        ("HomeTopBar", 0), ("WalletRow", 0.06f), ("HeroSlider", 0.12f), ("ClassicCardButton", 0.22f),
        ("EliteCardButton", 0.28f), ("DalasiCardButton", 0.34f), ("GlobalCombatCardButton", 0.4f),
        ("DuelCardButton", 0.4f), ("ArenaCardButton", 0.4f),
    ];

    public static float Hpx(float css) => css * Pixel;

    /// <summary>Between 0 and 1, by the time since the start, so that equal periods move in step.</summary>
    public static float Wave(float period, float offset = 0) =>
        (float)(Math.Sin(Math.Tau * (App.Clock.UnscaledTime + offset) / period) + 1) / 2;

    /// <summary>How far through its period a repeated movement is, 0 to 1.</summary>
    public static float Phase(float period) => (float)(App.Clock.UnscaledTime % period / period);

    /// <summary>Children from the top, as wide as the column and as high as each wants.</summary>
    internal static void StackFromTop(this ColumnGroup column, float spacing)
    {
        (column.Spacing, column.ChildAlignment, column.ExpandHeight) = (spacing, Alignment.Top, false);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
    }

    internal static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);

    extension(Node node)
    {
        internal void Remove<T>() where T : Component => node.Get<T>()?.DestroyNow();
    }
}
