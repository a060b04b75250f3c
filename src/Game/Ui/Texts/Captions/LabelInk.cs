using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>
/// Keeps the peace between what holds a label's colour every frame and the typography that corrects it. Without it the
/// two would take turns, and a still screen would be drawn again and again.
/// </summary>
public static class LabelInk
{
    static readonly ConditionalWeakTable<Label, StrongBox<(Color Asked, Color Shown)>> Corrections = [];

    /// <summary>Colours a label, unless it shows what the typography has made of this very colour.</summary>
    /// <param name="isNew">What lies under the label has changed, so an old correction no longer counts.</param>
    public static void Ask(Label? label, Color color, bool isNew = false)
    {
        if (label == null || label.Color == color) return;
        if (isNew || !Corrections.TryGetValue(label, out var last) || last.Value != (color, label.Color))
            label.Color = color;
    }

    public static void Ask(List<Label> labels, Color color, bool isNew = false)
    {
        foreach (var label in labels) Ask(label, color, isNew);
    }

    internal static void Correct(Label label, Color color)
    {
        if (label.Color == color) return;
        Corrections.GetOrCreateValue(label).Value = (label.Color, color);
        label.Color = color;
    }
}
