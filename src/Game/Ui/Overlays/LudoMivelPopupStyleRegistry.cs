/*
 * Searches all nodes at intervals, inactive ones included, and attaches the shared border to those
 * that pass both a shape and a name test. Repeating this is harmless because Attach reuses a
 * border that is there. A receipt directly below such a pop-up also gets its rim in the frame's
 * colour.
 */
namespace LudoMivel.Game;

/// <summary>While the overlay theme is off, frames whatever looks like a pop-up by its name and size.</summary>
[Single]
public sealed class LudoMivelPopupStyleRegistry : Component
{
    const double ScanSeconds = 0.6;
    const string ReceiptName = "PremiumReceiptView";

    static readonly string[]
        Never = ["border", "backdrop", "dim", "shade", "template", "viewport", "button"],
        Endings = ["popup", "dialog", "modal", "sheet", "drawer", "popupcard", "dialogcard", "modalcard", "drawercard"],
        PlainNames = ["sheetcard", "panel", "card", "surface"],
        Holders = ["popup", "dialog", "modal", "drawer", "backdrop"];

    double next;

    public static void Boot()
    {
        if (!OverlayPolishSettings.IsThemeOn) Resident.Ensure<LudoMivelPopupStyleRegistry>("LudoMivelSharedPopupStyle");
    }

    protected override void OnUpdate()
    {
        // Unscaled time keeps the scan going while the game is paused; the first update scans at
        // once.
        if (App.Clock.UnscaledTime < next) return;
        next = App.Clock.UnscaledTime + ScanSeconds;
        foreach (var node in Find.Nodes(inactive: true))
        {
            if (!HasPopupShape(node) || !HasPopupName(node)) continue;
            LudoMivelPopupBorder.Attach(node.Box);
            node.MaybeChild(ReceiptName)?.MaybeChild("PanelSurface")?.Get<IRimmedSurface>()?.Rim =
                LudoMivelPopupBorder.OuterColor;
        }
    }

    static bool HasPopupShape(Node node)
    {
        if (node.Box.Width < 300 || node.Box.Height < 180) return false;
        if (node.Get<Button>() != null || node.Get<InputField>() != null || node.Get<Canvas>() != null) return false;
        // A picture must be visible enough, unless the node holds a receipt. Without a picture,
        // only a childless node with a fade group passes.
        return node.Get<Picture>() is { } face
            ? face.Color.A >= 0.2f || node.MaybeChild(ReceiptName) != null
            : node.Get<FadeGroup>() != null && node.ChildCount == 0;
    }

    static bool HasPopupName(Node node)
    {
        // Checked first, so a forbidden word wins over a fitting ending: a name with "button" in
        // it fails even if it ends in "sheet".
        if (node.Name.HoldsAny(Never)) return false;
        foreach (var ending in Endings)
            if (node.Name.EndsWith(ending, StringComparison.OrdinalIgnoreCase)) return true;
        // These names are too common to count alone; some ancestor must be named like a pop-up, as
        // with a "card" somewhere below a "dialog".
        if (!PlainNames.Contains(node.Name, StringComparer.OrdinalIgnoreCase)) return false;
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (above.Name.HoldsAny(Holders)) return true;
        return false;
    }
}
