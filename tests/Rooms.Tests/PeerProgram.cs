namespace LudoMivel.Rooms.Tests;

/// <summary>
/// A player in a process of its own: joins a room, tells each change of what it sees in a line, plays a step for each
/// line it is given, and leaves when there are no more.
/// </summary>
static class PeerProgram
{
    static int Main(string[] args)
    {
        if (args is not [var address, var room, var ticket, var keepSeconds]) return 2;
        var table = new Table();
        var peer = new RoomClient(new RelayNetwork(new(address)));
        peer.Start(new() { Room = room, Ticket = ticket, KeepEmptyRoom = TimeSpan.FromSeconds(int.Parse(keepSeconds)) },
            table.Shared);

        var steps = new System.Collections.Concurrent.BlockingCollection<int>();
        new Thread(() =>
        {
            while (Console.ReadLine() is { } line) steps.Add(int.Parse(line));
            steps.CompleteAdding();
        })
        { IsBackground = true }.Start();

        var told = "";
        while (!steps.IsCompleted)
        {
            peer.Pump();
            if (table.Shared.IsValid)
            {
                while (steps.TryTake(out var step)) table.Play.Send((1, step));
                var now = $"player {peer.LocalPlayer} of {peer.Players.Count}{(peer.IsHolder ? " holds" : "")}"
                    + $", score {table.Scores[1]}";
                if (now != told) Console.WriteLine(told = now);
            }
            Thread.Sleep(5);
        }
        peer.Close();
        return 0;
    }
}
