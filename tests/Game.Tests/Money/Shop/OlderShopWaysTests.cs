/*
 * Takes a piece away from an older shop, or puts an outdated one in, and then checks that the shop
 * still opens, sells or leads back. Most tests open a form with Show, change its node tree by hand
 * and only then tap or call the repair. The first builds its own scene, because there the
 * controller must be gone before the shop starts.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>The ways that the older shops take when something that they expect is missing or older still.</summary>
public sealed class OlderShopWaysTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_shop_started_alone_sells_without_its_scene_controller_and_holds_Back_until_it_is_answered()
    {
        app.SignIn("Amie");
        App.Scenes.Register([new SceneEntry("Alone", scene =>
        {
            MivelShopScene.Entry.Build(scene);
            // Removed while the scene is being built, so the shop never runs with it. The log line
            // checked below tells that the fallback took over.
            Find.In(scene, "MivelShopSceneController")!.Get<MivelShopSceneController>()!.DestroyNow();
        })]);
        app.Open("Alone");
        Hand.Wait(1);
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("fallback was applied"));
        Shopper.Review("Starter Pack");
        app.Http.FaultOf = path => path.EndsWith(Shopper.Buy) ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap(Shopper.Confirm);
        // With the order unanswered, neither the first Back nor the second may leave the scene, or
        // its outcome would go unseen.
        Hand.Back();
        Hand.Back();
        Hand.Wait(0.5);
        Assert.Equal("Alone", app.Scene);

        app.Http.FaultOf = _ => HttpFault.None;
        app.Skip(TimeSpan.FromSeconds(50));
        Hand.WaitFor(Shopper.Done);
        // One pack at 25 was paid, although its first reply was lost.
        Assert.Equal(975, app.Get<Wallets>().Cash(app.Player));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Without_a_home_to_go_to_Back_quits()
    {
        Show("Standalone");
        // No scene has this name, so Back finds nowhere to lead and asks the app to quit.
        Find.First<LudoMivelMivelShopSceneRuntimeEnvironment>()!.homeSceneName = "Nowhere";
        Hand.Back();
        Assert.True(App.Frame.WantsToQuit);
    }

    [Fact]
    public void The_coin_card_asks_the_panel_manager_for_a_shop_that_is_not_in_the_scene()
    {
        Show("InHome");
        Hand.Back();
        // With the panel gone from the scene, the coin card has to turn to the manager, which
        // knows a shop by the id "mivelShop".
        Find.Any("MivelShopHighVisPanel")!.DestroyNow();
        var manager = Find.Any("PanelLayer")!.Add<PanelManager>();
        manager.RegisterPanel("mivelShop", new Node("ManagedShop").Hidden().Add<PanelBase>());
        Hand.Tap("CoinWalletCard");
        Hand.WaitUntil(() => manager.Current?.PanelId == "mivelShop");
    }

    [Fact]
    public void In_a_home_the_connector_takes_the_oldest_binder_away_and_opens_the_shop_through_home()
    {
        Show("Tabs");
        Hand.Back();
        Hand.Wait(0.5);
        // Puts the oldest binder on a panel that is already served, the state that the connector
        // has to clear up.
        var panel = Find.Any("MivelShopPanel")!.Carrying<LudoMivelMivelShopPanelBinder>();
        // Created with nothing but the name by which the connector finds it; the button pressed
        // later is one that the connector provides.
        var entry = new Node("MivelShopSupportButton");
        LudoMivelMivelShopRuntimeConnector.EnsureConnector();
        // The connector does its work over time, so the binder is looked for only after a pause.
        Hand.Wait(1.5);
        Assert.Null(panel.Get<LudoMivelMivelShopPanelBinder>());
        entry.Get<Button>()!.OnSubmit();
        Hand.WaitFor("MivelShopPackBuy_102");
    }

    [Theory]
    [InlineData("Tabs", "MivelShopPacksPanel", "MivelShopPanelScroll", "MivelShopPackGridScroll")]
    [InlineData("OnePage", "MivelShopCoinPacksCard", "MivelShopShopGridScroll", "MivelShopShopGrid")]
    public void A_list_is_taken_out_of_a_still_older_scroll(string form, string page, string older, string list)
    {
        Show(form);
        var (panel, held) = (Find.Any("MivelShopPanel")!, Find.Any(page)!.FindBelow(list)!);
        // Remembered before the move, as this is where the repair has to put the list back.
        var parent = held.Parent!;
        var viewport = parent.Item(older).Item("Viewport");
        // Rebuilds the older nesting: for Tabs the list ends up under older/Viewport/Content, for
        // OnePage directly under older/Viewport.
        held.SetParent(form == "Tabs" ? viewport.Item("Content") : viewport);
        // Each form has its own repair, and both must remove the old scroll without destroying the
        // list inside it.
        if (form == "Tabs") LudoMivelAAAMivelShopPanelLayout.RepairScrollStructure(panel);
        else LudoMivelAAAMivelShopPanelLayoutUtility.RebuildAfterContentBind(panel);
        Hand.Wait(0.1);
        Assert.Null(Find.Any(older));
        Assert.Same(parent, held.Parent);
        // Being in the tree is not enough; the pack must also be visible with nothing lying over
        // it.
        Assert.True(Hand.SeesUncovered("MivelShopPack_102"));
    }

    void Show(string form)
    {
        app.SignIn("Amie");
        app.OpenGallery("Legacy.Shop." + form);
        Hand.Wait(1);
    }
}
