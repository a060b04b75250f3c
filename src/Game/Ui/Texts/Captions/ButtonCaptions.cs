/*
 * Gathers a button's labels and possible fills, and gathers them again only when the node's
 * revision has changed. Apply refreshes first and then lets each ButtonCaption style itself, which
 * calls back into FillUnder for the colour beneath it. FillUnder does not refresh, so it relies on
 * the lists as last gathered.
 */
namespace LudoMivel.Game;

/// <summary>The labels of one button, and the graphics that they may stand on.</summary>
sealed class ButtonCaptions(Button button)
{
    const float LeastCover = 0.45f, LeastAlpha = 0.5f;

    static readonly string[] NoFills =
        ["icon", "glyph", "logo", "badge", "glow", "rim", "outline", "shadow", "check", "avatar", "artwork"];

    readonly List<Graphic> fills = [];
    List<ButtonCaption> captions = [];
    int revision = -1;

    /// <summary>
    /// Also tells LudoMivelButtonTypography which bindings to drop once their button is gone.
    /// </summary>
    public Button Button => button;

    public void Refresh()
    {
        if (revision == button.Node.Revision) return;
        var before = captions;
        captions = [];
        fills.Clear();
        foreach (var graphic in button.Node.AllBelow<Graphic>(inactive: true))
        {
            var node = graphic.Node;
            // What lies in a nested button belongs to that button.
            if (node.GetAbove<Button>(inactive: true) != button) continue;
            if (graphic is PlainLabel older) LegacyCtaLabelStyle.AttachIfAction(button, older);
            else if (graphic is not Label label)
            {
                if (!node.Name.HoldsAny(NoFills)) fills.Add(graphic);
            }
            else if (node.GetAbove<InputField>(inactive: true) is null)
                captions.Add(before.Find(caption => caption.Text == label) ?? new ButtonCaption(button, label));
        }
        // Runs after the walk, as it may add components to the very nodes being walked.
        foreach (var caption in captions) caption.Classify();
        // Read last, so that components added above do not count as a new change.
        revision = button.Node.Revision;
    }

    public void Apply(bool hiddenToo)
    {
        Refresh();
        foreach (var caption in captions)
            if (hiddenToo || caption.Text.Node.IsActive) caption.Apply(this);
    }

    /// <summary>The colour of the topmost fill under the middle of a label.</summary>
    public Color? FillUnder(Label text)
    {
        var middle = text.Box.ToScreen(text.Box.Rect.Center);
        // A button of 200 by 100 needs a fill of at least 9000 square units; smaller graphics are
        // decoration.
        var leastArea = LeastCover * button.Box.Width * button.Box.Height;
        // From the last gathered to the first, so a later graphic wins over one it covers.
        for (var i = fills.Count - 1; i >= 0; i--)
        {
            var fill = fills[i];
            if (fill == null || !fill.Enabled || !IsLocallyActive(fill.Node)) continue;
            if (fill.Box.Width * fill.Box.Height < leastArea || !fill.Box.Holds(middle)) continue;
            if (LudoMivelButtonTypography.FillColor(fill) is { A: >= LeastAlpha } color) return color;
        }
        return null;
    }

    /// <summary>
    /// Looks no higher than the button, so the fills of a button that is itself hidden can still be
    /// found.
    /// </summary>
    bool IsLocallyActive(Node? node) =>
        node is null || node == button.Node || node.Active && IsLocallyActive(node.Parent);
}
