namespace LudoMivel.Rooms.Tests;

/// <summary>A small shared object: whose turn it is, scores, names, a clock, one call each way.</summary>
sealed class Table
{
    public readonly SharedObject Shared = new();
    public readonly SharedInt Turn;
    public readonly SharedInts Scores;
    public readonly SharedTexts Names;
    public readonly SharedTimer Clock;
    public readonly RemoteCall<(int Seat, int Step)> Play;
    public readonly RemoteCall<Move> Moved;

    public readonly List<string> Played = [];
    public readonly List<string> Seen = [];
    public int Ticks;

    public record struct Move(int Seat, int Step, string Note);

    public Table()
    {
        Turn = Shared.Int(nameof(Turn));
        Scores = Shared.Ints(4, first: 1, nameof(Scores));
        Names = Shared.Texts(4, 8, first: 1, nameof(Names));
        Clock = Shared.Timer(nameof(Clock));
        Play = Shared.ToHolder<(int Seat, int Step)>((play, by) =>
        {
            Played.Add($"{play.Seat}:{play.Step} by {by.Player}{by.UserId}{(by.IsLocal ? " local" : "")}");
            Scores[play.Seat] += play.Step;
            Moved!.Send(new(play.Seat, play.Step, $"#{Played.Count}"));
        });
        Moved = Shared.ToAll<Move>((move, by) => Seen.Add($"{move.Seat}:{move.Step}{move.Note}"));
        Shared.Ticked += () => Ticks++;
    }
}
