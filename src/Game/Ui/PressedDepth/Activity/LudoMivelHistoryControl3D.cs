/*
 * Supplies the looks and settings for the history's buttons; SelectableDepthControl does the work
 * with them.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The tabs, pagers and filter chips of the history.</summary>
[Single, Order(34700), Needs(typeof(Button))]
public sealed class LudoMivelHistoryControl3D() : SelectableDepthControl(Rules)
{
    /// <summary>
    /// Hover lifts the button, with a drop of 5 against 4 at rest, and a press sinks it to 1 while
    /// shrinking it to 0.98.
    /// </summary>
    static readonly DepthRules Rules = Locked with
    {
        Normal = new(RestFace, Bronze, Amber, drop: 4),
        Hover = new(HoverFace, Bronze, Amber, drop: 5, scale: 1.01f),
        Pressed = new(PressedFace, Bronze, Amber, drop: 1, scale: 0.98f),
        Selected = new(Sun, Bronze, Amber, drop: 4) { Font = OnSun },
        Lock = DepthLock.UntilDrawn,
        Tint = Locked.Tint | TintRule.NoFade,
        Replaces = ["LudoMivelAAAHistoryButtonFx", nameof(LudoMivelAAAPanelInteractiveFX), nameof(LudoMivelButton3D)],
    };
}
