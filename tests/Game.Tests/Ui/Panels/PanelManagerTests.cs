/*
 * Checks the order of events, the timing and the reuse of panels, drawers, dims and toasts. The
 * panel tests register two templates through Panels(), which writes openings and closings to
 * heard, while Watched notes what the panel itself was told. The other tests mostly open gallery
 * scenes and act by taps. The waits are chosen around the animations: some let them end, others
 * cut into them.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class PanelManagerTests : PanelKitTest
{
    /// <summary>
    /// Holds "+id" for an opening and "-id" for a closing, in the order the events came.
    /// </summary>
    readonly List<string> heard = [];

    /// <summary>
    /// The list belongs to the instance, so a panel that was made anew would have lost its earlier
    /// calls.
    /// </summary>
    sealed class Watched : PanelBase
    {
        public List<object?> Calls { get; } = [];

        public override void OnBeforeOpen(object? payload) => Calls.Add(payload);

        public override void OnClosed() => Calls.Add("closed");
    }

    [Fact]
    public void One_panel_follows_another_and_each_is_made_once()
    {
        var panels = Panels();
        panels.OpenPanel("a", 7);
        var first = (Watched)panels.Current!;
        // Just after opening the panel still stands to the side, somewhere within 1 to 1080; 0.4
        // seconds later it has slid to zero.
        Assert.InRange(first.Box.Position.X, 1, 1080);
        Hand.Wait(0.4);
        Assert.Equal(Vector2.Zero, first.Box.Position);
        panels.OpenPanel("b");
        Hand.Wait(0.7);
        Assert.False(first.Node.Active);
        panels.OpenPanel("a");
        Hand.Wait(0.7);

        // The old panel's closing is told before the new one's opening. The 7 and the later null
        // in one list prove that "a" was reused.
        Assert.Equal(["+a", "-a", "+b", "-b", "+a"], heard);
        Assert.Equal([7, "closed", null], first.Calls);
    }

    [Fact]
    public void A_panel_whose_closing_is_cut_short_is_not_left_on_the_screen()
    {
        var panels = Panels();
        panels.OpenPanel("a");
        Hand.Wait(0.4);
        var first = (Watched)panels.Current!;
        panels.CloseCurrent();
        // Breaks into the closing of "a" while it still runs. Opening "b" must finish the job,
        // hiding "a" without telling of its closing a second time.
        Hand.Wait(0.1);
        panels.OpenPanel("b");
        Hand.Wait(0.7);

        Assert.False(first.Node.Active);
        Assert.Equal([null, "closed"], first.Calls);
        Assert.Equal(["+a", "-a", "+b"], heard);
    }

    /// <summary>
    /// Both an unknown and a blank id end in a warning, and the open panel is not closed first, so
    /// heard holds just "+a".
    /// </summary>
    [Theory]
    [InlineData("nobody", "[PanelManager] No panel registered for id: nobody")]
    [InlineData(" ", "[PanelManager] OpenPanel called with empty id.")]
    public void An_id_that_opens_nothing_changes_nothing(string id, string warning)
    {
        var panels = Panels();
        panels.OpenPanel("a");
        panels.OpenPanel(id);
        Hand.Wait(0.7);

        Assert.Equal(["+a"], heard);
        Assert.Contains(warning, Logged(LogLevel.Warning));
    }

    [Fact]
    public void A_panel_that_has_a_scene_of_its_own_stays_closed()
    {
        var panels = Panels();
        PanelHooks.Current.Navigation = new NavigationStandIn("a");
        panels.OpenPanel("a");
        Assert.Null(panels.Current);
        panels.OpenPanel("b");
        Assert.Equal("b", panels.Current!.PanelId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drawer_closes_by_its_dim_and_its_cross_and_leads_to_a_panel(bool fast)
    {
        OpenGallery("Panels.Managers");
        FastNavigationMode.IsOn = fast;
        // AboutButton comes last because it opens the panel that is checked after the loop.
        Action[] waysOut =
            [() => Hand.TapAt(new(540, 1500)), () => Hand.Tap("CloseButton"), () => Hand.Tap("AboutButton")];
        foreach (var leave in waysOut)
        {
            Hand.Tap("Drawer");
            Hand.Wait(0.4);
            Assert.Equal(0.72f, Named("DrawerDim").Get<FadeGroup>()!.Alpha);
            leave();
            Hand.Wait(0.7);
            Assert.False(Hand.Sees("MoreDrawer") || Named("DrawerDim").Active);
        }

        Assert.True(Hand.Sees("AboutCard"));
        Hand.Back();
        Hand.Wait(0.4);
        Assert.False(Hand.Sees("AboutCard"));
    }

    [Fact]
    public void A_drawer_opened_by_the_news_of_a_closing_keeps_its_dim()
    {
        OpenGallery("Panels.Drawer");
        var drawers = Find.First<DrawerManager>()!;
        // The handler opens a drawer again while the closing is being told, so the rest of the
        // closing must not hide the dim that the new drawer needs.
        drawers.DrawerClosed += drawers.OpenDrawer;
        drawers.CloseCurrent();
        Assert.True(drawers.Current!.Node.Active && Named("DrawerDim").Active);
    }

    [Fact]
    public void A_dim_that_the_scene_left_inactive_shows_and_keeps_its_handler()
    {
        // Hidden before the manager is added, so the component first wakes when Show switches the
        // node on. That waking must not drop the handler Show was given.
        var dim = Canvas().Filled("Shade").Hidden().Carrying<FadeGroup>().Tappable().Node.Add<OverlayManager>();
        dim.Show(() => heard.Add("tap"));
        Hand.Tap("Shade");
        Assert.Equal(["tap"], heard);
    }

    [Fact]
    public void Toasts_take_turns_and_go_on_after_their_layer_was_hidden()
    {
        OpenGallery("Panels.Managers");
        // The blank message is skipped: "two" follows "one" without an empty turn between them.
        foreach (var message in (string[])["one", "  ", "two", "three"]) GameManager.Instance!.ShowToast(message);
        Hand.Wait(2.3);
        Assert.True(Hand.Sees("one") && !Hand.Sees("two"));
        Hand.Wait(0.6);
        Assert.True(Hand.Sees("two") && !Hand.Sees("one"));

        // Hiding the layer cuts "two" short, but "three" must still be waiting and come up soon
        // after the layer returns.
        Named("ToastManager").Active = false;
        Named("ToastManager").Active = true;
        Hand.Wait(0.3);
        Assert.True(Hand.Sees("three") && !Hand.Sees("two"));
        Hand.Wait(2.5);
        Assert.Empty(Find.All<ToastMessageView>(inactive: true));
    }

    [Fact]
    public void The_first_hub_outlives_its_scene_and_a_second_one_goes()
    {
        OpenGallery("Panels.Managers");
        var first = GameManager.Instance;
        App.Scenes.Load("Panels.Drawer");
        Hand.Wait(0.1);
        Assert.Same(first, Assert.Single(Find.All<GameManager>()));
    }

    /// <summary>
    /// Registers templates, so an instance comes into being when its id is opened.
    /// </summary>
    PanelManager Panels()
    {
        var panels = Canvas().Filled("Panels").Add<PanelManager>();
        foreach (var id in (string[])["a", "b"]) panels.RegisterPanel(id, Node.Template(id).Add<Watched>());
        panels.PanelOpened += id => heard.Add("+" + id);
        panels.PanelClosed += id => heard.Add("-" + id);
        return panels;
    }
}
