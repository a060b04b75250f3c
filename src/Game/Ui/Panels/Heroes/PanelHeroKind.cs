namespace LudoMivel.Game;

public enum PanelHeroKind { Default, Mode, Short, Prize, Rules, MivelPay, MatchFlow }
