namespace LudoMivel.Game.Legacy;

/// <summary>What a help button stands beside.</summary>
public enum SupportContextType { General, Match, Deposit, Withdrawal, Wallet, GlobalCombat, DailyReward, Referral }
