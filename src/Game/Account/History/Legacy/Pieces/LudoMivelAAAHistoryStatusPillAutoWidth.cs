/*
 * Remembers the shown text and the width worked out for it. A late update measures again when the
 * text differs, and otherwise just puts the width back if the box is more than half a unit off.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a status pill as wide as its word. The prototype layout replaced it; shown in "Legacy.History.Pieces".
/// </summary>
[Single]
public sealed class LudoMivelAAAHistoryStatusPillAutoWidth : Component
{
    public float horizontalPadding = 32, minimumWidth = 72, maximumWidth = 190;

    string? lastText;
    float lastWidth;

    Label? Word => Node.Maybe<Label>("Status") ?? Node.GetBelow<Label>(inactive: true);

    public void Refresh()
    {
        if (Word is not { } label) return;
        // With the default fields, a preferred width of 50.2 gives 83, 20 gives 52 and is raised
        // to 72, and 180 gives 212 and is cut to 190.
        var width = MathF.Ceiling(horizontalPadding + Math.Max(0, label.PreferredWidth));
        (lastText, lastWidth) = (label.Shown, width < minimumWidth ? minimumWidth : Math.Min(width, maximumWidth));
        ApplyWidth();
    }

    protected override void OnLateUpdate()
    {
        if (Word?.Shown != lastText) Refresh();
        else if (lastWidth > 0 && Math.Abs(Box.Width - lastWidth) > 0.5f) ApplyWidth();
    }

    void ApplyWidth()
    {
        Box.SizeDelta = Box.SizeDelta with { X = lastWidth };
        if (Get<LayoutHint>() is not null) Node.Wide(lastWidth, lastWidth, 0);
    }
}
