using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Each of the monkey's checks finds the fault that it is there for.</summary>
public sealed class PlantedFaultTests
{
    static readonly Dictionary<string, Action<Walk>> Faults = new()
    {
        ["An error was logged"] = walk =>
        {
            Menu.Clicked.Add(() => throw new InvalidOperationException());
            walk.Tap(Target.On(Menu.Node)!);
        },
        ["An unseen layer"] = walk =>
        {
            Cover(Color.Clear);
            UnseenLayers.Check(walk);
        },
        ["No way out"] = walk =>
        {
            Cover(Color.Black);
            UnseenLayers.Check(walk);
            WayOut.Take(walk);
        },
        ["More objects"] = walk =>
        {
            Menu.Clicked.Add(() => Menu.Node.Item("Leak"));
            Growth.Check(walk, [Target.PathOf(Menu.Node)]);
        },
        ["The ledger is off"] = walk =>
        {
            walk.Whole.Get<Database>()
                .Run($"UPDATE posting SET balance=balance + 1 WHERE rowid=(SELECT max(rowid) FROM posting)");
            Books.CheckLedger(walk);
        },
        ["The operator failed"] = walk =>
        {
            walk.Whole.Get<Database>().Run($"ALTER TABLE posting RENAME COLUMN balance TO lost");
            PlayerMoney.Moved();
            walk.Wait(3);
        },
        ["Money lies"] = walk =>
        {
            walk.Whole.Get<Wallets>().PayEntry(walk.Whole.Player, entryId: 77, fee: 10);
            Books.CheckAtRest(walk);
        },
        ["Home shows"] = walk =>
        {
            walk.Whole.Http.Answers["wallet/get-wallet.php"] =
                (200, Find.First<LudoMivelAAAHomeLiveDataBackendBinder>()!.ReferenceWalletJson);
            walk.Whole.Get<Wallets>().Give(new("deposit", "unseen", "Deposit"), walk.Whole.Player, 5);
            Books.CheckShown(walk);
        },
    };

    public static TheoryData<string> Findings => [.. Faults.Keys];

    static Button Menu => Find.First<HomeReferenceView>()!.Menu!;

    [Theory, MemberData(nameof(Findings))]
    public void A_planted_fault_is_found(string finding)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open();
        using var walk = new Walk(app, seed: 1);
        Assert.True(walk.PassUntil(() => WayOut.IsHome, 20));
        Books.CheckShown(walk);

        Assert.StartsWith(finding, Assert.Throws<Finding>(() => Faults[finding](walk)).Message);
    }

    static void Cover(Color color)
    {
        var cover = new Node("Cover");
        cover.Add<Canvas>().Order = 20000;
        cover.Add<HitTester>();
        cover.Filled("Sheet").Tint(color, takesHits: true);
    }
}
