namespace LudoMivel.Game;

/// <summary>The colours of the reconnect banner and of the notice at home.</summary>
static class NoticeColors
{
    public static readonly Color BackdropColor = new(0, 0, 0, 0.68f);
    public static readonly Color CardColor = new(0.035f, 0.038f, 0.047f, 0.99f);
    public static readonly Color CardBorderColor = new(0.96f, 0.62f, 0.04f, 0.48f);
    public static readonly Color GoldColor = new(0.96f, 0.62f, 0.04f);
    public static readonly Color GreenColor = new(0.35f, 0.86f, 0.55f);
    public static readonly Color PrimaryTextColor = new(0.98f, 0.98f, 0.99f);
    public static readonly Color SecondaryTextColor = new(0.72f, 0.74f, 0.78f);

    /// <summary>How much of its text's colour a status pill has.</summary>
    public const float PillAlpha = 0.12f;
}
