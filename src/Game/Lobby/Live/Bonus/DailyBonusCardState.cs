namespace LudoMivel.Game;

/// <summary>What a tap on the daily bonus card does.</summary>
public enum DailyBonusCardState { Share, Claim }
