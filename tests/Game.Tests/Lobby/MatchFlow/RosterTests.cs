using static LudoMivel.Game.LudoMivelAAAMatchFlowLiveRoster;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class RosterTests : IDisposable
{
    readonly TestApp app = new();

    public RosterTests() => SignedIn.As(1, name: "Awa");

    public void Dispose() => app.Dispose();

    /// <summary>Players as "id@seat"; 1 is the local one, and seat 0 is none.</summary>
    static MatchmakingResponse Reply(string players) => new()
    {
        players =
        [
            .. players.Split(' ').Select(player => player.Split('@')).Select(parts => new MatchmakingPlayerData
            {
                user_id = parts[0],
                display_name = parts[0] == "1" ? "Awa" : $"N{parts[0]}",
                seat_no = int.Parse(parts[1]),
                seat_hint = -1,
            }),
        ],
    };

    [Theory]
    [InlineData(FlowMode.Duel, "1@1;2@1 1@2", "You 2,N2 1", true)]
    [InlineData(FlowMode.Duel, "1@1;1@2 2@1", "You 2,N2 1", true)]
    [InlineData(FlowMode.Duel, "1@0 2@0;1@0 2@0", "You 1,N2 2", true)]
    [InlineData(FlowMode.Arena, "1@1 2@2;2@1 3@2 4@3 1@4", "You 4,N2 1,N3 2,N4 3", true)]
    [InlineData(FlowMode.Arena, "1@0 2@0;1@0 2@0 3@0", "You 1,N2 2,N3 3,Player 4 for", false)]
    [InlineData(FlowMode.Arena, "1@1 2@2 3@3;1@1 3@2 4@3", "You 1,N3 2,N4 3,Player 4 for", false)]
    public void Everybody_keeps_their_own_row_however_the_seats_change(FlowMode mode, string replies, string rows,
        bool matched)
    {
        foreach (var reply in replies.Split(';')) Capture(mode, Reply(reply));
        Assert.Equal(rows,
            string.Join(',', ResolveSeats(mode, null).Select(row => $"{row.Name} {row.Subtitle.Split(' ')[1]}")));
        Assert.Equal(matched, HasMatchedAuthority(mode));
    }

    [Fact]
    public void A_stage_needs_evidence_and_is_never_taken_back()
    {
        Assert.Equal(StageId.Search, SanitizeStage(FlowMode.Duel, StageId.Found));
        Capture(FlowMode.Duel, Reply("1@1 2@2"));
        Assert.Equal(StageId.Found, SanitizeStage(FlowMode.Duel, StageId.Found));
        SetGameplaySyncState(FlowMode.Duel, ready: 1, required: 0);
        Assert.Equal(StageId.Sync, SanitizeStage(FlowMode.Duel, StageId.Start));
        Assert.Equal(StageId.Sync, SanitizeStage(FlowMode.Duel, StageId.Search));
        Assert.Equal(StageId.Refund, SanitizeStage(FlowMode.Duel, StageId.Refund));
        SetGameplaySyncState(FlowMode.Duel, ready: 9, required: 9);
        Assert.Equal(StageId.Start, SanitizeStage(FlowMode.Duel, StageId.Start));
        Clear(FlowMode.Duel);
        Assert.Equal(StageId.Search, SanitizeStage(FlowMode.Duel, StageId.Search));
    }

    [Theory]
    [InlineData(FlowMode.Duel, "Searching... 19s remaining.", StageId.Start)]
    [InlineData(FlowMode.Duel, "Refund in 3s", StageId.Refund)]
    [InlineData(FlowMode.Arena, "Arena filled", StageId.Found)]
    [InlineData(FlowMode.Cup, "loading event config", StageId.Sync)]
    [InlineData(FlowMode.Cup, "not ready", StageId.Search)]
    public void Words_are_taken_for_a_stage(FlowMode mode, string status, StageId stage) =>
        Assert.Equal(stage, InferStage(mode, null, status));
}
