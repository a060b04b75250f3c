/*
 * Takes results through the presenter into the result scene and checks what the player sees and
 * where the buttons lead. The presenter loads that scene on demand, so a first attempt returns
 * false and the Show helper repeats it until the result is up. GoHome and PlayAgain are handed
 * over as callbacks and count their calls in two fields, which the tests compare after taps, Back
 * and waiting. PendingMatchResultState is shared with the presenter and decides whether a match
 * still waits for its result. Other tests cover late ranks, names in French, the match's own popup
 * and the preview models.
 */
using static LudoMivel.Game.LudoMivelAAAResultPanelPresenter;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultSceneTests : IDisposable
{
    /// <summary>
    /// Static and shared by many tests, so a test that needs other values builds its own data and
    /// leaves this one unchanged.
    /// </summary>
    static readonly Popup.ResultData Win = new()
    {
        title = "Victory", mode = "DUEL", prizeValue = "D 150", localRank = 1,
        rankingRows = [new() { rank = 1, playerName = "Awa" }, new() { rank = 2, playerName = "Omar" }],
    };

    readonly TestApp app = new();
    int wentHome, playedAgain;

    public ResultSceneTests()
    {
        App.Scenes.Register(ResultScene.Entry, new SceneEntry("Match", _ => new Node("Input").Add<InputRouter>()));
        App.Scenes.Load("Match");
        app.Step(2);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void TheShippedSceneIsComplete()
    {
        Show(Win);
        var scene = App.Scenes.Find("ResultScene")!;
        Assert.Empty(scene.EmptyReferences);
        Assert.True(
            LudoMivelAAAResultPanelUiFactory.TryBindRefs(Find.In(scene, "LudoMivelAAAResultPanel"), out var refs));
        var page = Page();
        object[] holders = [refs!, page, page.Hero, page.Standings, page.Details, .. page.Rows, .. page.DetailRows];
        // Reads the properties by reflection, so a part added later is checked without a change
        // here. A failure lists the empty ones as holder and property name.
        Assert.Empty(from holder in holders
                     from part in holder.GetType().GetProperties()
                     where part.GetValue(holder) is null
                     select $"{holder.GetType().Name}.{part.Name}");
    }

    [Fact]
    public void TheFirstResultAppearsOnceItsSceneIsThere()
    {
        Assert.False(TryShow(Win, 7, GoHome));
        // The second request comes while the scene is still loading. It must not start another
        // load, which the count of scenes at the end confirms.
        Assert.False(TryShow(Win, 7, GoHome));
        app.Step();
        Assert.True(TryShow(Win, 7, GoHome));
        app.Step();
        Assert.True(Hand.Sees("You Win"));
        Assert.Single(App.Scenes.All, scene => scene.Name == "ResultScene");
    }

    [Fact]
    public void ASecondMatchIsShownAfterGoingHome()
    {
        Show(Win);
        // Loading the match again takes the result away with its scene, so the second Show has to
        // bring up a new one.
        App.Scenes.Load("Match");
        app.Step();
        Assert.False(IsVisible);
        Show(Win);
        Assert.True(IsVisible);
    }

    [Fact]
    public void AResultThatDoesNotComeUpStaysPending()
    {
        PendingMatchResultState.SetPending("7");
        Show(Win);
        Assert.True(PendingMatchResultState.IsShowing);

        // Null rows make this model fail to come up. The failure must leave match 8 pending and
        // not showing, in place of 7, so that the next attempt for 8 can succeed.
        Assert.False(TryShowTournament(new() { MatchId = 8, RankRows = null! }, GoHome));
        Assert.Equal(("8", false), (PendingMatchResultState.PendingMatchId, PendingMatchResultState.IsShowing));
        Assert.True(TryShow(Win, 8, GoHome));
    }

    [Fact]
    public void AnIncompletePanelIsNone()
    {
        // The root has the expected name but none of its parts. The presenter must refuse it and
        // say so in the log, not show half a panel.
        App.Scenes.Show("ResultScene", _ => new Node("LudoMivelAAAResultPanel"));
        Assert.False(TryShow(Win, 7, GoHome));
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("no complete result panel"));
    }

    /// <summary>
    /// A settlement error belongs to a solo run. While a duel or an arena match is stored it must
    /// not take the screen, whereas global_combat lets it through. In each case the result of match
    /// 7 can still be shown afterwards.
    /// </summary>
    [Theory]
    [InlineData("duel", false)]
    [InlineData("elite_arena", false)]
    [InlineData("global_combat", true)]
    public void AStoredMatchKeepsTheResultToItself(string mode, bool isShown)
    {
        Show(Win);
        // The stored match is set after the first result is hidden, so the refusal below comes
        // from the stored mode and not from a panel in view.
        Hide();
        GameplaySessionData.LoadFromMatchmakingResponse(
            new() { success = true, data = new() { match_id = "7", mode = mode } });
        Assert.Equal(isShown,
            LudoMivelAAAResultPanelAllModes.TryShowSettlementError("Local Cup", "No answer", GoHome, null));
        Assert.True(TryShow(Win, 7, GoHome));
    }

    [Fact]
    public void APracticeEndsHereUnlessAPaidMatchWaits()
    {
        var model = MrMivelSharedResult.Build(0, 90, 70, null, null);
        Show(Win);
        // Refused here because a match result is on show outside the practice scene.
        Assert.False(TryShowMrMivelPractice(model, GoHome, PlayAgain));

        App.Scenes.Register(
            new SceneEntry(MrMivelPracticeController.SceneName, _ => new Node("Input").Add<InputRouter>()));
        App.Scenes.Load(MrMivelPracticeController.SceneName);
        app.Step();
        PendingMatchResultState.SetPending("7");
        // Now the scene is right, but match 7 still waits for its result. Clearing that is what
        // lets the practice through.
        Assert.False(TryShowMrMivelPractice(model, GoHome, PlayAgain));
        PendingMatchResultState.Clear();
        Hand.WaitUntil(() => TryShowMrMivelPractice(model, GoHome, PlayAgain));
        Hand.Wait(0.6);
        Hand.Tap("Play again");
        Assert.Equal(1, playedAgain);
    }

    [Fact]
    public void NobodyHasToTapHome()
    {
        Show(Win);
        // The limits enclose the countdown of 20 seconds: nothing at 19, one call home at 21.
        Hand.Wait(19);
        Assert.Equal(0, wentHome);
        Hand.Wait(2);
        Assert.Equal(1, wentHome);
    }

    [Fact]
    public void APendingResultWaits()
    {
        // A pending result has no countdown. After 25 seconds, longer than a finished result would
        // stay, the tap is still the first call home.
        Show(new() { title = "Result pending", mode = "MATCH" });
        Hand.Wait(25);
        Assert.Equal(0, wentHome);
        Hand.Tap("Home");
        Assert.Equal(1, wentHome);
    }

    [Fact]
    public void ThereIsOneWayOutAtATime()
    {
        Show(Win);
        Hand.Tap("Play Again");
        Assert.True(IsVisible);
        // Back comes right after Play Again and must be ignored, or both callbacks would run for
        // one result. The panel stays up meanwhile, and ten seconds later Back works again, so a
        // replay that leads nowhere does not trap the player.
        Hand.Back();
        Hand.Wait(1);
        Assert.Equal((1, 0), (playedAgain, wentHome));

        Hand.Wait(10);
        Hand.Back();
        Assert.Equal(1, wentHome);
    }

    [Theory]
    [InlineData(false, "#3")]
    [InlineData(true, "Ended")]
    public void ALatePlaceReachesTheSoloRun(bool ended, string tag)
    {
        Show(Win);
        // The result on show is a duel, which has no tournament rank to update.
        Assert.False(TryUpdateTournamentRank(3));
        var run = LudoMivelAAAResultPanelModel.FromTournamentRun("Cup", null, false, 10, "", 1, 3, false, false, ended,
            null);
        Assert.True(TryShowTournament(run, GoHome));
        Hand.Wait(1);
        // The run was shown with an empty rank. The late place must reach the model and the
        // visible detail row. An ended run keeps "Ended" as its tag, though its row still shows
        // #3.
        Assert.True(TryUpdateTournamentRank(3));
        Hand.Wait(0.2);
        Assert.Equal(tag, run.RankingTag);
        Assert.Contains(Page().DetailRows, row => row.Node.IsActive && row.Value.Text == "#3");
    }

    [Fact]
    public void WhatOthersWroteIsShownAsItIs()
    {
        // Would enlarge the text if a label read it as markup. It stands in for a name and a
        // country, which come from other players.
        const string loud = "<size=200>Awa";
        Show(new()
        {
            title = "Victory", mode = "DUEL", subtitle = loud,
            rankingRows = [new() { playerName = loud, countryName = loud }],
        });
        // Capitals are ignored because a label may change the case of what it shows. HeroSub is
        // left out of the check.
        var texts = App.Scenes.Find("ResultScene")!.Roots.SelectMany(root => root.AllBelow<Label>())
            .Where(text => text.Node.Name != "HeroSub" && text.Text.Contains(loud, StringComparison.OrdinalIgnoreCase))
            .ToList();
        // Makes sure that the search found a label, since the next check would pass on an empty
        // list.
        Assert.Contains(Page().Rows[0].Subtitle, texts);
        Assert.DoesNotContain(texts, text => text.Markup);
    }

    [Fact]
    public void APlayerNamedLikeAWordKeepsTheNameInFrench()
    {
        // The bridge goes first, so that the change of language reaches the labels. "Opponent"
        // then shows as a translated stock word, while "Germany" in the place of a name must stay
        // although it is also a country.
        LudoMivelRuntimeLocalizationBridge.Bootstrap();
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        Show(new()
        {
            title = "Victory", mode = "DUEL",
            rankingRows = [new() { rank = 1, playerName = "Germany" }, new() { rank = 2, playerName = "Opponent" }],
        });
        Assert.Equal("Adversaire", Page().Rows[1].Name.Shown);
        var model = ResultSamples.All[0].Build();
        model.RankRows = [new("1", "", "Germany", "", "9")];
        Legacy.ResultStagePage.Build(new Node("Older")).Preview(model, isCup: false);

        var names = Find.All<Label>(inactive: true).Where(text => text.Text == "Germany").ToList();
        // Counts the labels on this page and the older one together. Without the count, the check
        // on them would pass if none were found.
        Assert.Equal(3, names.Count);
        Assert.All(names, name => Assert.Equal("Germany", name.Shown));
    }

    [Fact]
    public void AResultSceneWithoutItsMarkerIsToldFromAWholeOne()
    {
        Hand.WaitUntil(LudoMivelAAAResultSceneRuntime.EnsureLoaded);
        var scene = App.Scenes.Find(SceneNames.Result)!;
        Assert.True(LudoMivelResultPanelProductionOwnership.ValidateNewResultPanel(scene));
        // Destroyed at once, so the second validation looks at the same scene with nothing but the
        // marker gone.
        Find.First<LudoMivelAAAResultPanelSceneMarker>(inactive: true)!.DestroyNow();
        Assert.False(LudoMivelResultPanelProductionOwnership.ValidateNewResultPanel(scene));
    }

    [Fact]
    public void TheBridgeOfAMatchOutlivesTheSweepAndHandsAResultOn()
    {
        var match = App.Scenes.Show(SceneNames.Gameplay, GameplayCleanScene.Entry.Build);
        // The guard removes leftover result nodes, and the popup in the match must not be taken
        // for one: it hands results on to the result scene.
        Assert.Equal(0, LudoMivelResultOverlaySingleAuthorityGuard.Sweep(match));
        var popup = Find.First<Popup>()!;
        popup.OnPlayAgainPressed = PlayAgain;
        // The scene is loaded beforehand because ShowDuel is called a single time, without the
        // retry that Show makes.
        Hand.WaitUntil(LudoMivelAAAResultSceneRuntime.EnsureLoaded);
        popup.ShowDuel("Victory", "", "D 150", "-", "DUEL", "", "Awa", 152, "D 150", null, "Omar", 122, "", null);
        Hand.Wait(1);
        Assert.Equal(("D 150", "Omar"), (Page().Hero.Money.Text, Page().Rows[1].Name.Text));
        Hand.Tap("Play Again");
        Assert.Equal(1, playedAgain);
    }

    [Fact]
    public void ASoloRunIsSharedAsText()
    {
        var run = LudoMivelAAAResultPanelModel.FromTournamentRun("Cup", null, false, 10, "4", 1, 3, false, false, false,
            null);
        Assert.Equal("LudoMivel - Cup Run | Score 10 | Rank #4",
            LudoMivelAAAResultPanelController.BuildTournamentShareText(run));
    }

    [Fact]
    public void EveryReadyModelCanBeShownAndLeadsOn()
    {
        Show(Win);
        foreach (var state in Enum.GetValues<LudoMivelAAAResultPreviewState>())
        {
            // The counters run on through the loop, so each state is compared with where it began.
            var before = (wentHome, playedAgain);
            var model = LudoMivelAAAResultPanelAllModes.BuildPreview(state);
            Assert.True(TryShowTournament(model, GoHome, PlayAgain), $"{state}");
            Hand.Wait(1);
            Hand.Tap("Home");
            Assert.Equal((before.wentHome + 1, before.playedAgain), (wentHome, playedAgain));
            // The model is shown again because the tap on Home has already used up its one way
            // out. The second showing is left by the primary button, which must lead to PlayAgain
            // whatever its label says.
            TryShowTournament(model, GoHome, PlayAgain);
            Hand.Wait(1);
            Assert.Equal(model.PrimaryAction, Page().PrimaryLabel.Text);
            Hand.Tap("Primary");
            Assert.Equal(before.playedAgain + 1, playedAgain);
        }
        // Checked after the whole loop, so a warning from any of the states fails the test.
        Assert.DoesNotContain(app.Log.Lines, line => line.Level >= LogLevel.Warning);
    }

    static ResultPrototypeLayout Page() => (ResultPrototypeLayout)Find.First<ResultReferenceView>()!.Look;

    void GoHome() => wentHome++;

    void PlayAgain() => playedAgain++;

    void Show(Popup.ResultData data)
    {
        // TryShow returns false while the scene loads, so it is repeated until it succeeds. The
        // extra frame lets the page take over the model before a test reads it.
        Hand.WaitUntil(() => TryShow(data, 7, GoHome, PlayAgain));
        Hand.Frame();
    }
}
