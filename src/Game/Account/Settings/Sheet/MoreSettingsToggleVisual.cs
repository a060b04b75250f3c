namespace LudoMivel.Game;

/// <summary>The look of a switch: a knob that stands to the right on gold while it is on.</summary>
public sealed class MoreSettingsToggleVisual : Component, ISwitchFace
{
    static readonly (Color Top, Color Bottom, Color Rim)
        On = (Color.Hex("#FFE18D"), Color.Hex("#C7982D"), Color.Hex("#FFE8A4")),
        Off = (Color.Hex("#1B3757"), Color.Hex("#09192D"), Color.Hex("#507CAF")),
        Knob = (Color.White, Color.Hex("#C8D9EC"), Color.Hex("#E3EFFF"));

    public HomeReferenceSurface track = null!, knob = null!;
    public Box thumb = null!;

    public void SetState(bool on)
    {
        (track.Top, track.Bottom, track.Rim) = on ? On : Off;
        (knob.Top, knob.Bottom, knob.Rim) = Knob;
        thumb.Node.Spanning(on ? 0.57f : 0.06f, 0.13f, on ? 0.94f : 0.43f, 0.87f);
    }

    /// <summary>On another page than the settings its own screen tells it.</summary>
    protected override void OnEnable()
    {
        if (Node.GetAbove<LudoMivelAAASettingsPanelPreferencesBinder>(inactive: true) is { } kept)
            SetState(kept.GetSwitch(Node.Name));
    }
}
