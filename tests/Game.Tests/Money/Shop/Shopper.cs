using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>A signed-in player with 1,000 in cash and the shop open, against the real operator.</summary>
sealed class Shopper : IDisposable
{
    public const string Confirm = "MivelShopPurchaseConfirmButton", Done = "MivelShopSuccessDoneButton";
    public const string Buy = "wallet/mivelshop/buy-coin-pack.php", Packs = "wallet/mivelshop/get-coin-packs.php";

    readonly decimal firstCoins;

    public Shopper(string country = "GM", string language = "en")
    {
        App.SignIn("Amie", country, language);
        firstCoins = Coins;
        Start();
        Enter();
    }

    public WholeApp App { get; } = new();

    public decimal Cash => App.Get<Wallets>().Cash(App.Player);

    public decimal Coins => App.Get<Wallets>().Coins(App.Player);

    /// <summary>The cash that is left, and the coins that came.</summary>
    public (decimal, decimal) Holds => (Cash, Coins - firstCoins);

    public static bool IsInShop => LudoMivelSceneNavigator.Active?.MivelShop.Phase == RoutePhase.Visible;

    public static LudoMivelAAAMivelShopPanelBackendBinder Binder =>
        Find.First<LudoMivelAAAMivelShopPanelBackendBinder>()!;

    public static string Text(string name) => Find.Any("MivelShop" + name)!.GetBelow<Label>(inactive: true)!.Text;

    public static void Enter()
    {
        if (!Depositor.IsInWallet) Depositor.OpenWallet();
        Hand.Tap("WalletListMivelShopButton");
        Hand.WaitUntil(() => IsInShop);
        Hand.Wait(0.5);
    }

    public static void Review(string pack)
    {
        Hand.Tap(pack);
        Hand.WaitFor(Confirm);
    }

    /// <summary>Kills the app if it runs.</summary>
    public void Start()
    {
        App.Open(SceneNames.Home);
        Hand.Wait(0.3);
    }

    public void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++) App.Skip(TimeSpan.FromSeconds(1));
    }

    public void Dispose() => App.Dispose();
}
