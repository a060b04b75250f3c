namespace LudoMivel.Game;

/// <summary>Stacks the sections of a sheet that is not the match-flow scene's.</summary>
public static class LudoMivelAAAMatchFlowPanelLayoutUtility
{
    /// <summary>Repairs the whole layout of such a sheet. Not built yet.</summary>
    public static void ApplyMatchFlowLayout(Node? panel) { }

    public static void ConfigureStackSection(Box? rect, float height, bool flexibleWidth)
    {
        if (rect is null) return;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
        (rect.SizeDelta, rect.Position) = (new(0, height), Vector2.Zero);
        rect.Node.GetOrAdd<LayoutHint>().FlexibleWidth = flexibleWidth ? 1 : -1;
        rect.Node.FixHeight(height);
    }
}
