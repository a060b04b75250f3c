namespace LudoMivel.Game;

/// <summary>Which look a short hero has.</summary>
public enum ShortHeroVariant { RewardGold, ReferGreen, SupportBlue }
