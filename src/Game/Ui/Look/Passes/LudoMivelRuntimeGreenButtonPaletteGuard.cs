namespace LudoMivel.Game;

/// <summary>Watches over the buttons of all scenes: none stays green, and all get the button typography.</summary>
[Single, Order(32760)]
public sealed class LudoMivelRuntimeGreenButtonPaletteGuard : Component
{
    const double DiscoveryPause = 1;

    readonly List<GuardedButton> buttons = [];
    double nextDiscoveryAt;
    bool isDue;

    public static void Install() =>
        Resident.Ensure<LudoMivelRuntimeGreenButtonPaletteGuard>(nameof(LudoMivelRuntimeGreenButtonPaletteGuard));

    /// <summary>Offered: recolours one button now. True when anything changed.</summary>
    public static bool ApplyButtonPalette(Button button) => GuardedButton.Of(button).Recolor();

    // What would need restyling also needs drawing, so a still screen is looked at only once a second.
    bool HasWork => isDue || App.Frame.NeedsDrawing;

    protected override void OnEnable()
    {
        App.Frame.BeforeDraw += Discover;
        App.Frame.LastBeforeDraw += Restyle;
    }

    protected override void OnDisable()
    {
        App.Frame.BeforeDraw -= Discover;
        App.Frame.LastBeforeDraw -= Restyle;
    }

    /// <summary>A new button gets its font before layout settles, so it is never drawn without.</summary>
    void Discover()
    {
        isDue = App.Clock.UnscaledTime >= nextDiscoveryAt;
        if (isDue) nextDiscoveryAt = App.Clock.UnscaledTime + DiscoveryPause;
        if (!HasWork) return;
        buttons.Clear();
        foreach (var button in Find.Each<Button>(inactive: isDue))
        {
            var guarded = GuardedButton.Of(button);
            if (guarded.Refresh() && !guarded.IsGameplay) LudoMivelButtonTypography.Apply(button);
            if (!guarded.IsGameplay) buttons.Add(guarded);
        }
    }

    void Restyle()
    {
        if (!HasWork) return;
        foreach (var button in buttons) button.Recolor();
        LudoMivelButtonTypography.ApplyAll();
    }
}
