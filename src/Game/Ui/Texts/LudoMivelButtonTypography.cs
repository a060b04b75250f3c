namespace LudoMivel.Game;

/// <summary>Gives the labels on buttons their font, and a colour that can be read on the button's fill.</summary>
public static class LudoMivelButtonTypography
{
    static readonly PerRun<Dictionary<Button, ButtonCaptions>> Bindings = new(() => []);
    static readonly PerRun<List<ButtonCaptions>> InOrder = new(() => []);

    public static ButtonTypeSettings Settings => ButtonTypeSettings.Current;

    public static bool IsGold(Color color) =>
        color is { R: >= 0.65f, G: >= 0.45f, A: >= 0.5f } && color.R >= 0.94f * color.G && color.B < 0.85f * color.G;

    /// <summary>The colour that a label on this graphic stands on.</summary>
    public static Color FillColor(Graphic graphic) => graphic switch
    {
        IButtonFill own => own.Fill,
        HomeReferenceSurface surface => surface.Top,
        ProfileCardSurface { Gold: true } => AppVisualPalette.GoldTop,
        ProfileCardSurface card => card.Prototype ? card.PrototypeTop : AppVisualPalette.NavyTop,
        LudoMivelAAAHomeVerticalGradient gradient => gradient.TopColor,
        LudoMivelAAAHomeMultiStopAngularGradient gradient => gradient.Color0,
        _ => graphic.Tint * graphic.Color,
    };

    public static void ApplyFont(Label? text)
    {
        if (!AppVisualTypography.IsIcon(text)) ButtonFont.Apply(text!, ScreenOwners.Above(text!.Node));
    }

    /// <summary>Finds a button's labels and fills, anew when anything below it has changed.</summary>
    public static void Cache(Button? button)
    {
        if (button != null) Binding(button).Refresh();
    }

    public static bool HasGoldFill(Button? button, Label? text) =>
        button != null && text != null && FillUnder(button, text) is { } fill && IsGold(fill);

    /// <summary>Styles one button now, its hidden labels too.</summary>
    public static void Apply(Button? button)
    {
        if (button != null) Binding(button).Apply(hiddenToo: true);
    }

    /// <summary>Styles what is shown of all buttons it knows.</summary>
    public static void ApplyAll()
    {
        var all = InOrder.Value;
        all.RemoveAll(static binding => binding.Button == null && Bindings.Value.Remove(binding.Button!));
        for (var i = 0; i < all.Count; i++)
            if (all[i].Button.Node.IsActive) all[i].Apply(hiddenToo: false);
    }

    internal static Color? FillUnder(Button button, Label text) => Binding(button).FillUnder(text);

    static ButtonCaptions Binding(Button button)
    {
        if (Bindings.Value.TryGetValue(button, out var known)) return known;
        var binding = Bindings.Value[button] = new ButtonCaptions(button);
        InOrder.Value.Add(binding);
        binding.Refresh();
        return binding;
    }
}
