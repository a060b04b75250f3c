using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>A signed-in player with the wallet open, against the real operator.</summary>
sealed class Depositor : IDisposable
{
    /// <summary>Their places in the Gambia's list of methods.</summary>
    public const int Bank = 1, Card = 2, Stablecoin = 3;

    public Depositor(string country = "GM", string language = "en", OperatorOptions? options = null)
    {
        App = new(options);
        App.SignIn("Amie", country, language);
        Start();
    }

    public WholeApp App { get; }

    public decimal Cash => App.Get<Wallets>().Cash(App.Player);

    public List<Deposit> Deposits => App.Get<Deposits>().Newest(1000);

    public static bool IsInWallet => LudoMivelSceneNavigator.Active?.Wallet.Phase == RoutePhase.Visible;

    public static string Pay => French.Or("Pay", "Payer");

    public static Node Named(string name) => Find.In(Engine.App.Scenes.Find(SceneNames.Wallet)!, name)!;

    public static string Text(string name) => Named(name).Get<Label>()!.Text;

    /// <summary>Home may first announce who has won an event meanwhile.</summary>
    public static void OpenWallet()
    {
        while (Hand.Sees("WinnerCard")) Hand.Back();
        Hand.Tap("WalletTotal");
        Hand.WaitUntil(() => IsInWallet);
        Hand.Wait(0.3);
    }

    /// <summary>From the overview or the deposit page up to the review.</summary>
    public static void Review(string amount, int method = 0)
    {
        if (Hand.Sees("WalletListDepositButton")) Hand.Tap("WalletListDepositButton");
        Hand.Wait(0.1);
        Hand.Fill("WalletDepositAmountInput", amount);
        if (Named("WalletDepositMethodDropdown").Get<DropDown>()!.Value != method)
        {
            Hand.Tap("WalletPickerHit");
            Hand.Tap($"Option_{method}");
        }
        Hand.Tap("WalletDepositReviewButton");
        Hand.Wait(0.1);
    }

    public static void Checkout(string amount, int method = 0)
    {
        Review(amount, method);
        Hand.Tap("WalletV3ReviewConfirmButton");
        Hand.WaitFor(Pay);
    }

    /// <summary>Presses a button of the checkout page, and comes back.</summary>
    public static void Answer(string button)
    {
        Hand.Tap(button);
        var back = French.Or("Back to LudoMivel", "Retour à LudoMivel");
        Hand.WaitFor(back);
        Hand.Tap(back);
        Hand.WaitUntil(() => PageView.Current == null);
    }

    /// <summary>Kills the app if it runs.</summary>
    public void Start()
    {
        App.Open(SceneNames.Home);
        Hand.Wait(0.5);
        OpenWallet();
    }

    public void WaitForLedgerOnScreen(double seconds = 10) => Hand.WaitUntil(
        () => Text("BalanceValue") == LudoMivelCurrencyFormatter.FormatCash(Cash), seconds, "the ledger's balance");

    public void Dispose() => App.Dispose();
}
