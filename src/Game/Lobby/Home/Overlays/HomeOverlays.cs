/*
 * Shows and hides the overlay cards of home by object name. Showing and hiding both end by
 * restoring the layer order and handing out input again, so a new path should do the same. The
 * purchase summary is opened first and configured after; confirming it takes the presentation out,
 * hides every overlay and only then runs the action.
 */
namespace LudoMivel.Game;

/// <summary>The cards that lie over everything in home, the purchase summary among them.</summary>
sealed class HomeOverlays(LudoMivelAAAHomeController home)
{
    public bool IsAnyOpen => home.Objects.FirstActive(HomeNames.Overlays) is not null;

    /// <summary>An overlay lies over a feature or utility scene, and so has Back before it.</summary>
    public bool IsOverScene => IsAnyOpen && Layer is { IsLifted: true };

    Node? Layer => home.Node.MaybeChild(HomeNames.OverlayLayer);

    /// <summary>
    /// The component is added on first use if the object lacks it; null means that the object
    /// itself is missing.
    /// </summary>
    LudoMivelAAAPurchaseSummaryOverlay? Summary =>
        home.Objects.Find(LudoMivelAAAPurchaseSummaryOverlay.ObjectName)
            ?.GetOrAdd<LudoMivelAAAPurchaseSummaryOverlay>();

    public void Open(string name, params (string Name, string Text)[] texts)
    {
        // Texts are written before the overlay is shown, so it doesn't appear with old wording.
        foreach (var text in texts) home.Objects.Write(text.Name, text.Text);
        if (home.Objects.Find(name) is { } overlay) Show(overlay);
        else home.SayMissing(name);
    }

    public void Show(Node overlay)
    {
        // The layer is made active first, since an overlay below an inactive parent would not be
        // seen.
        Layer?.Active = true;
        Layer?.LiftOverScenes();
        overlay.MoveLast();
        LudoMivelAAAOverlayLayoutUtility.ApplyOnOpen(overlay);
        overlay.Switch(true);
        home.Layers.EnsureHomeLobbyLayerOrder();
        home.Layers.GiveInput();
    }

    public void HideAllOverlaysInstant()
    {
        Summary?.Clear();
        Hide([.. HomeNames.Overlays, HomeNames.Dim]);
    }

    public void Hide(params string[] names)
    {
        foreach (var name in names) home.Objects.Find(name)?.Switch(false);
        home.Layers.EnsureHomeLobbyLayerOrder();
        home.Layers.GiveInput();
    }

    public void ShowSummary(LudoMivelAAAPurchaseSummaryOverlay.SheetPresentation? presentation)
    {
        // When the object is missing, Open reports it and Summary is null, so Configure is
        // skipped.
        Open(LudoMivelAAAPurchaseSummaryOverlay.ObjectName);
        Summary?.Configure(presentation);
    }

    /// <summary>Hides first, so that a summary which the action opens stays.</summary>
    public void ConfirmSummary()
    {
        // In top-up mode the summary stays open and asks for a payment method instead of
        // confirming.
        if (Summary is { IsTopUpMode: true })
        {
            home.ShowToast("Choose Mobile Money, Card, or Bank Transfer");
            return;
        }
        // Take must come before the hiding, because HideAllOverlaysInstant calls Clear on this
        // same summary.
        var confirmed = Summary?.Take();
        HideAllOverlaysInstant();
        confirmed?.OnConfirm?.Invoke();
    }
}
