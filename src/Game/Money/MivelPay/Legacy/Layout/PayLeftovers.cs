/*
 * Clears a page of blocks that bear known old names: some are only switched off, others are
 * destroyed. Suppress is the full sweep: it hides the listed names, destroys strays inside the
 * forms, then destroys whole old blocks, and last blanks labels whose wording a shared check
 * rejects. The remaining public methods each hide a fixed set of names, or flatten one spacer, and
 * do not depend on Suppress having run.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Hides or removes what yet older generations left in a page of the services.</summary>
static class PayLeftovers
{
    static readonly string[] Hidden =
    [
        "ReloadlyFormCard", "ReloadlyTitleBox", "ReloadlyModeRow", "ReloadlyTopupContent", "ReloadlyEyebrow",
        "AirtimeDetectStatus", "ReloadlyHintText", "AirtimeAmountHelpText", "MivelPayDataFormSlot", "WalletCinematicBg",
        "MivelPayHero", "MivelPayChooseServiceCard", "ChooseServiceRoot", "ReloadlyGiftChrome", "GiftCardBackendNote",
        "GiftCardQuoteSummaryText", "GiftCardErrorText", "GiftCardLoadingOverlay", "ReloadlyHeader", "ReloadlyTitle",
        "AirtimeBackendNote", "MivelPayModeRow",
    ];

    /// <summary>
    /// Each of these is in Hidden too, so Suppress first switches it off and then destroys it.
    /// </summary>
    static readonly string[] Removed =
    [
        "ReloadlyTopupContent", "ReloadlyHeader", "ReloadlyTitleBox", "ReloadlyModeRow", "ReloadlyFormCard",
        "ReloadlyGiftChrome",
    ];

    public static void Suppress(Node root)
    {
        root.Hide(Hidden);
        foreach (var form in root.EachNamed(PayShapes.Forms))
            foreach (var part in form.SelfAndBelow())
                if (IsStray(part.Name)) part.Destroy();
        // The root is spared, as it may itself bear one of these names and the caller still needs
        // it.
        foreach (var old in root.EachNamed(Removed).Where(old => old != root)) old.Destroy();
        // Inactive labels are searched too, so that rejected wording can't come back when its
        // block is shown. A node name holding one of the four words keeps its label whatever the
        // text says.
        foreach (var text in root.EachNamed([.. PayShapes.Pages, "MivelPayOrdersScreen"])
            .SelectMany(page => page.AllBelow<Label>(inactive: true)))
            if (!text.Node.Name.HoldsAny("Hero", "Label", "Summary", "Eyebrow")
                && LudoMivelAAAMivelPayPanelLayoutUtility.IsForbiddenReloadlyHeaderCopy(text.Text))
                (text.Text, text.Node.Active) = ("", false);
    }

    public static void HideLegacyTopupModePills(Node root) => root.Hide("AirtimeProductTypeLabel",
        "AirtimeProductMethod_Airtime", "AirtimeProductMethod_Data", "AirtimeDetectStatus", "AirtimeBackendNote",
        "GiftCardBackendNote", "AirtimeProductMethods");

    public static void HideLegacyCompatibilityTabs(Node root) => root.Hide("MivelPayCompatibilityTabs",
        "MivelPayTabAirtime", "MivelPayTabData", "MivelPayTabGiftCard", "MivelPayModeRow", "ChooseServiceTabs",
        "MivelPayServiceTabs");

    public static void CollapseHtmlV2HeaderSpacer(Node root) =>
        root.MaybeBelow("MivelPayV2HeaderSpacer")?.Hidden().Box.AskForRow(0);

    public static void GateWalletCinematicShell(Node root) => root.Hide("WalletCinematicBg", "WalletCinematicParticles",
        "WalletHeroGlow", "WalletAmbientGlow", "WalletSoftBloom");

    /// <summary>
    /// "Label_Amount" is a stray, but "Label_AmountFieldLabel" stays.
    /// </summary>
    static bool IsStray(string name) => name is "AirtimeDetectStatus" or "ReloadlyHintText" or "AirtimeAmountHelpText"
        || (name.StartsWith("Label_", StringComparison.Ordinal) && !name.EndsInAny("FieldLabel"));
}
