namespace LudoMivel.Game;

/// <summary>The feel of a button of the Classic panel.</summary>
[Single, Needs(typeof(Button))]
public sealed class LudoMivelAAAClassicButtonMotionFX()
    : PanelButtonMotion(["ClassicSwitchActiveFill", "ClassicDuelCtaModeVisual", "ClassicArenaCtaModeVisual"]);
