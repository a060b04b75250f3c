/*
 * Runs the older lobby's layout and motion passes on small node trees built by hand, and checks
 * what they change and what they leave alone. The constructor shows a one-canvas scene and keeps
 * its root, and each test hangs its own nodes there. Static layout passes are called directly,
 * while components need app.Step to move frames on before their effect can be read. xUnit builds a
 * new instance for each test case, so the trees are not shared between them.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The passes, on lobbies that are not authored as today's is.</summary>
public sealed class LobbyRepairTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node root;

    /// <summary>
    /// The app field is initialised before this body runs, so the scene is shown with the app
    /// already in place.
    /// </summary>
    public LobbyRepairTests() => root = App.Scenes.Show("Test", _ => Stage.Canvas("Canvas")).Roots[0];

    public void Dispose() => app.Dispose();

    [Fact]
    public void ALooseListBecomesADrawerInTheUsualOrder()
    {
        var list = root.Item("Old").Item("HomeDrawerList").Column();
        // Five buttons go in out of order and four titles come out: three in the usual order, then
        // one left empty.
        foreach (var name in new[] { "Extra", "Legal", "Wallet", "Refer", "Rewards" })
            list.Item($"HomeDrawer{name}Button").Item("HubTitle").Add<Label>();

        Assert.True(LudoMivelAAAHomeDrawerLayout.EnsureReady(root));
        Assert.Equal(["Rewards", "Refer & Earn", "Legal", ""], list.AllBelow<Label>(true).Select(title => title.Text));
        Assert.Equal(new(936, 1124), root.MaybeChild("HomeDrawerMenu")!.Box.Size);
        Assert.False(LudoMivelAAAHomeDrawerLayout.EnsureReady(root.Item("Empty")));
    }

    [Fact]
    public void AHeroGetsItsButtonsOnceAndLosesItsDots()
    {
        var hero = root.Centred("HeroSlider", 900, 100);
        var (dot, other) = (hero.Item("HeroDot3"), hero.Item("MyHeroDot"));
        LudoMivelAAAHomeHeroSliderLayoutUtility.ApplyCleanLayout(hero);
        var row = hero.MaybeChild("HeroActions")!.Box;
        Assert.Equal(37.69f, row.OffsetMin.Y, 0.01f);
        // The odd place is a marker: the next call starts from a dot inside the hero, and the row
        // must keep its 5 rather than be laid out again.
        row.Position = new(0, 5);
        LudoMivelAAAHomeHeroSliderLayoutUtility.EnsureSharedHeroActionsVisible(other);
        app.Step();

        Assert.Equal(["START FREE", "RULES"], hero.AllBelow<Label>().Select(label => label.Text));
        Assert.Equal((5, true, false), (row.Position.Y, dot.IsDestroyed, other.IsDestroyed));
    }

    [Theory, InlineData(false, "DuelCardButton"), InlineData(true, "ClassicCardButton")]
    public void AnOlderCardIsStyledAsItsMode(bool rename, string name)
    {
        var card = root.Item("DuelCardButton");
        var pill = card.Item("Players").Item("ModeTime").Add<Label>();
        Assert.Equal(1, LudoMivelAAAClassicEliteHomeCardsUtility.ApplyFromRoot(root, rename));
        Assert.Equal((name, "ModeTypeB", "ARENA"), (card.Name, pill.Node.Name, pill.Text));
    }

    [Fact]
    public void TheGuardHoldsAnOlderStackAsItWasAuthored()
    {
        var stack = root.Filled("AAAHomeContent").Filled("HomeScroll").Filled("HomeStack", 40, 10, 40, 60);
        var middle = stack.Item("HomeMiddleScroll");
        middle.Filled("HomeScrollViewport").Item("HomeScrollContent");
        stack.Add<LudoMivelAAAHomeFinalPrototypeLayoutGuard>();
        // The guard first gets three frames with the authored layout; the stretch and the
        // switched-off scrolling that follow must then be undone in one.
        app.Step(3);
        stack.Box.Stretch();
        middle.Get<ScrollView>()!.Vertical = false;
        app.Step();

        Assert.Equal(("AAAHomeContent", new(40, 10)), (stack.Parent!.Name, stack.Box.OffsetMin));
        Assert.True(middle.Get<ScrollView>()!.Vertical);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void ASheetReopenedInMotionEndsWhereItWasAuthored(bool fast)
    {
        FastNavigationMode.IsOn = fast;
        var cinema = root.Add<Legacy.LudoMivelAAAHomeCinematicController>();
        var (dim, overlay) = (root.Item("DimOverlay").Hidden(), root.Filled("Overlay").Hidden());
        var sheet = overlay.Footed("PurchaseSummarySheet", 300, up: 20).Box;
        cinema.PlayOverlayOpen(overlay);
        // In fast mode the sheet is at its 20 at once; in motion it starts near -420. Closing and
        // reopening it part way must still end at 20, not where the sheet was caught.
        Assert.Equal(fast ? 20 : -420, sheet.Position.Y, fast ? 0 : 100f);
        app.Step(3);
        cinema.PlayOverlayClose(overlay, null);
        app.Step(3);
        cinema.PlayOverlayOpen(overlay);
        app.Step(40);
        Assert.Equal((20, 0.62f), (sheet.Position.Y, dim.Get<FadeGroup>()!.Alpha));

        var closed = 0;
        cinema.PlayOverlayClose(overlay, () => closed++);
        app.Step(fast ? 0 : 30);
        Assert.Equal((1, false, false), (closed, overlay.Active, dim.Active));
    }

    [Fact]
    public void ASoftButtonOvershootsAndSettles()
    {
        var motion = root.Item("Button").Carrying<Button>().Add<LudoMivelHomeButtonMotionV1>();
        motion.OnSelect();
        motion.OnSubmit();
        List<float> wanted = [];
        // The value is read before each step, and Distinct keeps first appearances in order: 0.97,
        // then 1.008, then 1.018.
        for (var frame = 0; frame < 60; frame++, app.Step()) wanted.Add(motion.DesiredMultiplier);
        Assert.Equal([0.97f, 1.008f, 1.018f], wanted.Distinct());
        Assert.Equal(1.018f, motion.Box.Scale.X);
    }

    [Fact]
    public void ThePackGridIsRestyledOnceAndOnlyItsPacks()
    {
        var grid = root.Centred("MivelShopShopGrid", 400, 400).Grid(new(50), default);
        var (pack, promo) = (grid.Item("MivelShopPack_12"), grid.Item("MivelShopPack_Promo"));
        root.Add<LudoMivelMivelShopMivelPayGridOnlyV1>();
        // Thirty steps give the component many chances to style the pack again, yet one child and
        // two shadows remain.
        app.Step(30, seconds: 0.1);
        Assert.Equal(196.328f, pack.Box.Height, 0.001f);
        Assert.Equal((1, 2, 0), (pack.ChildCount, pack.AllBelow<Shadow>().Count, promo.ChildCount));
    }
}
