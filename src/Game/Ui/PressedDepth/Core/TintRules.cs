namespace LudoMivel.Game;

static class TintRules
{
    public static void ApplyTo(this TintRule rule, Control? control)
    {
        if (control == null) return;
        var (colors, white) = (control.Colors, Color.White);
        if (rule.HasFlag(TintRule.WhiteStates))
            colors = colors with { Normal = white, Hover = white, Pressed = white, Selected = white, Multiplier = 1 };
        if (rule.HasFlag(TintRule.WhiteDisabled)) colors = colors with { Disabled = white };
        if (rule.HasFlag(TintRule.NoFade)) colors = colors with { FadeSeconds = 0 };
        control.Colors = colors;
        if (rule.HasFlag(TintRule.Off)) control.ShowsState = false;
    }
}
