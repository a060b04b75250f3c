using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One graphic in its place on the target, with all that decides how it looks there.</summary>
/// <param name="Mask">The innermost mask around it, by its place in the list of masks, or −1.</param>
/// <param name="Bounds">What it can touch of the target.</param>
/// <param name="Stamp">Differs when anything about it differs.</param>
readonly record struct DrawItem(
    Graphic Graphic, SKMatrix Matrix, Ink Ink, int Mask, int FirstShadow, int Shadows, SKRectI Bounds, int Stamp);
