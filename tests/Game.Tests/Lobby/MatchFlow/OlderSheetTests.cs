using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>Sheets and cards that live outside the match-flow scene.</summary>
public sealed class OlderSheetTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static string Text(Node parent, string name) => MatchflowReferenceView.FindText(parent, name)!.Text;

    static Node Sheet()
    {
        var panel = App.Scenes.Show("Elsewhere", _ => MatchFlowScene.BuildPanel()).Roots[0];
        panel.Active = true;
        return panel;
    }

    [Fact]
    public void The_seat_section_follows_the_count_and_mends_itself()
    {
        var panel = Sheet();
        var (list, last) = (panel.FindBelow("MatchFlowSeatList")!, panel.FindBelow("MatchFlowSeatRow_3")!);
        list.High(2 * 122 + 14);
        LudoMivelAAAMatchFlowSeatActivationGuard.Ensure(panel, 9);
        app.Step(10);
        Assert.Equal(4 * 122 * 0.9f + 3 * 14 * 0.65f, list.Box.Height, 0.1f);

        LudoMivelAAAMatchFlowSeatActivationGuard.Ensure(panel, 2);
        app.Step(10);
        last.Get<FadeGroup>()!.Alpha = 1;
        app.Step(10);
        Assert.Equal((258, true, 0), (list.Box.Height, last.Active, last.Get<FadeGroup>()!.Alpha));
    }

    [Theory]
    [InlineData(FlowMode.Arena, 4, "4P"), InlineData(FlowMode.Cup, 1, "RUN"), InlineData(FlowMode.EliteDuel, 2, "1V1")]
    public void The_compact_look_reads_the_mode_from_the_title(FlowMode mode, int rows, string badge)
    {
        var panel = Sheet();
        LudoMivelAAAMatchFlowViewBinder.Apply(panel, mode, Resolve(mode, StageId.Search, ""), "");
        panel.Add<LudoMivelAAAMatchFlowCompactRuntimeGuard>();
        Assert.Equal(rows, panel.FindBelow("MatchFlowSeatList")!.Children.Count(row => row.Active));
        Assert.Equal(badge, Text(panel, "Emoji"));
    }

    [Theory]
    [InlineData("1v1 for 250", "Waiting", "Finding Opponent|")]
    [InlineData("Arena", " go! ", "Starting Match|GO!")]
    [InlineData("Arena found", "Preparing", "Arena Ready|")]
    public void The_matchmaking_card_counts_down_only_on_a_whole_value(string title, string status, string shown)
    {
        var overlay = Stage.Canvas("Canvas").Filled("MatchmakingOverlay").Hidden();
        var back = overlay.Item("BackButton").Tappable();
        var controller = overlay.Add<MatchmakingOverlayController>();
        controller.Show(title, "", status);
        Assert.Equal((true, false, 1), (overlay.Active, back.Node.Active, overlay.ChildCount));

        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;
        controller.Show(title, "", status);
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        Assert.Equal(shown, $"{Text(overlay, "Title")}|{Text(overlay, "CountdownText")}");
    }
}
