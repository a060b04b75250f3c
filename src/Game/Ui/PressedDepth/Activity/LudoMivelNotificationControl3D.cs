/*
 * Gives the notification centre's controls their looks through SelectableDepthControl, and can
 * turn one into a page number at run time. Where the screen has an Activity owner the control
 * draws nothing, so that the two do not paint over each other.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The tabs, chips and pagers of the notification centre, unless its page lays them out itself.</summary>
[Single, Order(34000)]
public sealed class LudoMivelNotificationControl3D() : SelectableDepthControl(Rules)
{
    static readonly DepthRules Rules = Locked with
    {
        Normal = new(RestFace, Sun.WithAlpha(0.3f), Flame.WithAlpha(0.25f), drop: 2) { Font = Color.Hex("#F2F0E9") },
        Hover = new(HoverFace, Sun.WithAlpha(0.72f), Flame.WithAlpha(0.8f), drop: 5, scale: 1.01f),
        Pressed = new(PressedFace, Sun, Flame, drop: 1, scale: 0.98f) { Font = OnSun },
        Selected = new(Sun, Sun.WithAlpha(0.72f), Flame.WithAlpha(0.72f), drop: 3) { Font = OnSun },
        IgnoresGroups = false,
        Replaces = [nameof(LudoMivelAAAPanelInteractiveFX)],
    };

    /// <summary>Makes it a page number: a warmer card that shows when it is chosen.</summary>
    public void ConfigureRuntimePagerDefaults()
    {
        // Only card and font change here; outline, drop and scale stay as they were. The fonts
        // come from the static rules, so a repeated call gives the same result.
        Normal = Normal with { Card = Color.Hex("#171714"), Font = Rules.Normal.Font };
        Hover = Hover with { Card = Color.Hex("#221F13"), Font = Rules.Hover.Font };
        Pressed = Pressed with { Card = Color.Hex("#1A1710"), Font = OnSun };
        Selected = Selected with { Card = Sun, Font = OnSun };
        UsePersistentSelectedState = LockInspectorVisualAtRuntime = NeutralizeTint = SuppressLegacyFx = true;
        AnimateCardColors = AnimateFontColors = true;
        // Comes last, since the new looks and switches must be in place before the present state
        // is drawn again.
        ApplyImmediate(State);
    }

    protected override void Show(DepthState state, bool isNew)
    {
        if (ScreenOwners.Of(Node, ScreenKind.Activity) is null) base.Show(state, isNew);
    }
}
