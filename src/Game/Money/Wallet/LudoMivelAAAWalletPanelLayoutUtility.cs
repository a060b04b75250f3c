namespace LudoMivel.Game;

/// <summary>The scale of the panel designs, and what the wallet's layout passes share.</summary>
public static partial class LudoMivelAAAWalletPanelLayoutUtility
{
    /// <summary>Units of the canvas to a pixel of the panel designs, whose column is 358 pixels wide.</summary>
    public const float HtmlScale = LudoMivelAAAFinalPrototypeLayoutCommon.HtmlScale;

    /// <summary>Offered, as is the next.</summary>
    public const float HtmlContentWidth = 358;
    public const float CanvasContentWidth = 940;

    public const float FormFieldBlockHeight = (14 + 6 + 46) * HtmlScale;
    public const float FormChipRowHeight = 34 * HtmlScale;
    public const float FormButtonHeight = 44 * HtmlScale;
    public const float FormSummaryLineHeight = 28 * HtmlScale;
    public const float AccountSheetInset = 16 * HtmlScale;

    /// <summary>In the order of the stack, which is also the order in which the active tab is looked for.</summary>
    public static readonly string[] SubPanelNames =
        ["WalletOverviewSubPanel", "WalletDepositSubPanel", "WalletWithdrawSubPanel", "WalletAccountsSubPanel"];

    /// <summary>Cards as high as what is in them.</summary>
    public static readonly string[] CardNames = ["WalletQuickActionsCard", "WalletPendingCard", "WalletAccountsCard"];

    public static readonly string[] FormCardNames = ["WalletDepositCard", "WalletWithdrawCard"];

    static readonly string[] authored =
        ["WalletV3Root", "WalletOverviewSubPanel", "WalletDepositSubPanel", "WalletWithdrawSubPanel"];
    static readonly string[] functional =
        ["WalletFunctionalRoot", "WalletPanelChrome", "WalletWideBalanceCard", "WalletTabRow"];

    public static float Wf(float px) => px * HtmlScale;

    public static bool IsWalletPinnedFooterButton(string name) =>
        name is "WalletDepositContinueButton" or "WalletWithdrawRequestButton" or "WithdrawSubmitButton";

    public static Node? FindDeep(Node? root, string name) =>
        root == null || string.IsNullOrWhiteSpace(name) ? null : root.FindBelow(name);

    public static Node? FindPanelInner(Node? walletRoot) =>
        walletRoot?.Find("SheetCard/Inner") ?? FindDeep(walletRoot, "Inner");

    public static void StretchFull(Box rect)
    {
        rect.Pivot = new Vector2(0.5f);
        rect.Stretch();
        rect.Scale = Vector2.One;
    }

    /// <summary>The panel brings its own layout, which no pass may touch.</summary>
    public static bool HasWalletV3Layout(Node? walletRoot) => HasAll(walletRoot, authored);

    public static bool PreserveAuthoredWalletV3Layout(Node? walletRoot) => HasWalletV3Layout(walletRoot);

    public static bool HasFunctionalWalletLayout(Node? walletRoot) =>
        HasWalletV3Layout(walletRoot) || HasAll(walletRoot, functional);

    /// <summary>A row of a stack with a height of its own.</summary>
    public static void SetFixedHeight(Box? rect, float height)
    {
        if (rect is null || height < 1) return;
        rect.HangFromTop().SizeDelta = new Vector2(0, height);
        rect.AskForRow(height);
    }

    public static void ClearIgnoreLayout(Box rect)
    {
        if (rect.Node.Get<LayoutHint>() is { } hint) hint.Ignore = false;
    }

    /// <summary>A row of a stack as high as what is in it.</summary>
    public static void EnableAutoHeightStackItem(Box rect)
    {
        var hint = rect.Node.GetOrAdd<LayoutHint>();
        hint.Ignore = false;
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight, hint.FlexibleWidth) = (0, -1, 0, 1);
        var fit = rect.Node.GetOrAdd<FitContent>();
        (fit.Enabled, fit.Width, fit.Height) = (true, Fit.Off, Fit.Preferred);
    }

    public static float GetVerticalPadding(Box rect) =>
        rect.Node.Get<ColumnGroup>() is { Padding: var padding } ? padding.Top + padding.Bottom : 0;

    public static float MeasurePreferredHeight(Box? rect)
    {
        if (rect is null) return 0;
        if (Layout.PreferredHeight(rect) is > 1 and var preferred) return preferred;
        return rect.Height > 1 ? rect.Height : MathF.Abs(rect.SizeDelta.Y);
    }

    static bool HasAll(Node? root, string[] names) => Array.TrueForAll(names, name => FindDeep(root, name) is not null);
}
