/*
 * Searches a tree for nodes that look like overlays and have not been styled yet. Below gives up
 * when a screen owner sits at or above the root; otherwise Collect walks down, skips owned
 * branches and keeps what Wants accepts. Wants joins two questions: whether name, picture and size
 * make a node a candidate, and whether it already carries a face. The theme asks Wants again just
 * before styling, as the answer changes once a node is dressed.
 */
using static System.StringComparison;

namespace LudoMivel.Game;

/// <summary>Which objects the overlay theme takes for overlays. A search that finds none allocates nothing.</summary>
static class OverlayCandidates
{
    static readonly string[] DrawnCards = ["ReceiptPremiumGraphic"];

    /// <summary>
    /// These names pass without a size check, unlike those matched by Endings.
    /// </summary>
    static readonly HashSet<string> Exact =
    [
        "SettingsV3LanguagePanel", "OfferCard", "WinnerAnnouncementCard", "MatchLeftCard", "ReconnectCard",
        "MatchFlowCountdownCard", "OverlayCard", "LoadingModal", "TicketOverlayCard", "InfoOverlaySheet",
        "ConfirmCashEntry", "MivelCupConfirmPanel", "SettingsLogoutConfirmPanel", "SettingsDeleteConfirmPanel",
        "PracticeGraduationOverlay", "WalletAccountSheet", "WalletV3ReviewSheet", "ReferenceNotice",
        "PurchaseSummaryOverlayBox", "RewardsCenterClaimOverlayBox1", "RewardsCenterClaimOverlayBox2",
        "RewardsCenterClaimOverlayBox3", "RewardsCenterClaimOverlayBox4",
    ];

    static readonly string[] Never = ["backdrop", "shadow", "border", "fade", "leftoverlay", "template", "viewport"],
        Endings = ["popup", "modal", "dialog", "sheet", "dialogcard", "popupcard", "confirmpanel"];

    /// <summary>None when there are none.</summary>
    public static List<Node>? Below(Node root)
    {
        List<Node>? found = null;
        if (!HasDedicatedOwner(root)) Collect(root, ref found);
        return found;
    }

    public static bool IsKnown(Node node) => Exact.Contains(node.Name) || IsBanner(node);

    public static bool IsBanner(Node node) => node.Name == "Banner" && IsUnder(node, "ForegroundNotificationPopup");

    public static bool IsUnder(Node node, params ReadOnlySpan<string> terms)
    {
        // Starts at the parent, so a node's own name does not count.
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (Holds(above.Name, terms)) return true;
        return false;
    }

    public static bool Wants(Node node) => IsCandidate(node) && node.Get<OverlayPanelPresentation>() is null
        && node.MaybeChild(OverlayFaces.Surface) is null && !HasOwnSurface(node);

    static void Collect(Node node, ref List<Node>? found)
    {
        // An owner closes its whole branch, but a candidate does not: overlays nested in it are
        // collected after it.
        if (IsOwner(node)) return;
        if (Wants(node)) (found ??= []).Add(node);
        for (var i = 0; i < node.ChildCount; i++) Collect(node.Child(i), ref found);
    }

    static bool IsOwner(Node node) => node.Get<IScreenOwner>() is { Screen: not ScreenKind.None };

    static bool HasDedicatedOwner(Node? node) => node is not null && (IsOwner(node) || HasDedicatedOwner(node.Parent));

    static bool IsCandidate(Node node)
    {
        var name = node.Name;
        var isAlways = name == "SettingsV3LanguagePanel";
        // A banner skips this test; the language panel needs no picture but still must not be a
        // button; others need a picture of at least 0.35 alpha.
        if (!IsBanner(node)
            && (node.Get<Button>() is not null || (!isAlways && node.Get<Picture>() is not { Color.A: >= 0.35f })))
            return false;
        if (name.StartsWith("OLD_", OrdinalIgnoreCase) || node.Get<Canvas>() is not null
            || node.Get<InputField>() is not null)
            return false;
        if (IsKnown(node) || (name == "Card" && IsUnder(node, "DeviceLinkedOverlay", "Dialog", "Popup"))) return true;
        // A matching name alone is not enough: a box of 300 by 120 fails on its height.
        return IsNamedLikeOne(node) && !Holds(name, Never) && node.Box is { Width: >= 280, Height: >= 140 };
    }

    static bool IsNamedLikeOne(Node node)
    {
        foreach (var ending in Endings)
            if (node.Name.EndsWith(ending, OrdinalIgnoreCase)) return true;
        return node.Name is "Panel" or "Surface" or "Card" && IsUnder(node, "Popup", "Dialog", "Modal", "Overlay");
    }

    static bool HasOwnSurface(Node node)
    {
        if (IsDrawn(node)) return true;
        // A special kind is judged by its own graphic alone, so drawn children do not keep it from
        // its layout.
        if (OverlayKind.Of(node) is { IsSpecial: true }) return false;
        for (var i = 0; i < node.ChildCount; i++)
            if (IsDrawn(node.Child(i))) return true;
        return false;
    }

    static bool IsDrawn(Node node) =>
        node.Get<Graphic>() is { } face && (face is HomeReferenceSurface || face.IsClass(DrawnCards));

    static bool Holds(string name, ReadOnlySpan<string> terms)
    {
        foreach (var term in terms)
            if (name.Contains(term, OrdinalIgnoreCase)) return true;
        return false;
    }
}
