using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Awa, who lives by taps alone and reckons what she should own. The operator is only looked at, never touched; its
/// matches are short, and the dice are the same in every run and low for the house: she can pay for few defeats.
/// </summary>
public abstract class Life : IDisposable
{
    private protected readonly WholeApp app;
    private protected readonly Random dice = new(7);

    /// <summary>From the prices and prizes of each station.</summary>
    private protected decimal cash, coins;

    protected Life() => app = new(Road.Short(30, house: true) with
    {
        Die = match => dice.Next(1, match.CurrentTurnSeat == GameplaySessionData.LocalSeatNo ? 7 : 4),
    });

    static string InFront => HitTest.At(App.Screen.Size / 2)?.Node.FullPath ?? "";

    public void Dispose()
    {
        app.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>From the first start to home, with a phone number as she writes it.</summary>
    private protected void Begin(string country, string language, string phone)
    {
        app.Open();
        app.WaitForScene(SceneNames.Country, 30);
        Hand.Wait(0.5);
        Newcomer.ChooseCountry(app, country);
        Newcomer.ChooseLanguage(app, language);
        AccountChooser.Create("Awa");
        app.WaitForScene(SceneNames.ProfileSetup);
        Hand.Wait(0.2);
        Hand.Fill("SetupDisplayNameInput", "Awa Jallow");
        Hand.Fill("SetupPhoneNumberInput", phone);
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Home);
        BackAtHome(Welcome.Money(app.Player.Currency), Welcome.Coins);
    }

    /// <returns>Whether she has won.</returns>
    private protected bool PlayTheHouse()
    {
        BoardHand.PlayToResult(app);
        var matches = app.Get<Matches>();
        var seat = matches.Seats(matches.Newest(1)[0]).Single(seat => seat.PlayerId == app.Player.Id);
        Assert.Equal(Road.ResultDue(seat), $"{Find.First<LudoMivelAAAResultPanelController>()!.ReferenceModel!.State}");
        BoardHand.GoHome(app);
        return seat.IsWinner;
    }

    /// <summary>Back leads home from everywhere; there the screen and the ledger say what she has reckoned.</summary>
    private protected void BackAtHome(decimal cashChange = 0, decimal coinsChange = 0)
    {
        Hand.Wait(0.5);
        for (var backs = 0; !InFront.Contains("ReferenceScroll"); backs++)
        {
            Assert.True(backs < 5, $"Back does not leave {InFront}");
            Speech.Check();
            Hand.Back();
            Hand.Wait(0.5);
        }
        (cash, coins) = (cash + cashChange, coins + coinsChange);
        Assert.Equal((cash, coins), (app.Get<Wallets>().Cash(app.Player), app.Get<Wallets>().Coins(app.Player)));
        Hand.WaitUntil(() => Amount(ClassicHand.Text("WalletTotal")) == cash, 5, $"{cash} on home");
    }

    private protected void AssertAllIsWell()
    {
        app.Backend.AssertBooksBalance();
        Assert.Empty(app.Errors);
    }

    private protected static void Tap(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Hand.Tap(button);
            Hand.Wait(0.6);
            Speech.Check();
        }
    }

    private protected static string Typed(string field) => Depositor.Named(field).Get<InputField>()!.Text;

    private protected static decimal Amount(string shown) =>
        WalletAmountInput.Read(shown.Trim([.. "+-D₦$ MVC"]))!.Value * (shown[0] == '-' ? -1 : 1);
}
