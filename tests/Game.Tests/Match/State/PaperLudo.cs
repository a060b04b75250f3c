namespace LudoMivel.Game.Tests;

/// <summary>
/// Ludo as the rule sheet tells it, kept on paper beside a match. It is told what happens at the table: what was rolled
/// and moved, who slept, left or is away, and when time was up. All else it works out.
/// </summary>
sealed class PaperLudo
{
    const int Track = 52, Column = 51, Home = 56;

    // Where each seat enters the round track.
    static readonly Dictionary<int, int> Entry = new() { [1] = 0, [4] = 13, [2] = 26, [3] = 39 };

    // The start cells, and eight further on from each.
    static readonly HashSet<int> Safe = [0, 8, 13, 21, 26, 34, 39, 47];

    public sealed class Token
    {
        public int Way, Score;
    }

    readonly bool isDuel;
    readonly List<int> order;
    readonly HashSet<int> away = [], gone = [];
    readonly Dictionary<int, int> sleeps = [];
    List<int>? lastRound;
    int turnsLeft = -1;

    /// <param name="isDuel">Two seats, and the match is over as soon as one is given up.</param>
    /// <param name="order">The seats that are taken, in the order in which they play.</param>
    public PaperLudo(bool isDuel, IEnumerable<int> order)
    {
        this.isDuel = isDuel;
        this.order = [.. order];
        Turn = this.order[0];
        foreach (var seat in this.order)
        {
            Tokens[seat] = [new(), new(), new(), new()];
            Turns[seat] = sleeps[seat] = 0;
        }
    }

    public Dictionary<int, Token[]> Tokens { get; } = [];
    public Dictionary<int, int> Turns { get; } = [];
    public int Turn { get; private set; }
    public int Die { get; private set; }
    public int Sixes { get; private set; }
    public bool Over { get; private set; }

    public bool IsGone(int seat) => gone.Contains(seat);

    public void Roll(int die)
    {
        Sixes = die == 6 ? Sixes + 1 : 0;
        if (Sixes == 3)
        {
            EndTurn(again: false);
            return;
        }
        Die = die;
        if (Array.TrueForAll(Tokens[Turn], token => token.Way + die > Home)) EndTurn(again: die == 6);
    }

    /// <summary>Moves by the die; says whether it captured and whether the token came home.</summary>
    public (bool Captured, bool CameHome) Move(int token)
    {
        var moved = Tokens[Turn][token];
        moved.Way += Die;
        moved.Score += Die;
        var home = moved.Way == Home;
        if (home) moved.Score *= 2;
        var captured = Capture(moved.Way);
        EndTurn(again: Die == 6 || captured || home);
        return (captured, home);
    }

    public void Sleep()
    {
        Sixes = 0;
        if (turnsLeft < 1 && ++sleeps[Turn] == 3) Leave(Turn);
        else EndTurn(again: false);
    }

    /// <summary>For good.</summary>
    public void Leave(int seat)
    {
        gone.Add(seat);
        Die = 0;
        if (isDuel) Over = true;
        else if (StillPlaying.Count() < 2) FinishWithLast();
        else if (seat == Turn) EndTurn(again: false);
    }

    /// <summary>For a while. A turn of the last round is not waited for.</summary>
    public void GoAway(int seat)
    {
        away.Add(seat);
        if (lastRound != null && seat == Turn && !Over) Pass();
    }

    public void ComeBack(int seat) => away.Remove(seat);

    /// <summary>The round is played to its end: whoever comes after the seat on turn has one turn left.</summary>
    public void TimeIsUp()
    {
        var at = order.IndexOf(Turn);
        lastRound = [.. order.Skip(at + 1).Where(seat => IsPresent(seat) && !IsHome(seat))];
        if (!IsPresent(Turn)) Pass();
    }

    bool IsHome(int seat) => Array.TrueForAll(Tokens[seat], token => token.Way == Home);
    bool IsPresent(int seat) => !gone.Contains(seat) && !away.Contains(seat);
    IEnumerable<int> StillPlaying => order.Where(seat => !gone.Contains(seat));

    void EndTurn(bool again)
    {
        if (Over) Assert.Fail("Somebody played on after the end.");
        Turns[Turn]++;
        Die = 0;
        if (turnsLeft > 0) Over = --turnsLeft == 0;
        else if (StillPlaying.Count() < 2) FinishWithLast();
        else if (!again || IsHome(Turn)) Pass();
    }

    void Pass()
    {
        Sixes = Die = 0;
        var at = order.IndexOf(Turn);
        var next = order.Skip(at + 1).Concat(order.Take(at + 1))
            .Where(seat => !gone.Contains(seat) && !IsHome(seat))
            .FirstOrDefault(seat => lastRound is null || lastRound.Contains(seat) && IsPresent(seat));
        lastRound?.Remove(next);
        if (next == 0) Over = true;
        else Turn = next;
    }

    /// <summary>
    /// The last player plays the turn out, or gets it and one more. With nobody to wait for, it is over.
    /// </summary>
    void FinishWithLast()
    {
        if (order.Where(IsPresent).ToArray() is not [var last] || IsHome(last))
        {
            Over = true;
            return;
        }
        turnsLeft = last == Turn ? 1 : 2;
        if (last != Turn) Sixes = Die = 0;
        Turn = last;
    }

    bool Capture(int way)
    {
        if (way >= Column || Safe.Contains(Cell(Turn, way))) return false;
        var captured = false;
        foreach (var seat in StillPlaying.Where(seat => seat != Turn))
        {
            // Two of a colour guard each other.
            var there =
                Tokens[seat].Where(token => token.Way < Column && Cell(seat, token.Way) == Cell(Turn, way)).ToArray();
            if (there is not [var alone]) continue;
            (alone.Way, alone.Score) = (0, 0);
            captured = true;
        }
        return captured;
    }

    static int Cell(int seat, int way) => (Entry[seat] + way) % Track;
}
