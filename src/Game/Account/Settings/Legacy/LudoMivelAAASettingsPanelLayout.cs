namespace LudoMivel.Game.Legacy;

/// <summary>Marks an older settings panel as wired. It laid out panels built in code, and all are authored.</summary>
[Single]
public sealed class LudoMivelAAASettingsPanelLayout : Component
{
    public bool applyOnEnable = true;
}
