/*
 * Tests the helpers that repair scroll views and input routers. The scroll tests show that names
 * and the owning screen decide what is changed; the router tests start with several routers, or
 * sleeping ones, and check which survives.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class ScrollRepairTests : PanelKitTest
{
    sealed class Owner : Component, IScreenOwner
    {
        public ScreenKind Screen { get; set; }

        public bool WasApplied { get; private set; }

        public void Apply() => WasApplied = true;
    }

    /// <summary>
    /// "Scroll" must match in full and in case, but "oldchatmessagesview" matches in small letters.
    /// "MyDepositScroll2" fails where "MyDepositScroll" passes, so what follows the known ending
    /// counts.
    /// </summary>
    [Theory]
    [InlineData("Scroll", true)]
    [InlineData("scroll", false)]
    [InlineData("HomeScroll", false)]
    [InlineData("SupportTopicScroll", true)]
    [InlineData("MyDepositScroll", true)]
    [InlineData("MyDepositScroll2", false)]
    [InlineData("oldchatmessagesview", true)]
    public void The_name_decides_whether_an_unseen_viewport_catches_pointers(string name, bool catches)
    {
        var root = Canvas();
        var viewport = root.Filled(name).Scrolling().Parent!.Get<Picture>()!;
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(root);
        Assert.Equal(catches, viewport.TakesHits);
    }

    /// <summary>
    /// With no screen kind the helper stretches the content to its child's 5000 and scrolls to the
    /// end. For Support it leaves the list alone, and for Money it calls the owner's Apply instead.
    /// </summary>
    [Theory]
    [InlineData(ScreenKind.None, true, false)]
    [InlineData(ScreenKind.Support, false, false)]
    [InlineData(ScreenKind.Money, false, true)]
    public void A_bare_list_is_made_to_scroll_unless_its_screen_lays_it_out(
        ScreenKind screen, bool repaired, bool applied)
    {
        var owner = Canvas().Filled("Screen").Add<Owner>(added => added.Screen = screen);
        var scroll = owner.Node.Filled("ChatListScroll").Add<ScrollView>(view => view.Movement = ScrollMovement.Free);
        var content = scroll.Node.Item("Viewport").Item("Content");
        content.Item("Long").High(5000);
        LudoMivelScrollRectEnsureUtility.EnsureVerticalScrollConfigured(scroll, expandContent: true, scrollToEnd: true);

        Assert.Equal((repaired, applied), (content.Box.Height == 5000, owner.WasApplied));
        if (repaired) Assert.Equal((ScrollMovement.Clamped, 0f), (scroll.Movement, scroll.VerticalPosition));
    }

    [Fact]
    public void One_router_is_kept_and_no_screen_goes_with_the_others()
    {
        var canvas = Canvas();
        var (working, spare) = (InputRouter.Current, Stage.Input().Node);
        // The third router sits on the canvas itself, so removing the whole node, as happens to
        // the spare, would take the screen with it.
        canvas.Add<InputRouter>();
        Assert.Same(working, LudoMivelEventSystemUtility.EnsureSingle());
        app.Step();
        Assert.True(spare.IsDestroyed && !canvas.IsDestroyed);
        Assert.Single(Find.All<InputRouter>(inactive: true));

        working!.Node.DestroyNow();
        // With no router left a new one is made, and a blank name falls back to "EventSystem".
        Assert.Equal("EventSystem", LudoMivelEventSystemUtility.EnsureSingle(" ").Node.Name);
    }

    [Fact]
    public void Of_sleeping_routers_the_scene_s_own_is_woken()
    {
        Canvas();
        Named("EventSystem").DestroyNow();
        // Created first, so the scene's own router must win by something other than order.
        new Node("EventSystem_RuntimeRepair").Hidden().Add<InputRouter>();
        var own = new Node("Own").Hidden().Add<InputRouter>();
        LudoMivelEventSystemUtility.EnsureSingle();
        Assert.Same(own, InputRouter.Current);
    }
}
