namespace LudoMivel.Game;

/// <summary>Which hero a panel has.</summary>
public enum PanelHeroKind { Default, Mode, Short, Prize, Rules, MivelPay, MatchFlow }
