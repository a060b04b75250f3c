using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class RoomRunnerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("ludomivel-test").FullName;
    readonly Recorder heard = new();

    public RoomRunnerTests()
    {
        App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = folder });
        RoomRunner.Network = new MemoryNetwork(new AppTime());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task The_scenes_object_lives_from_the_start_to_the_end_of_its_runner(bool alone)
    {
        var match = App.Scenes.Show("Play", _ => new Node("Match").Add<Match>()).Roots[0].Get<Match>()!;
        var runner = match.Node.Add<RoomRunner>();
        runner.Listener = heard;

        var result = runner.StartRoom(new() { Room = "r", SinglePlayer = alone, UserId = "7" });
        Assert.False(match.IsValid);
        Step(61);
        Assert.Equal(StopReason.Ok, await result);
        Assert.True(match.IsValid && match.IsHolder && runner.IsLeader && runner.HasPlayer(1));
        Assert.InRange(match.Ticks.Value, 48, 51);
        Assert.InRange(runner.RoundTripSeconds, 0.001, 0.1);

        runner.Destroy();
        Step(1);
        Assert.False(match.IsValid);
        Assert.Equal(["connected", "joined 1", "shut down ClosedHere"], heard.Notices);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static void Step(int frames)
    {
        for (; frames > 0; frames--)
        {
            App.Clock.Advance(1 / 60.0);
            App.Frame.Step();
        }
    }

    sealed class Match : RoomObject
    {
        public readonly SharedInt Ticks;

        public Match() => Ticks = Shared.Int(nameof(Ticks));

        protected override void OnTick() => Ticks.Value++;
    }

    sealed class Recorder : IRoomListener
    {
        public readonly List<string> Notices = [];

        public void PlayerJoined(RoomRunner runner, int player) => Notices.Add($"joined {player}");
        public void PlayerLeft(RoomRunner runner, int player) => Notices.Add($"left {player}");
        public void ConnectedToServer(RoomRunner runner) => Notices.Add("connected");
        public void DisconnectedFromServer(RoomRunner runner, StopReason reason) =>
            Notices.Add($"disconnected {reason}");
        public void ShutDown(RoomRunner runner, StopReason reason) => Notices.Add($"shut down {reason}");
        public void ConnectFailed(RoomRunner runner, StopReason reason) => Notices.Add($"failed {reason}");
    }
}
