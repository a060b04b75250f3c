namespace LudoMivel.Game;

/// <summary>The panels of home, and the routes that once were such panels.</summary>
public enum HomePanelId
{
    None, Legal, Notifications, ReferEarn, Support, Settings, Profile, EditProfile, Wallet, Deposit, Withdraw,
    MivelPay, History, Offers, Rewards, MivelShop, PlayFree, Duel, Arena, Classic, Elite, LocalCup, GlobalCombat,
    DuelRules, ArenaRules, CupRules, CombatRules, CupLeaderboard, CombatLeaderboard, CupPrizeTiers, CombatPrizeTiers,
    MatchFlow, ResponsiblePlay,
}
