namespace LudoMivel.Game.Legacy;

/// <summary>Marks an older support panel as wired. It laid out panels built in code, and all are authored.</summary>
[Single]
public sealed class LudoMivelAAASupportPanelLayout : Component
{
    public bool applyOnEnable = true;
}
