namespace LudoMivel.Game;

/// <summary>Paints a switch as its stored setting, or the sound, stands.</summary>
public sealed class GameplayReferenceToggleSkin : Component
{
    static readonly Color On = Color.Hex("#FFDA79");
    static readonly Color Off = Color.Hex("#384D6A");

    public Graphic? Track { get; set; }
    public Node? Knob { get; set; }

    /// <summary>The setting's key; on unless it was switched off.</summary>
    public string Preference { get; set; } = "";

    /// <summary>Follows the sound instead.</summary>
    public bool Sound { get; set; }

    protected override void OnEnable() => Paint();

    protected override void OnLateUpdate() => Paint();

    void Paint()
    {
        var isOn = Sound && AudioManager.Instance is { } audio
            ? audio.IsSoundEnabled()
            : App.Settings.GetInt(Preference, 1) == 1;
        if (Track != null) Track.Tint = isOn ? On : Off;
        if (Knob == null) return;
        Knob.Box.AnchorMin = new Vector2(isOn ? 0.57f : 0.08f, 0.1f);
        Knob.Box.AnchorMax = new Vector2(isOn ? 0.92f : 0.43f, 0.9f);
        Knob.Box.OffsetMin = Knob.Box.OffsetMax = Vector2.Zero;
    }
}
