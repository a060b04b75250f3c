using static LudoMivel.Game.LudoMivelAAAMatchFlowPresenter;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Host = LudoMivel.Game.LudoMivelAAAMatchFlowSceneRuntime;
using Roster = LudoMivel.Game.LudoMivelAAAMatchFlowLiveRoster;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>The real sheet over the real home.</summary>
public sealed class MatchFlowSheetTests : IDisposable
{
    readonly WholeApp app = new();

    static MatchflowReferenceView? Page => Find.First<MatchflowReferenceView>();

    static string Names =>
        string.Join(',', Page!.Seats.Where(seat => seat.Row.Active).Select(seat => seat.Name.Text));

    public void Dispose() => app.Dispose();

    void Open(string language = "en")
    {
        app.SignIn("Awa", language: language);
        app.Open(SceneNames.Home);
        Hand.Wait(0.2);
    }

    static void Stage(FlowMode mode, StageId stage, string status = "")
    {
        ShowStage(mode, stage, "D 100", status);
        Hand.Wait(0.2);
    }

    static void Seat(FlowMode mode, string id = "77", string avatar = "avatar_2") => Roster.Capture(mode, new()
    {
        players =
        [
            new() { is_local = true, user_id = "1", display_name = "Awa", seat_no = 1 },
            new() { user_id = id, display_name = $"N{id}", seat_no = 2, avatar_id = avatar, country_code = "ng" },
        ],
    });

    [Fact]
    public void A_cup_run_is_announced_under_the_cups_name_in_its_country()
    {
        app.SignIn("Chidi", "NG");
        app.Open(SceneNames.Home);
        Hand.Wait(0.2);
        Stage(FlowMode.Cup, StageId.Search);
        Assert.Equal("Checking your entry for Duruz Evi.", Page!.Description.Text);
    }

    [Fact]
    public void Seats_fill_and_the_next_search_begins_with_an_empty_table()
    {
        Open();
        // Asked twice before the scene is there: the later request is shown, on one sheet.
        ShowStage(FlowMode.Arena, StageId.Search, "D 5", "");
        Stage(FlowMode.Duel, StageId.Search);
        Assert.Single(App.Scenes.All, scene => scene.Name == Host.SceneName);
        Assert.Equal(("Awa,Opponent", "1 of 2 players"), (Names, Page!.Prototype.RosterCount.Text));

        Seat(FlowMode.Duel);
        Stage(FlowMode.Duel, StageId.Found);
        var rival = Page.Seats[1];
        Assert.Equal(("Awa,N77", "Nigeria", true), (Names, rival.Country.Text, rival.Photo.Enabled));
        Assert.False(Page.Cancel.Node.Active);

        Stage(FlowMode.Duel, StageId.Refund, "Tap Cancel to retry.");
        Assert.Equal(("Tap Cancel to retry.", true), (Page.Description.Text, Page.Cancel.Node.Active));

        Hide(Mode.Arena);
        Assert.NotNull(Page);
        Hide(Mode.Duel);
        Assert.Null(Page);
        Roster.Clear(FlowMode.Duel);
        Stage(FlowMode.Duel, StageId.Search);
        Assert.Equal(("Awa,Opponent", "Searching", false), (Names, rival.Badge.Text, rival.Photo.Enabled));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_strangers_avatar_id_is_no_path_and_an_address_is_asked_for_once()
    {
        Open();
        Seat(FlowMode.Duel, avatar: "Brand/mivel");
        Stage(FlowMode.Duel, StageId.Found);
        Assert.False(Page!.Seats[1].Photo.Enabled);
        Seat(FlowMode.Duel, avatar: "/no/such/face.png");
        for (var i = 0; i < 3; i++) Stage(FlowMode.Duel, StageId.Found);
        Assert.Single(app.Log.Lines, line => line.Text.Contains("Avatar load failed. row=1"));
    }

    [Fact]
    public void Cancel_reaches_the_flow_that_has_the_sheet_once()
    {
        Open();
        List<Mode> cancelled = [];
        foreach (var mode in (Mode[])[Mode.Duel, Mode.Arena, Mode.EliteDuel])
            SetCancelHandler(mode, () => cancelled.Add(mode));
        foreach (var mode in (FlowMode[])[FlowMode.Arena, FlowMode.EliteArena, FlowMode.Duel])
        {
            Stage(mode, StageId.Search);
            Hand.Tap("Cancel");
        }
        Assert.Equal([Mode.Arena, Mode.EliteDuel, Mode.Duel], cancelled);
    }

    [Fact]
    public void What_was_given_up_stays_closed_for_its_time_or_until_a_fresh_search()
    {
        Open();
        SuppressTemporaryReopen(Mode.Duel, 1);
        Stage(FlowMode.Duel, StageId.Search);
        Assert.Null(Page);
        Hand.Wait(1);
        Stage(FlowMode.Duel, StageId.Search);
        Assert.NotNull(Page);

        TerminatePreStartFlow("test");
        Stage(FlowMode.Duel, StageId.Sync);
        Assert.Null(Page);
        Stage(FlowMode.Duel, StageId.Search);
        Assert.NotNull(Page);

        Show(Mode.Duel, "Duel", "", " Please sign in. ");
        Assert.Null(Page);
        Hand.WaitFor("Please sign in.");
    }

    [Theory]
    [InlineData("plays", "Combat"), InlineData("cancelled", ""), InlineData("back", ""), InlineData("late", "Combat")]
    public void A_solo_run_starts_once_unless_the_player_leaves(string story, string expected)
    {
        Open();
        if (story == "late") App.Scenes.Delays[Host.SceneName] = double.PositiveInfinity;
        var started = "";
        ShowSoloRun(FlowMode.Cup, () => started += "Cup", "Free");
        ShowSoloRun(FlowMode.Combat, () => started += "Combat", "Free");
        Stage(FlowMode.Duel, StageId.Search);
        if (story != "late") Assert.Equal(("Global Combat", "Awa"), (Page!.Title.Text, Names));
        if (story == "cancelled") Hand.Tap("Cancel");
        if (story == "back") Hand.Back();
        Hand.Wait(2);
        Assert.Equal("", started);
        Hand.Wait(1);
        Assert.Equal(expected, started);
    }

    [Fact]
    public void The_sheet_outlives_its_scene_only_when_it_is_handed_over()
    {
        Open();
        ShowSoloRun(FlowMode.Cup, () => App.Scenes.Load(SceneNames.Home), "");
        Hand.Wait(3.3);
        Assert.Null(Page);

        Stage(FlowMode.Arena, StageId.Search);
        Assert.True(Host.PersistAcrossGameplayLoad());
        App.Scenes.Load(SceneNames.Login);
        Hand.Wait(0.1);
        Assert.True(Host.IsAuthoredDirectPanel(Page!.Node.Root));
        Host.UnloadIfLoaded();
        Hand.Wait(0.1);
        Assert.Null(Find.Any(Host.PanelName));
    }

    [Fact]
    public void Every_mode_and_stage_has_its_French()
    {
        Open("fr");
        var before = French.Missing().ToList();
        foreach (var mode in Enum.GetValues<FlowMode>())
            foreach (var stage in Enum.GetValues<StageId>())
            {
                SampleTable.Show(mode, stage);
                Hand.Wait(0.11);
                Assert.Empty(French.Missing().Except(before));
            }
    }
}
