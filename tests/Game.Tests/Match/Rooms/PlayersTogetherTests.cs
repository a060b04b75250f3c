using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests.MatchArea;

public class PlayersTogetherTests
{
    [Fact]
    public void Four_apps_meet_at_a_relay_in_memory_on_one_clock()
    {
        using var players = new SeveralPlayers("Ada", "Ben", "Cee", "Dan");
        var relay = new MemoryNetwork(players.Time);
        foreach (var player in players.All)
        {
            var name = player.Name;
            player.Do(() =>
            {
                RoomRunner.Network = relay;
                App.Scenes.Show("Play", _ => new Node("Match").Add<Match>());
                new Node("Runner").Add<RoomRunner>().StartRoom(new() { Room = "table", UserId = name, Players = 4 });
                Hand.WaitUntil(() => Find.First<Match>()!.IsValid);
            });
        }
        players["Ada"].Do(() => Find.First<Match>()!.Turn.Value = 3);
        players["Dan"].Do(() => Hand.WaitUntil(() => Find.First<Match>()!.Turn.Value == 3));
        Assert.All(players.All, player => Assert.Equal(4, player.Ask(() => Find.First<RoomRunner>()!.Players.Count)));
    }

    sealed class Match : RoomObject
    {
        public readonly SharedInt Turn;

        public Match() => Turn = Shared.Int(nameof(Turn));
    }
}
