using System.Diagnostics;

namespace LudoMivel.Rooms.Tests;

public class SeparatePrograms(NetRelay relay) : IClassFixture<NetRelay>
{
    [Fact]
    public async Task Separate_programs_share_a_room_through_loss_return_and_emptiness()
    {
        using var ada = new Player(relay, "ada");
        await ada.Tells("player 1 of 1 holds, score 0");
        using var ben = new Player(relay, "ben");
        await ben.Tells("player 2 of 2, score 0");
        ben.Plays(6);
        await ada.Tells("player 1 of 2 holds, score 6");
        await ben.Tells("player 2 of 2, score 6");

        ada.Vanishes();
        await ben.Tells("player 2 of 1 holds, score 6");
        using var adaAgain = new Player(relay, "ada");
        await adaAgain.Tells("player 3 of 2, score 6");
        adaAgain.Plays(1);
        await adaAgain.Tells("player 3 of 2, score 7");

        ben.Vanishes();
        adaAgain.Leaves();
        using var late = new Player(relay, "ada");
        await late.Tells("player 4 of 1 holds, score 7");

    }

    [Fact]
    public async Task A_program_that_comes_too_late_finds_the_room_fresh()
    {
        using var first = new Player(relay, "ada", "brief", keepSeconds: 1);
        first.Plays(6);
        await first.Tells("player 1 of 1 holds, score 6");
        first.Leaves();
        relay.Until(() => !relay.Relay.OpenRooms.Contains("brief"));
        using var fresh = new Player(relay, "ben", "brief");
        await fresh.Tells("player 1 of 1 holds, score 0");
    }

    sealed class Player : IDisposable
    {
        readonly Process process;

        public Player(NetRelay relay, string user, string room = "far", int keepSeconds = 120)
        {
            string[] arguments = [typeof(PeerProgram).Assembly.Location, $"{relay.Address}", room,
                relay.Ticket(user, room), $"{keepSeconds}"];
            process = Process.Start(new ProcessStartInfo("dotnet", arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                // Killed, it would leave its debugger's pipes in the temp folder.
                Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
            })!;
        }

        public async Task Tells(string wanted)
        {
            var told = new List<string>();
            using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(1));
            try
            {
                while (await process.StandardOutput.ReadLineAsync(patience.Token) is { } line)
                {
                    if (line == wanted) return;
                    told.Add(line);
                }
            }
            catch (OperationCanceledException)
            {
            }
            Assert.Fail($"Never told \"{wanted}\", but: {string.Join(" | ", told)}");
        }

        public void Plays(int step) => process.StandardInput.WriteLine(step);

        public void Leaves()
        {
            process.StandardInput.Close();
            process.WaitForExit();
        }

        public void Vanishes()
        {
            process.Kill();
            process.WaitForExit();
        }

        public void Dispose()
        {
            if (!process.HasExited) process.Kill();
            process.Dispose();
        }
    }
}
