using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class GraduateOfferTests
{
    [Theory]
    [InlineData("en", "20% first deposit bonus, up to D200")]
    [InlineData("fr", "Bonus de 20 % au premier dépôt, D200 au maximum")]
    public void The_offer_names_its_limit_and_is_over_once_it_was_paid(string language, string offer)
    {
        using var app = new WholeApp(new OperatorOptions
        {
            HousePlayers = null, Given = [new AcademyRules { Games = 0 }],
        });
        app.SignIn("Amie", language: language);
        app.Open(SceneNames.Home);
        Hand.Tap("AcademyButton");
        Hand.WaitFor(offer);
        Assert.False(Hand.Sees("PracticeGraduationBonusClaimedBadge"));

        app.Get<Deposits>().Pay(app.Get<Deposits>().Begin(app.Player, "card", 5000));
        PlayerMoney.Moved();
        Hand.WaitFor("PracticeGraduationBonusClaimedBadge");
        Assert.Equal(6200, app.Get<Wallets>().Cash(app.Player));
    }
}
