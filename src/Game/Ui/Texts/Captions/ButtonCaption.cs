namespace LudoMivel.Game;

/// <summary>One label of a button, with the colour it gets back when its fill stops being gold.</summary>
sealed class ButtonCaption(Button button, Label text)
{
    const float DarkFill = 0.35f, DarkLabel = 0.31f, LightLabel = 0.6f, BlackLabel = 0.01f;

    readonly OwnersAbove owners = ScreenOwners.Above(text.Node);
    readonly bool ignoredTags = text.IgnoreTagColors;
    Color idle = text.Color.ChannelSum() < LightLabel ? AppVisualPalette.Text : text.Color;
    string? classified;
    bool isIcon, wasGold;

    public Label Text => text;

    /// <summary>Black on gold, and light where it would be dark on dark.</summary>
    public static Color Legible(Color color, Color? fill) => fill switch
    {
        { } gold when LudoMivelButtonTypography.IsGold(gold) => Color.Black.WithAlpha(color.A),
        { } dark when dark.Luminance() < DarkFill && color.ChannelSum() < DarkLabel =>
            AppVisualPalette.Text.WithAlpha(color.A),
        _ => color,
    };

    /// <summary>What it says decides whether it is an icon or a call to action.</summary>
    public void Classify()
    {
        classified = text.Text;
        // A check mark stands on a box of its own, too small to count as a fill.
        isIcon = AppVisualTypography.IsIcon(text) || text.Node.Name.EndsInAny("CheckMark");
        if (App.IsRunning && text.Get<CtaLabelStyle>() is null && CtaLabelStyle.IsAction(button, text))
            text.Node.Add<CtaLabelStyle>();
    }

    public void Apply(ButtonCaptions binding)
    {
        if (!ReferenceEquals(classified, text.Text)) Classify();
        if (isIcon || owners.Of(ScreenKind.Contest) is not null) return;
        var hasColor = ButtonFont.Apply(text, owners);
        if (IsSelectionCheck)
        {
            LabelInk.Correct(text, Color.Black);
            (text.IgnoreTagColors, text.HasGradient) = (true, false);
            return;
        }
        var fill = binding.FillUnder(text);
        var isGold = fill is { } color && LudoMivelButtonTypography.IsGold(color);
        if (!hasColor) Recolor(fill, isGold);
        if (isGold) (text.IgnoreTagColors, text.HasGradient) = (true, false);
        else if (wasGold) text.IgnoreTagColors = ignoredTags;
        wasGold = isGold;
    }

    bool IsSelectionCheck => owners.Of(ScreenKind.GameMode)?.IsSelectionCheck(text) == true;

    void Recolor(Color? fill, bool isGold)
    {
        var color = text.Color;
        if (isGold && !wasGold && color.ChannelSum() > LightLabel) idle = color;
        color = Legible(color, fill);
        if (wasGold && !isGold && color.ChannelSum() < BlackLabel) color = idle.WithAlpha(color.A);
        LabelInk.Correct(text, color);
    }
}
