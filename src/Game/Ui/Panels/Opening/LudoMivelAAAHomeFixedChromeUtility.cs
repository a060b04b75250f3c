/*
 * Stretches a panel's card over its parent, makes the dim clear and deaf to taps, and switches off
 * home's bottom bar.
 */
namespace LudoMivel.Game;

/// <summary>Panels fill the screen, and home has no bar at its bottom.</summary>
public static class LudoMivelAAAHomeFixedChromeUtility
{
    public static void ApplyPanelSheetInsets(Node? panelRoot)
    {
        if (panelRoot == null) return;
        LudoMivelAAAFinalPrototypeLayoutCommon.FindPanelCard(panelRoot)?.Box.FillParent();
        if (panelRoot.MaybeChild("PanelDim")?.Get<Picture>() is { } dim)
            (dim.Color, dim.TakesHits) = (Color.Clear, false);
    }

    public static void EnsureNoBottomNav(Node? homeRoot)
    {
        if (homeRoot == null) return;
        // A bar directly under the root is taken first; the one in AAAHomeContent counts only
        // without it.
        var bar = homeRoot.MaybeChild("BottomNav") ?? homeRoot.MaybeChild("AAAHomeContent")?.MaybeChild("BottomNav");
        bar?.Active = false;
    }
}
