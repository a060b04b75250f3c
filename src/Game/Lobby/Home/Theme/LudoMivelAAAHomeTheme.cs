namespace LudoMivel.Game;

/// <summary>The colours and sizes of home's dark and golden panels.</summary>
public static class LudoMivelAAAHomeTheme
{
    public const float HtmlScale = 2.437811f;

    public const float
        BalanceLabelSize = 24, BalanceAmountSize = 44, BalanceSubSize = 29,
        HeadEyebrowSize = 24, HeadTitleSize = 68, HeadSubtitleSize = 29,
        FieldLabelSize = 12 * HtmlScale, SummaryLabelSize = 11 * HtmlScale, SummaryValueSize = 13 * HtmlScale,
        SecondaryButtonHeight = 54 * HtmlScale;

    public static readonly Color
        Gold = AppVisualPalette.GoldRim, Gold2 = AppVisualPalette.GoldBottom, GoldSoft = AppVisualPalette.GoldTop,
        Text = AppVisualPalette.Text, Muted = AppVisualPalette.Muted,
        Label = Muted, Subtitle = Muted, Subtle = Muted, NoteText = Muted,
        SubmitText = AppVisualPalette.Ink, PanelBg = AppVisualPalette.NavyBottom, ActionDark = Color.Hex("#142B46"),

        HeadBorder = Golden(0.23f), HeadFill = Golden(0.12f), HeadVignette = Shade(0.28f),
        HeadGlow = Golden(0.14f), HeadAura = new(1, 0.76f, 0, 0.1f),
        GlassBorder = Glass(0.08f), GlassFill = Glass(0.062f), GlassFillTop = Glass(0.08f),
        ActionGoldBorder = Golden(0.23f),
        FormBorder = Golden(0.2f), FormFill = Glass(0.055f),
        FormHighlight = new(1, 0.96f, 0.75f, 0.045f), FormShadow = Shade(0.38f),
        HistoryBorder = Glass(0.06f), HistoryFill = Glass(0.045f),

        ChipIdleFill = Glass(0.065f), ChipIdleBorder = Glass(0.08f), ChipIdleText = Muted,
        ChipActiveFill = Golden(0.14f), ChipActiveBorder = Golden(0.48f), ChipActiveText = Gold,
        InputFill = Shade(0.34f), InputBorder = Glass(0.12f),
        SummaryBorder = Golden(0.28f), SummaryFill = Glass(0.055f), SummaryGlow = Golden(0.08f),

        NoteFill = Golden(0.08f), NoteBorder = Golden(0.18f),
        StatusWarnFill = Golden(0.08f), StatusWarnBorder = Golden(0.18f), StatusWarnText = Color.Hex("#FFEAA6"),
        StatusGoodFill = new(0.216f, 0.949f, 0.514f, 0.09f), StatusGoodBorder = StatusGoodFill.WithAlpha(0.22f),
        StatusGoodText = Color.Hex("#C8FFD9"),
        DangerNoteFill = new(1, 0.47f, 0.43f, 0.08f), DangerNoteBorder = DangerNoteFill.WithAlpha(0.2f),
        DangerNoteText = Color.Hex("#FFD3CF"),

        BackButtonFill = Shade(0.35f), BackButtonBorder = Glass(0.16f), BrandLogoFill = Golden(0.13f),
        DropdownListFill = PanelBg, DropdownItemFill = Glass(0.08f), ParticleGold = Golden(0.1f);

    internal static Color Golden(float alpha) => new(1, 0.82f, 0, alpha);

    static Color Glass(float alpha) => Color.White.WithAlpha(alpha);

    static Color Shade(float alpha) => Color.Black.WithAlpha(alpha);
}
