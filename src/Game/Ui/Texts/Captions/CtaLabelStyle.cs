namespace LudoMivel.Game;

/// <summary>The caption of a call to action: bold, in contrast with its button, sized by the screen's width.</summary>
[Single, Needs(typeof(Label))]
public sealed class CtaLabelStyle : ActionCaptionStyle
{
    const float LargestSize = 20;

    /// <summary>Buttons are measured for English; a longer translation may shrink further.</summary>
    const float TranslatedShrink = 0.7f;

    static readonly Color LightInk = new(0.98f, 0.99f, 1);

    float askedSize, shownSize = float.NaN;

    /// <summary>The least size, in pixels of the design.</summary>
    public float DesignSize { get; set; } = UsualSize;

    public static bool IsAction(Button? button, Label? text) => button != null && !AppVisualTypography.IsIcon(text)
        && text!.Node.GetAbove<Button>(inactive: true) == button && !IsInField(text.Node)
        && !ScreenOwners.Owns(text.Node, Styling.ActionCaption)
        && text.Node.GetAbove<DesignFrame>(inactive: true) is null
        && !text.Node.Name.EndsInAny("EntryTier", "RulesLinkText")
        && IsAction(button, text.Node.Name, text.Text);

    public static bool IsAction(Button? button, string nodeName, string? caption) =>
        button != null && ActionCaptions.IsAction(button, nodeName, caption?.Trim() ?? "");

    /// <summary>Styles a text now if it carries this style.</summary>
    public static bool TryApply(Label? text)
    {
        if (text.OrNull()?.Get<CtaLabelStyle>() is not { Enabled: true } style) return false;
        style.ApplyStyle();
        return true;
    }

    internal static bool IsInField(Node node) =>
        node.GetAbove<InputField>(inactive: true) is not null || node.GetAbove<DropDown>(inactive: true) is not null;

    protected override void Apply()
    {
        var (label, theme, fill, unit) = (Get<Label>()!, VisualPolishTheme.Current, Fill, Unit);
        var style = label.TextStyle;
        if (style.MaxSize != shownSize) askedSize = style.AutoSize ? style.MaxSize : style.Size;
        shownSize = Math.Max(DesignSize * unit, Math.Min(askedSize, LargestSize * unit));
        label.TextStyle = style with
        {
            Font = theme.Bold,
            Style = style.Style & ~FontStyle.Bold,
            Weight = 400,
            CharacterSpacing = 0,
            WordSpacing = 0,
            AutoSize = true,
            Size = shownSize,
            MaxSize = shownSize,
            MinSize = (label.Shown == label.Text ? Shrink : TranslatedShrink) * shownSize,
        };
        (label.Look, label.HasGradient) = (IsBright(fill) ? theme.CtaOnLight : theme.CtaOnDark, false);
        var ink = LudoMivelButtonTypography.IsGold(fill) ? Color.Black : IsBright(fill) ? DarkInk : LightInk;
        // The face that shows need not be the button's target.
        LabelInk.Correct(label, ButtonCaption.Legible(ink, LudoMivelButtonTypography.FillUnder(Button!, label)));
    }
}
