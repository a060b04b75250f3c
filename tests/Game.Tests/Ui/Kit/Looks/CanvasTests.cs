/*
 * Checks how a canvas adapts to the phone: scale and density, row heights, safe areas, headers,
 * scrolling and drifting stars. Tests open a canvas through LooksTest and often change the screen
 * afterwards, since the layout must follow. Resize steps the app so that the change takes effect,
 * while Notch only sets the values and leaves the stepping to its caller. Top and Middle read
 * places in screen pixels, which count upwards from the bottom.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class CanvasTests : LooksTest
{
    /// <summary>
    /// The figures fit straight runs on either side of 1920 / 1080, or 1.778. For 2340 the ratio is
    /// 2.167, which is 0.68 of the way to 2.35, so the match falls from 0.5 to 0.16 and the density
    /// rises from 1 to 1.068.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0.5f, 1, LudoMivelResponsiveSizeClass.Standard)]
    [InlineData(1080, 2340, 0.1602f, 1.068f, LudoMivelResponsiveSizeClass.Tall)]
    [InlineData(1200, 1920, 0.8902f, 0.922f, LudoMivelResponsiveSizeClass.Compact)]
    [InlineData(1536, 2048, 1, 0.9f, LudoMivelResponsiveSizeClass.Compact)]
    [InlineData(1080, 2540, 0, 1.1f, LudoMivelResponsiveSizeClass.Tall)]
    public void Scale_and_density_follow_the_shape_of_the_phone(
        int width, int height, float match, float density, LudoMivelResponsiveSizeClass size)
    {
        var canvas = Open(_ => { }).Get<LudoMivelResponsiveCanvas>()!;
        Resize(width, height);
        Assert.Equal(match, canvas.CurrentCanvasMatch, 0.001);
        Assert.Equal(density, canvas.CurrentDensity, 0.001);
        Assert.Equal(size, canvas.SizeClass);
    }

    [Fact]
    public void Heights_are_scaled_once_also_in_copies_and_never_against_other_code()
    {
        // Row is the only plain case. The others stand for heights that must not be scaled: one
        // too tall, a template, one owned by a screen and one that other code sets later.
        var list = Open(canvas => canvas.Filled("List").Column().Padded(bottom: 15, top: 25).With(list =>
        {
            list.Item("Row").High(100);
            list.Item("Tall").High(900);
            list.Item("ItemTemplate").High(100);
            list.Item("Owned").High(100).Add<Owner>().Screen = ScreenKind.Money;
            list.Item("SetLater").High(100);
            canvas.Footed("Footer", 96).High(96);
        })).Child("List")!;
        Resize(1080, 2600);
        // This value comes from outside after the scaling, so neither later resize may overwrite
        // it.
        list.Child("SetLater")!.High(70);
        // The copy starts with the scaled 110. Taken for an authored height it would grow to 121.
        list.Child("Row")!.Clone(list);
        Hand.Wait(1.1);
        // Both tall screens have a density of 1.1, so this resize must change nothing.
        Resize(1080, 2700);
        Assert.Equal([110, 900, 100, 100, 70, 110], Heights());
        // 25 * 1.1 is 27.5 and 15 * 1.1 is 16.5; halves round to the even number, which gives 28
        // and 16.
        Assert.Equal(new Padding(0, 0, 28, 16), list.Get<ColumnGroup>()!.Padding);
        Assert.Equal(105.6f, Find.Any("Footer")!.Box.Height, 0.01);
        Resize(1080, 1920);
        // Going back must restore the authored heights, also in the copy, which never had 100
        // itself.
        Assert.Equal([100, 900, 100, 100, 70, 100], Heights());

        int[] Heights() => [.. list.Children.Select(row => (int)MathF.Round(row.Get<LayoutHint>()!.PreferredHeight))];
    }

    /// <summary>
    /// Only one node may be fitted, or the notch would be kept clear twice. With a background
    /// beside it the main panel is chosen, and without one the whole home panel.
    /// </summary>
    [Theory]
    [InlineData("SafeAreaRoot/TopSafeArea", "SafeAreaRoot")]
    [InlineData("HomePanel/Background HomePanel/MainPanel HomePanel/ToastPanel", "MainPanel")]
    [InlineData("HomePanel/MainPanel GlowRoot", "HomePanel")]
    public void Content_keeps_off_the_notch_and_decoration_does_not(string paths, string fitted)
    {
        Notch();
        var canvas = Open(canvas =>
        {
            // Paths that share a beginning share its nodes, so three paths below HomePanel build
            // it once.
            foreach (var path in paths.Split(' '))
                _ = path.Split('/').Aggregate(canvas, (parent, name) => parent.MaybeChild(name) ?? parent.Filled(name));
        });
        // The nodes fill their parents when built, so an upper anchor below 1 shows which were
        // moved.
        var moved = canvas.SelfAndBelow().Skip(1).Where(node => node.Box.AnchorMax != Vector2.One);
        Assert.Equal(fitted, Assert.Single(moved).Name);
        Assert.Equal(2244, Top(Find.Any(fitted)!.Box), 0.1);
    }

    [Fact]
    public void A_fitter_keeps_to_its_own_edges()
    {
        var canvas = Open(canvas =>
            canvas.Item("SafeArea").Add<Corvanel.LudoMivel.Core.SafeAreaFitter>().ApplyTop = false);
        // The notch comes after opening, so the fitter has to notice it. The bottom edge moves to
        // 96 / 2400, or 0.04, and the top stays at 1.
        Notch();
        Hand.Wait(1);
        var box = canvas.Child("SafeArea")!.Box;
        Assert.Equal((new Vector2(0, 0.04f), Vector2.One), (box.AnchorMin, box.AnchorMax));
    }

    [Fact]
    public void The_table_names_the_main_canvas_in_any_case()
    {
        // Two canvases exist here, and only the one named in the table may be treated as the main
        // one, although its case and that of the scene differ.
        var first = Open(_ => Stage.Canvas("ludomivelcinematicui"), "homescene");
        Assert.Null(first.Get<LudoMivelResponsiveCanvas>());
        Assert.NotNull(Find.Any("ludomivelcinematicui")!.Get<LudoMivelUnifiedHeaders>());
    }

    [Fact]
    public void A_Classic_page_taller_than_the_screen_scrolls_to_its_end()
    {
        Open(canvas =>
        {
            canvas.Carrying<LudoMivelClassicSafeAreaFitDriver>().Filled("SafeAreaRoot");
            var viewport = canvas.Item("ClassicRoot").Item("ClassicScroll").Item("Viewport").Tint(Color.Clear, 0, true);
            var content = viewport.Node.Item("Content");
            content.Centred("ClassicStack", 10, 3000).Footed("Last", 100);
            viewport.Node.Parent!.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, content.Box));
        });
        // The drag is longer than the way to go: 3000 less a screen of 1920 leaves 1080. The page
        // must then rest with its last 100 at the bottom edge.
        Hand.Drag("Viewport", new Vector2(0, 1500));
        Hand.Wait(1);
        Assert.Equal(100, Top(Find.Any("Last")!.Box), 1.0);
    }

    [Fact]
    public void Headers_stand_on_one_line_below_the_notch_unless_their_screen_places_them()
    {
        Notch();
        Open(canvas =>
        {
            canvas.Filled("WalletPanelHeader").With(header =>
            {
                header.Item("Kicker").Add<Label>();
                header.Item("Title").Add<Label>();
                header.Item("Refresh").Tappable();
            });
            canvas.Filled("PracticeSafeArea").With(page => page.Item("MrMivelPageTitle")).Item("PracticeMatchSummary");
            canvas.Filled("ElitePanelHeader").With(own => own.Add<Owner>().Screen = ScreenKind.Legal)
                .Item("OwnTitle").Add<Label>();
        });
        string[] names = ["Title", "Refresh", "Kicker", "MrMivelPageTitle", "PracticeMatchSummary", "OwnTitle"];
        // The line lies 112 below the safe top: 2244 - 112 is 2132. The kicker stands 66 lower,
        // and the title with its own owner stays at 1200, the middle of the screen.
        Assert.Equal([2132, 2132, 2066, 2132, 2008, 1200], names.Select(Middle));
        Assert.Equal(2048, Top(Find.Any("PracticeMatchSummary")!.Box), 0.2);
    }

    [Fact]
    public void A_header_scrolls_away_with_its_content()
    {
        var canvas = Open(canvas => canvas.Filled("List").Scrolling()
            .Item("WalletPanelHeader").High(2520).Item("Title").Add<Label>());
        canvas.GetBelow<ScrollView>()!.VerticalPosition = 0;
        app.Step(2);
        // The header is 600 higher than the screen, so at the lower end its title has moved up by
        // 600 and out of sight.
        Assert.Equal(1920 - 112 + 600, Middle("Title"));
    }

    [Fact]
    public void The_stars_drift_only_where_they_can_be_seen()
    {
        var canvas = Open(_ => { });
        var speck = Find.Any("AmbientParticle_4")!.Box;
        Assert.Equal(27, Risen(), 0.1);
        // The backing hides the stars, and after a moment and a drawing they must stand still
        // instead of moving unseen.
        canvas.Backed();
        Hand.Wait(0.6);
        Hand.Draw();
        Assert.Equal(0, Risen());

        App.Scenes.Register(new SceneEntry(SceneNames.Gameplay, _ => { }));
        App.Scenes.Load(SceneNames.Gameplay);
        app.Step(2);
        // In the gameplay scene the stars are not merely still but not shown.
        Assert.False(speck.Node.IsShown);

        float Risen()
        {
            var before = speck.Position.Y;
            Hand.Wait(1);
            return speck.Position.Y - before;
        }
    }

    void Resize(int width, int height)
    {
        App.Screen.Size = new Vector2(width, height);
        app.Step(2);
    }

    /// <summary>
    /// The safe area runs from 96 to 2244, which leaves 156 at the top of a screen 2400 high.
    /// </summary>
    static void Notch() => (App.Screen.Size, App.Screen.SafeArea) = (new(1080, 2400), new(0, 96, 1080, 2148));

    static float Top(Box box) => box.ToScreen(box.Rect.Max).Y;

    static int Middle(string name) => (int)MathF.Round(Find.Any(name)!.Box.ScreenPosition.Y);
}
