namespace LudoMivel.Game;

/// <summary>Where a rectangle stood, to be put back after a layout pass has moved it.</summary>
readonly record struct RectSnapshot(
    bool Valid, Vector2 AnchorMin, Vector2 AnchorMax, Vector2 AnchoredPosition, Vector2 SizeDelta, Vector2 Pivot)
{
    public static RectSnapshot Capture(Box? box) =>
        box == null ? default : new(true, box.AnchorMin, box.AnchorMax, box.Position, box.SizeDelta, box.Pivot);

    public void Restore(Box? box)
    {
        if (Valid && box != null)
            (box.AnchorMin, box.AnchorMax, box.Position, box.SizeDelta, box.Pivot) =
                (AnchorMin, AnchorMax, AnchoredPosition, SizeDelta, Pivot);
    }
}
