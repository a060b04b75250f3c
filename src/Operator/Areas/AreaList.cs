namespace LudoMivel.Operator;

/// <summary>Every <see cref="IArea"/>, one a line. They take their turns, and are shown, in this order.</summary>
public static class AreaList
{
    public static readonly Type[] All =
    [
        typeof(Players),
        typeof(NamedPlayers),
        typeof(Profiles),
        typeof(Geolocation),
        typeof(Sessions),
        typeof(LaunchRules),
        typeof(SignInSite),
        typeof(DeviceRequests),
        typeof(Devices),
        typeof(PublicContact),
        typeof(HandOffs),
        typeof(PageFiles),
        typeof(LegalPages),
        typeof(Wallets),
        typeof(PaymentMethods),
        typeof(Deposits),
        typeof(DepositIntents),
        typeof(StablecoinDeposits),
        typeof(CheckoutPage),
        typeof(Statements),
        typeof(ResponsiblePlay),
        typeof(MatchQueue),
        typeof(EliteQueue),
        typeof(MatchArea),
        typeof(House),
        typeof(RunArea),
        typeof(LiveFigures),
        typeof(Spotlights),
        typeof(DailyBonus),
        typeof(DepositOffers),
        typeof(Referrals),
        typeof(RewardsSummary),
        typeof(Affiliates),
        typeof(Tickets),
        typeof(MivelBot),
        typeof(Uploads),
        typeof(Script),
        typeof(FirstAnswers),
        typeof(OperatorPage),
    ];
}
