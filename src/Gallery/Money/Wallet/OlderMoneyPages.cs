namespace LudoMivel.Gallery;

/// <summary>The wallet's money pages when their review was a sheet, and the button told what would be paid.</summary>
static class OlderMoneyPages
{
    public static void Build(Scene scene)
    {
        WalletScene.Entry.Build(scene);
        new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        var panel = Find.In(scene, "WalletPanel")!.Carrying<LudoMivelAccountChangeWebViewBridge>();
        foreach (var view in panel.AllBelow<MoneyView>(inactive: true)) view.Prototype.nativeFlow = false;

        var deposit = panel.GetBelow<DepositReferenceView>(inactive: true)!;
        var review = deposit.Prototype.review!;
        foreach (var part in (Box?[])[review.hero, review.footer]) part?.Node.Active = false;
        // Without a caption and chips of its profile, the view writes and paints its own.
        deposit.Prototype.actionCaption = null;
        deposit.Prototype.chips.Clear();
        foreach (var id in (string[])["100", "250", "500", "1000"])
        {
            var chip = panel.Maybe<Button>("WalletDepositAmountChip_" + id)!;
            var face = chip.Node.Filled("Face").Add<HomeReferenceSurface>();
            face.Node.MoveFirst();
            deposit.chips.All.Add((chip, chip.Caption(), face));
        }
        new Node("Opener").Add<Opener>(opener => opener.Show = _ => opener.Run(OpenDeposit(panel)));
    }

    /// <summary>Once the wallet has shown itself.</summary>
    static IEnumerator OpenDeposit(Node panel)
    {
        for (var frame = 0; frame < 3; frame++) yield return null;
        var wallet = panel.Get<LudoMivelAAAWalletPanelController>()!;
        // The scene leads back to a home that it lies over.
        App.Back.Remove(Find.First<WalletSceneController>()!);
        App.Back.Add(wallet, BackRanks.UtilityScene, wallet.TryHandleBack);
        panel.Maybe<Button>("WalletDepositBackButton").Wire(() => App.Back.Press());
        wallet.ShowTab(LudoMivelAAAWalletPanelController.TabDeposit);
    }
}
