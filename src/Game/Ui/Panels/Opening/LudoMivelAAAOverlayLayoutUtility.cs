/*
 * Repairs an overlay as it opens, its inactive parts included. The purchase summary refreshes its
 * own layout; others get wrapping body texts, a vertical body scroll and a Fit call on their
 * fitted parts. Both kinds then get their action labels stretched, and Layout.Settle comes last so
 * that it covers all these changes. The two match flow overlays are left out altogether.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Brings an overlay's texts, scroll and buttons into shape when it opens.</summary>
public static class LudoMivelAAAOverlayLayoutUtility
{
    public static void ApplyOnOpen(Node? overlayRoot)
    {
        if (overlayRoot == null || overlayRoot.Name is "DuelMatchFlowOverlay" or "ArenaMatchFlowOverlay") return;
        var texts = overlayRoot.AllBelow<Label>(inactive: true);
        texts.ForEach(FixCloseGlyph);
        if (overlayRoot.Name == LudoMivelAAAPurchaseSummaryOverlay.ObjectName)
            overlayRoot.Get<LudoMivelAAAPurchaseSummaryOverlay>()?.RefreshLayout();
        else
        {
            FixLayoutGroupTextLeaves(overlayRoot, 48);
            texts.ForEach(RestoreBodyWrapping);
            EnsureBodyScroll(overlayRoot);
            foreach (var part in overlayRoot.AllBelow<IFittedOverlay>(inactive: true)) part.Fit();
        }
        StretchActionLabels(overlayRoot);
        Layout.Settle();
    }

    /// <summary>
    /// The name tested is the parent's, or the label's own when it has no parent: an "x" under
    /// "CloseButton" becomes "×".
    /// </summary>
    static void FixCloseGlyph(Label text)
    {
        if ((text.Node.Parent ?? text.Node).Name.HoldsAny("Close", "Help")
            && text.Text.Trim() is "?" or "？" or "x" or "X") text.Text = "×";
    }

    static void RestoreBodyWrapping(Label text)
    {
        if (!text.Node.Name.HoldsAny("BodyText", "NoteText", "OverlayBody", "SubtitleText", "StatusText")) return;
        (text.Wrap, text.Overflow) = (true, TextOverflow.Free);
        var hint = text.Node.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (48, -1, 0);
        // A minimum width above 120 stays. FlexibleWidth rises to 1 only where no preferred width
        // is set, so an authored width keeps its say.
        hint.MinWidth = Math.Max(hint.MinWidth, 120);
        if (hint is { FlexibleWidth: < 1, PreferredWidth: <= 0 }) hint.FlexibleWidth = 1;
    }

    static void EnsureBodyScroll(Node overlay)
    {
        if (overlay.MaybeBelow("OverlayBodyScroll")?.Get<ScrollView>() is not { } scroll) return;
        (scroll.Horizontal, scroll.Vertical, scroll.Movement) = (false, true, ScrollMovement.Clamped);
        // A sensitivity of 1 or more stays as it was set.
        if (scroll.Sensitivity < 1) scroll.Sensitivity = LudoMivelScrollRectEnsureUtility.Sensitivity;
    }

    static void StretchActionLabels(Node overlay)
    {
        foreach (var button in overlay.AllBelow<Button>(inactive: true))
        {
            var name = button.Node.Name;
            if (name.HoldsAny("Confirm", "Submit", "Pay", "Primary") || name.EndsInAny("ActionButton"))
                StretchPrimaryButtonLabel(button.Box);
        }
    }
}
