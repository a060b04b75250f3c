/*
 * Decides whether a page is one of the older layouts and which of the two arrangers gets it. Join
 * registers the layout function with PanelHooks, and the layout driver calls the same function a
 * frame after a page is enabled. Pages are told apart by the names of the nodes they hold, and
 * pages marked as authored in the inspector are not rearranged, only scrolled. The static flag is
 * shared by all roots, so one layout runs at a time.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the two older pages of the services: the <see cref="StackedPayPage"/> and the
/// <see cref="GrowingPayPage"/>. <see cref="MivelPayScene"/> replaced them; shown in "Legacy.MivelPay.*".
/// </summary>
public static class LudoMivelAAAMivelPayPanelLayoutUtility
{
    public const float Dp = LudoMivelAAAWalletPanelLayoutUtility.HtmlScale;
    public const float HtmlPadX = 14 * Dp, HtmlPadTop = 18 * Dp, HtmlPadBottom = 24 * Dp, HtmlTopBarHeight = 48 * Dp;
    public const float HeroHeight = 142 * Dp, HeaderChromeHeight = 58 * Dp, FormFieldBlockHeight = 75 * Dp;

    /// <summary>
    /// True while a layout runs: a call that the layout itself sets off returns at once instead of
    /// recursing.
    /// </summary>
    static bool applying;

    /// <summary>Offered: a length of the design in units of the canvas.</summary>
    public static float Ppf(float px) => px * Dp;

    public static void Join()
    {
        PanelHooks.Current.Layouts["MivelPayPanel"] = new(ApplyMivelPayLayout);
        PanelHooks.Current.PayPageDocksNothing = HasHtmlV2MivelPayLayout;
    }

    public static bool IsInspectorAuthoredMivelPayLayout(Node? root) => LudoMivelMivelPayFreshLayoutMarker.Marks(root);

    /// <summary>
    /// Either the dashboard root alone, or the functional root together with the review modal,
    /// marks the second generation.
    /// </summary>
    public static bool HasHtmlV2MivelPayLayout(Node? root) =>
        Holds(root, "MivelPayDashboardRoot") || Holds(root, "MivelPayFunctionalRoot", "MivelPayReviewModal");

    /// <summary>
    /// Also takes first-generation pages: the service card and airtime service must come with a
    /// functional root, or with the card payment block on a root named MivelPayPanel. The
    /// null-forgiving root is sound, as Holds has already turned null away.
    /// </summary>
    public static bool HasFunctionalMivelPayLayout(Node? root) => HasHtmlV2MivelPayLayout(root)
        || (Holds(root, "MivelPayChooseServiceCard", "airtimeService") && (Holds(root, "MivelPayFunctionalRoot")
            || (root!.Name == "MivelPayPanel" && Holds(root, "MivelPayPayWithCard"))));

    public static bool IsLaidOutHere(Node? root) =>
        !IsInspectorAuthoredMivelPayLayout(root) && HasFunctionalMivelPayLayout(root);

    /// <summary>
    /// Does nothing for null, during another layout or for an unknown page. While the amount picker
    /// is open the request is dropped, not queued, so the caller has to ask again.
    /// </summary>
    public static void ApplyMivelPayLayout(Node? root, bool scrollToTop)
    {
        if (root == null || applying) return;
        if (scrollToTop && IsInspectorAuthoredMivelPayLayout(root)) ScrollInspectorAuthoredLayoutToTop(root);
        if (!IsLaidOutHere(root)) return;
        if (LudoMivelMivelPayAmountPickerUtility.IsAmountPickerOpen)
        {
            Log.Info("[MivelPayAmount] Preserve picker during refresh");
            return;
        }
        applying = true;
        try
        {
            // Only the stacked page is told scrollToTop; the growing page ends by scrolling its
            // content to the top itself. The finally clears the flag even if an arranger throws,
            // or later layouts would be refused.
            if (HasHtmlV2MivelPayLayout(root)) GrowingPayPage.Apply(root);
            else StackedPayPage.Apply(root, scrollToTop);
        }
        finally
        {
            applying = false;
        }
    }

    public static void ScrollInspectorAuthoredLayoutToTop(Node? root) =>
        root?.AllBelow<ScrollView>().ForEach(scroll => scroll.ToTop());

    /// <summary>Offered: paints the hero alone.</summary>
    public static void EnsureMivelPayHeroGraphics(Node? root) =>
        PayChrome.HeroGraphics(root?.MaybeBelow("MivelPayHero"));

    public static void EnsureScrollRectConfigured(ScrollView? scroll) => PayChrome.Configure(scroll);

    /// <summary>Offered: lays out a single form.</summary>
    public static void FixFormCardLayout(Node? form) => StackedPayForm.Apply(form);

    public static void EnsureUnifiedFunctionalScroll(Node? root)
    {
        if (root != null && !IsInspectorAuthoredMivelPayLayout(root)) StackedPayPage.Unify(root);
    }

    /// <summary>
    /// Null and authored pages are turned away by IsLaidOutHere. The rebuild passes false for
    /// scrollToTop, since new content is no reason to move the player.
    /// </summary>
    public static void RebuildAfterContentBind(Node? root)
    {
        if (!IsLaidOutHere(root)) return;
        StackedPayPage.Unify(root!);
        StackedPayPage.RebuildFunctionalLayout(root!, scrollToTop: false);
    }

    public static void SuppressReloadlyVisualChrome(Node? root)
    {
        if (!IsInspectorAuthoredMivelPayLayout(root) && HasHtmlV2MivelPayLayout(root)) PayLeftovers.Suppress(root!);
    }

    /// <summary>
    /// Compares the whole text, without outer spaces or case: " Mobile Internet " matches, a longer
    /// sentence holding those words does not, and null gives false.
    /// </summary>
    public static bool IsForbiddenReloadlyHeaderCopy(string? text) =>
        text?.Trim().ToUpperInvariant() is "INSTANT TOP-UP" or "MOBILE INTERNET" or "RELOADLY TOP-UP";

    /// <summary>
    /// Two names need two nodes from EachNamed; a null root holds nothing.
    /// </summary>
    static bool Holds(Node? root, params string[] names) =>
        root != null && root.EachNamed(names).Count() == names.Length;
}
