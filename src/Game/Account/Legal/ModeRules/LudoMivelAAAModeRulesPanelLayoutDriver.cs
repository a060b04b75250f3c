using static LudoMivel.Game.LudoMivelAAAModeRulesPanelLayoutUtility;

namespace LudoMivel.Game;

/// <summary>
/// Fits a <see cref="ModeRulesPanel"/> a frame after it is shown, and when its size changes; the reader keeps the place.
/// </summary>
[Single]
public sealed class LudoMivelAAAModeRulesPanelLayoutDriver : Component
{
    Routine? pending;

    protected override void OnEnable()
    {
        Stop(pending);
        if (HasRulesLayout(Node)) pending = Run(ApplyNextFrame());
        else Enabled = false;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled) ApplyRulesLayout(Node, scrollToTop: false);
    }

    IEnumerator ApplyNextFrame()
    {
        yield return null;
        ApplyRulesLayout(Node, scrollToTop: true);
    }
}
