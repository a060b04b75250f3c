using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>All that decides how a graphic looks, but for where it stands.</summary>
/// <param name="Shadows">Differs when its shadows do; 0 without any.</param>
/// <param name="Axes">How it is scaled and turned.</param>
readonly record struct ItemLook(int Stamp, Rect Box, Ink Ink, int Shadows, Vector4 Axes);
