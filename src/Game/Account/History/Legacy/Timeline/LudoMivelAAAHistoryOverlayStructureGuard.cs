/*
 * Puts the detail and filter sheets of the timeline back into a usable state each time the
 * component is enabled. For both it switches on the dim button, sheet and border, then orders them
 * so that the dim lies behind the sheet. The backdrops are not switched on here, so whether a
 * sheet is seen remains their affair.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the timeline's sheets whole and stacked. The prototype layout replaced it; shown in "Legacy.History.Guarded".
/// </summary>
[Single, Order(105)]
public sealed class LudoMivelAAAHistoryOverlayStructureGuard : Component
{
    public void RepairPassiveStructure()
    {
        Node.MaybeBelow("HistoryDetailSheet")?.FillUpright();
        foreach (var stem in (string[])["HistoryDetail", "HistoryFilter"])
        {
            var (dim, sheet) = (KeepReady(stem + "DimButton", true), KeepReady(stem + "Sheet", true));
            dim?.FillUpright();
            if (Node.MaybeBelow(stem + "Backdrop") is { } backdrop)
            {
                backdrop.FillUpright();
                // Later siblings are drawn over earlier ones, so the dim goes first and the sheet
                // last; the other way round the dim would cover the sheet and take its presses.
                dim?.MoveFirst();
                sheet?.MoveLast();
            }
            // The border moves last, after the sheet, and takes no hits, so presses pass through
            // it.
            KeepReady(stem + "SheetBorderV14", takesHits: false)?.MoveLast();
        }
        Node.MaybeChild("HistoryToast")?.MoveLast();
    }

    protected override void OnEnable() => RepairPassiveStructure();

    Node? KeepReady(string name, bool takesHits)
    {
        if (Node.MaybeBelow(name) is not { } node) return null;
        node.Active = true;
        node.Get<Picture>()?.TakesHits = takesHits;
        if (takesHits && node.Get<Button>() is { } button) button.Enabled = button.Interactable = true;
        return node;
    }
}
