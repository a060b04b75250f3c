namespace LudoMivel.Game.Legacy;

/// <summary>What a notice is about, as <see cref="LudoMivelNotificationNoticeIconV1"/> reads it.</summary>
public enum NoticeIconKind
{
    Generic, Match, Win, Loss, Reward, Wallet, Deposit, Withdrawal, Refund, Support, Security, Announcement, AppUpdate,
    EventNotice, Tournament, GlobalCombat, Practice, Referral, Offer, Kyc, AirtimeData, GiftCard, Success, Warning,
}
