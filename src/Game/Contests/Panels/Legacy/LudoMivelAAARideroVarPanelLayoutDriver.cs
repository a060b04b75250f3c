namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the Local Cup's older panel laid out.</summary>
[Single]
public sealed class LudoMivelAAARideroVarPanelLayoutDriver() : CupPanelLayoutDriver(CupKind.LocalCup);
