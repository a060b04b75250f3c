/*
 * Translates TintRule flags into settings on a control, so that its own tint does not colour the
 * look. EveryFrame changes nothing here; it only tells the caller to apply the rule again.
 */
namespace LudoMivel.Game;

/// <summary>Applies a tint rule to a control.</summary>
static class TintRules
{
    /// <summary>
    /// True if any bit is shared, so asking for None gives false.
    /// </summary>
    public static bool Has(this TintRule rule, TintRule part) => (rule & part) != 0;

    public static void ApplyTo(this TintRule rule, Control? control)
    {
        if (control == null) return;
        var (colors, white) = (control.Colors, Color.White);
        if (rule.Has(TintRule.WhiteStates))
            colors = colors with { Normal = white, Hover = white, Pressed = white, Selected = white, Multiplier = 1 };
        if (rule.Has(TintRule.WhiteDisabled)) colors = colors with { Disabled = white };
        if (rule.Has(TintRule.NoFade)) colors = colors with { FadeSeconds = 0 };
        control.Colors = colors;
        if (rule.Has(TintRule.Off)) control.ShowsState = false;
    }
}
