namespace LudoMivel.Game;

/// <summary>
/// The toolkit that lays out panels: a card holding "Inner", and in that the chrome, the "Scroll" and the footer.
/// Whatever part a panel lacks is passed over.
/// </summary>
public static partial class LudoMivelAAAFinalPrototypeLayoutCommon
{
    /// <summary>Units of the canvas to a pixel of the panel designs, whose column of 358 pixels is 940 units.</summary>
    public const float HtmlScale = 940 / 358f;

    public const float HeaderChromeHeight = 58 * HtmlScale;
    public const float DefaultFooterButtonHeight = 62 * HtmlScale;
    public const float FooterButtonSpacing = 8 * HtmlScale;
    public const float FixedFooterTopPaddingCss = 12;
    public const float FixedFooterTopPadding = FixedFooterTopPaddingCss * HtmlScale;
    public const float PadTop = 48, PadBottom = 34, PadX = 42, ChromeScrollGap = 12;
    public const string PanelFooterName = "PanelFooter";

    public static readonly IReadOnlyList<string> ModePanelFooterButtonNames =
    [
        "DuelFindMatchButton", "ArenaFindMatchButton", "CupMainButton", "CupPlayButton", "CombatMainButton",
        "CombatPlayButton",
    ];

    // The longer of two misread arrows must go before the one that it begins with.
    static readonly (string Sign, string Plain)[] ToastSigns =
    [
        ("→", "->"), ("←", "<-"), ("—", "-"), ("–", "-"), ("â†’", "->"), ("â†", "->"), ("â€”", "-"), ("â€“", "-"),
    ];

    public static float Scaled(float px) => px * HtmlScale;

    public static Node? FindDeep(Node? root, string? name) =>
        root == null || string.IsNullOrWhiteSpace(name) ? null : root.FindBelow(name);

    public static Node? FindPanelShellInner(Node? panelRoot) =>
        panelRoot == null ? null : FindPanelCard(panelRoot)?.MaybeChild("Inner") ?? panelRoot.MaybeChild("Inner");

    public static ScrollView? ResolveOuterPanelScroll(Node? panelRoot) =>
        FindPanelShellInner(panelRoot)?.MaybeChild("Scroll")?.Get<ScrollView>();

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(message))]
    public static string? SanitizeToastText(string? message)
    {
        foreach (var (sign, plain) in ToastSigns) message = message?.Replace(sign, plain);
        return message;
    }

    internal static Node? FindPanelCard(Node panelRoot) =>
        panelRoot.MaybeChild("SheetCard") ?? panelRoot.MaybeChild("PanelCard");
}
