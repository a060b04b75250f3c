namespace LudoMivel.Game;

public enum ShortHeroVariant { RewardGold, ReferGreen, SupportBlue }
