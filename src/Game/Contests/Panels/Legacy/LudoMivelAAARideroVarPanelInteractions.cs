namespace LudoMivel.Game.Legacy;

/// <summary>A hook that an older Local Cup panel may still carry; its controller has the buttons.</summary>
[Single]
public sealed class LudoMivelAAARideroVarPanelInteractions : Component
{
    protected override void OnEnable() => Enabled = false;
}
