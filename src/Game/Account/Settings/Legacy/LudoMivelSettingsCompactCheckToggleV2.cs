/*
 * Paints a switch as a check box from one of two looks. SetState does the painting, and
 * RefreshFromPreferences calls it on enabling and in each late update with the value stored under
 * the node's name. Where a preferences binder is found above, its value therefore replaces a state
 * set by hand within a frame.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// A switch as a check box. <see cref="MoreSettingsToggleVisual"/> replaced it; shown in "Legacy.Settings.Sheet".
/// </summary>
[Order(32500), Single]
public sealed class LudoMivelSettingsCompactCheckToggleV2 : Component, ISwitchFace
{
    public Look on = new(Color.Hex("#FFD400"), Color.Hex("#FFE77A"), Color.Hex("#050505"), "\uF00C");
    public Look off = new(Color.Hex("#191919"), Color.Hex("#4E3A08"), Color.Hex("#817A73"), "\uF00D");
    [MayBeEmpty] public Sprite? compactBackgroundSprite;

    /// <summary>
    /// Used when no binder gives a value, so such a switch starts as on.
    /// </summary>
    bool visualState = true;

    public void SetState(bool on)
    {
        visualState = on;
        // The older switch's parts are hidden on each repaint, as they would show through the
        // check box.
        foreach (var child in Node.Children)
            if (child.Name is "ON" or "OFF" or "Knob" or "StateLabel") child.Active = false;
        var look = on ? this.on : off;
        if (Get<Picture>() is { } background)
        {
            // Without a compact sprite the present one stays, drawn simple and not sliced.
            background.Sprite = compactBackgroundSprite ?? background.Sprite;
            background.Mode =
                compactBackgroundSprite is { Border.IsNone: false } ? PictureMode.Sliced : PictureMode.Simple;
            (background.KeepAspect, background.Color) = (false, look.Background);
        }
        if (Get<Outline>() is { } outline) (outline.Color, outline.Enabled) = (look.Outline, true);
        if (Node.Child("FA7StateIcon")?.Get<Label>() is { } icon)
            (icon.Text, icon.Color, icon.Node.Active) = (look.Glyph, look.Icon, true);
    }

    public void RefreshFromPreferences() => SetState(
        Node.GetAbove<LudoMivelAAASettingsPanelPreferencesBinder>(inactive: true)?.GetSwitch(Node.Name) ?? visualState);

    protected override void OnEnable() => RefreshFromPreferences();

    protected override void OnLateUpdate() => RefreshFromPreferences();

    public sealed record Look(Color Background, Color Outline, Color Icon, string Glyph);
}
