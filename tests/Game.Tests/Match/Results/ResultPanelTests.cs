/*
 * Builds the result panel in code and checks what the factory does to its nodes: which sections
 * are shown and where, how text is cleaned and how rows get avatars. The constructor marks a
 * result as showing and then builds, and the tests share the resulting refs. Layout is read after
 * stepping the app, since positions are settled by then. The last test leaves this panel aside and
 * checks the guard that clears stray result nodes out of a gameplay scene.
 */
using static LudoMivel.Game.LudoMivelAAAResultPanelUiFactory;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultPanelTests : IDisposable
{
    readonly TestApp app = new();
    readonly UiRefs refs;

    public ResultPanelTests()
    {
        // Outside its own scene a panel stays only while a result is on show.
        PendingMatchResultState.SetPending("7");
        // Has to come before the build, because the panel's right to stay depends on this state.
        PendingMatchResultState.MarkShowing();
        refs = Build().Refs;
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void ABuiltPanelStacksWhatItShows()
    {
        ApplyModel(refs, LudoMivelAAAResultPanelAllModes.BuildDuel(won: true, draw: false, refund: false));
        app.Step(2);
        var panel = refs.Root.Find(PanelPath)!;
        Assert.Equal(["PanelTop", "Hero", "MoneyCard", "RankingCard", "Actions"], Stacked(panel));
        Assert.Equal(2, Rows());

        // Applied to the panel that already shows a duel: the money card has to give way to the
        // run card, and the rows have to go from two to three.
        ApplyModel(refs,
            LudoMivelAAAResultPanelAllModes.BuildTournament(global: false, best: true, zero: false, ended: false));
        app.Step(2);
        Assert.Equal(["PanelTop", "Hero", "RunCard", "RankingCard", "Actions"], Stacked(panel));
        Assert.Equal(3, Rows());
    }

    [Fact]
    public void SignsThatWereReadInTheWrongEncodingAreWrittenPlainly()
    {
        // The broken signs are written as escapes so that the encoding of this source cannot
        // change them. Three sequences have to come out as LM, a hyphen and OK, with the words
        // between them kept.
        ApplyModel(refs, new() { HeroSub = "\u00F0\u0178\u0090\u00B2 won \u00E2\u20AC\u201D \u00E2\u0153\u201C" });
        Assert.Equal("LM won - OK", refs.HeroSubText!.Text);
    }

    [Fact]
    public void ActionsStandAtTheBottomOfAPage()
    {
        // With the layout drivers running, the positions measured below would not be the work of
        // the two calls under test alone.
        foreach (var group in refs.Root.AllBelow<LudoMivelAAAResultPanelLayoutDriver>()) group.Enabled = false;
        var panel = refs.Root.Find(PanelPath)!;
        refs.RankingCardRoot!.Active = false;
        ConfigureOnePageViewport(refs);
        ApplyBottomActionsBalance(panel);
        // The second call repeats the balance on a panel that already has its spacer. The actions
        // must still follow the spacer directly and stand 74 units above the bottom.
        ApplyBottomActionsBalance(panel);
        app.Step(2);
        var actions = panel.Child("Actions")!;
        Assert.Equal("ResultBottomFlexibleSpacer", panel.Child(actions.SiblingIndex - 1).Name);
        Assert.Equal(74, actions.Box.BoundsIn(panel.Box).Min.Y - panel.Box.Rect.Min.Y, 1f);
    }

    [Fact]
    public void ARowShowsInitialsUntilThereIsAPortrait()
    {
        var row = new Node("Row", refs.RankListContent);
        _ = new Node("Rank", row);
        // Underscores part the words of a name, so blue_river_king gives BK from its first and
        // last word. The second call reuses the same row and must hide those letters once a
        // portrait is found.
        ApplyRankRowAvatar(row, new(PlayerName: "blue_river_king"));
        Assert.Equal("BK", row.Find("Avatar/AvatarText")!.Get<Label>()!.Text);
        ApplyRankRowAvatar(row, new(PlayerName: "blue_river_king", AvatarId: "avatar_3"));
        Assert.False(row.Find("Avatar/AvatarText")!.Active);
        // An id that climbs out of the avatar folder must load nothing, even if it names a picture
        // elsewhere.
        Assert.Null(LoadResultAvatarSpriteFromId("../Brand/wordmark"));
    }

    [Theory]
    [InlineData("RuntimeResultCanvas", true)]
    [InlineData("RESULTPOPUPROOT", true)]
    [InlineData("legacyResultBanner", true)]
    [InlineData("ResultBackground", false)]
    [InlineData("RuntimeScoreCanvas", false)]
    public void AMatchBringsNoResultPanelOfItsOwn(string name, bool isForbidden)
    {
        var scene = App.Scenes.Show("GameplayClean", built =>
        {
            // The same name is put under an ordinary parent and under the result panel. A
            // forbidden name leaves one of the two nodes, a permitted one leaves both. The cases
            // also show that capitals do not matter and that "Result" alone is not enough.
            foreach (var parent in (string[])["Hud", "LudoMivelAAAResultPanel"]) new Node(parent).Filled(name);
        });
        LudoMivelResultOverlaySingleAuthorityGuard.HandleSceneLoaded(scene, SceneMode.Additive);
        app.Step();
        Assert.Equal(isForbidden ? 1 : 2, scene.Roots.Sum(root => root.ChildCount));
    }

    int Rows() => refs.RankListContent!.Children.Count(row => row.Active);

    /// <summary>The sections that are shown, from the top down; none may reach into the next.</summary>
    static IEnumerable<string> Stacked(Node panel)
    {
        // Y grows upwards, so the highest top edge comes first. Particles are left out because
        // they are no section of the stack.
        var sections = panel.Children.Where(section => section.Active && section.Name != "Particles")
            .OrderByDescending(section => section.Box.BoundsIn(panel.Box).Max.Y).ToArray();
        foreach (var (above, below) in sections.Zip(sections.Skip(1)))
            Assert.True(above.Box.BoundsIn(panel.Box).Min.Y >= below.Box.BoundsIn(panel.Box).Max.Y,
                $"{above.Name} covers {below.Name}");
        return sections.Select(section => section.Name);
    }
}
