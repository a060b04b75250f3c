using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>The ways through the services, by taps.</summary>
static class MivelPayHand
{
    public const string Confirm = "MivelPayReviewConfirmButton";

    extension(WholeApp app)
    {
        public decimal Withdrawable => app.Get<Ledger>().Balance(Account.Withdrawable(app.Player));

        public List<DigitalOrder> Orders => app.Get<Orders>().Of(app.Player);

        /// <summary>At home, with winnings of 2,000.</summary>
        public void Begin(string country = "GM", string language = "en", string scene = SceneNames.Home,
            string name = "Amie")
        {
            app.SignIn(name, country, language);
            app.Get<Ledger>().Move(new("prize", name, "Winnings"), Account.Bank(app.Player.Currency),
                Account.Withdrawable(app.Player), 2000);
            app.Open(scene);
            Hand.Wait(0.5);
        }
    }

    public static string[] SheetTexts =>
        [.. Find.Any("MivelPayReviewList")!.AllBelow<Label>().Select(label => label.Text)];

    public static void Open(string service)
    {
        Hand.Tap(Find.First<HomeReferenceView>()!.Menu!.Node);
        Hand.Wait(0.5);
        Hand.Tap("HomeDrawerMivelPayButton");
        Hand.WaitFor("MivelPayDashboardAirtimeButton");
        Hand.Wait(0.5);
        Hand.Tap($"MivelPayDashboard{service}Button");
        Hand.Wait(0.5);
    }

    public static void Drop(string dropdown) => Hand.Tap(Find.Any(dropdown)!.Child("WalletPickerHit")!);

    public static void Choose(string dropdown, string option)
    {
        Drop(dropdown);
        Hand.Wait(0.1);
        Hand.Tap(Find.Any("WalletReferencePicker")!.AllBelow<Label>().First(label => label.Text == option)
            .Node.Parent!);
        Hand.Wait(0.1);
    }

    public static void FillAirtime(string phone = "7001234", string amount = "100")
    {
        Hand.Fill("AirtimePhoneInput", phone);
        Hand.Fill("AirtimeAmountInput", amount);
    }

    public static void Buy(string submit)
    {
        Hand.Tap(submit);
        Hand.WaitFor(Confirm);
        Hand.Tap(Confirm);
    }
}
