/*
 * Stretches the sheet card, its scroll and the two backdrops, then ties the scroll view to its
 * viewport and content. The content is hung last, without scale or rotation, and laid out again.
 * Each node is looked up from the one before it, so a missing link leaves the later ones null and
 * they are skipped.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets the timeline's scroll fill its card and begin at the top. The prototype layout replaced it; shown in
/// "Legacy.History.Guarded".
/// </summary>
[Single, Order(107)]
public sealed class LudoMivelHistoryTopOriginLayoutV39 : OpeningRepair
{
    public override void ApplyNow()
    {
        var card = Node.Nearest("SheetCard");
        var scroll = card?.MaybeChild("HistoryMainScroll");
        var viewport = scroll?.MaybeChild("Viewport");
        var content = viewport?.MaybeChild("Content");
        var (detail, filter) = (Node.MaybeBelow("HistoryDetailBackdrop"), Node.MaybeBelow("HistoryFilterBackdrop"));
        Node?[] stretched =
        [
            card, scroll, viewport, detail, detail?.MaybeChild("HistoryDetailDimButton"),
            detail?.MaybeChild("HistoryDetailSheet"), filter, filter?.MaybeChild("HistoryFilterDimButton"),
        ];
        foreach (var node in stretched) node?.FillUpright();
        // A part that was not found leaves the view's present reference in place, rather than
        // clearing it.
        if (scroll?.Get<ScrollView>() is { } view)
            (view.Viewport, view.Content) = (viewport?.Box ?? view.Viewport, content?.Box ?? view.Content);
        // Stretching and wiring are already done by now; what follows needs the content itself.
        if (content is null) return;
        content.HangKeepingHeight();
        (content.Box.Scale, content.Box.Rotation) = (Vector2.One, Vector3.Zero);
        Layout.Settle();
        Layout.Rebuild(content.Box);
    }
}
