namespace LudoMivel.Game;

// The board: a token's steps count from its seat's start cell, the track's cells are the same for everybody.
public sealed partial class LudoMatchState
{
    public const int MATCH_MODE_NONE = 0, MATCH_MODE_DUEL = 1, MATCH_MODE_ARENA = 2;
    public const int BOTTOM_SEAT = 1, TOP_SEAT = 2, RIGHT_SEAT = 3, LEFT_SEAT = 4;

    /// <summary>The highest step on which a token captures or is captured.</summary>
    public const int KILLABLE_MAIN_TRACK_LAST = 51;

    public const int MAIN_TRACK_LAST = 52;
    public const int FINISH_STEP = 57;

    /// <summary>The seats in their turn order, which runs with the track.</summary>
    public static ReadOnlySpan<int> DuelSeats => [BOTTOM_SEAT, TOP_SEAT];

    public static ReadOnlySpan<int> ArenaSeats => [BOTTOM_SEAT, LEFT_SEAT, TOP_SEAT, RIGHT_SEAT];

    public static ReadOnlySpan<int> SafeAbsoluteCells => [1, 9, 14, 22, 27, 35, 40, 48];

    public static int GetSeatStartOffset(int seat) => seat switch
    {
        TOP_SEAT => 26,
        RIGHT_SEAT => 39,
        LEFT_SEAT => 13,
        _ => 0,
    };

    /// <summary>The track's cell 1 to 52 under a step, or -1 off the track.</summary>
    public static int ConvertSeatStepToAbsoluteMainTrackCell(int seat, int step) =>
        step is >= 1 and <= MAIN_TRACK_LAST ? (step - 1 + GetSeatStartOffset(seat)) % MAIN_TRACK_LAST + 1 : -1;

    public static bool IsMainTrackStepForKill(int step) => step is >= 1 and <= KILLABLE_MAIN_TRACK_LAST;

    /// <summary>The track's cell on which a token captures or is captured, or -1.</summary>
    public static int KillableCell(int seat, int step) =>
        IsMainTrackStepForKill(step) ? ConvertSeatStepToAbsoluteMainTrackCell(seat, step) : -1;

    public static bool IsSafeAbsoluteCell(int cell) => SafeAbsoluteCells.Contains(cell);

    public ReadOnlySpan<int> GetSeatsForCurrentMode() =>
        data.MatchMode == MATCH_MODE_DUEL || data.MatchMode != MATCH_MODE_ARENA && Facts.MaxPlayers < 4
            ? DuelSeats
            : ArenaSeats;

    public int CountSeatTokensAtAbsoluteCell(int seat, int cell)
    {
        var count = 0;
        for (var token = 0; token < 4; token++)
            if (IsTokenAt(seat, token, cell)) count++;
        return count;
    }

    /// <summary>1 for a seat or token that does not exist.</summary>
    public int GetSeatTokenStep(int seat, int token) => IsToken(seat, token) ? data.TokenStep[At(seat, token)] : 1;

    public int GetSeatTokenScore(int seat, int token) => IsToken(seat, token) ? data.TokenScore[At(seat, token)] : 0;

    /// <summary>By which seats are ranked.</summary>
    public int GetSeatTotalScore(int seat)
    {
        var score = 0;
        for (var token = 0; token < 4; token++) score += GetSeatTokenScore(seat, token);
        return score;
    }

    bool IsTokenAt(int seat, int token, int cell) =>
        GetSeatTokenStep(seat, token) is var step && IsMainTrackStepForKill(step)
        && ConvertSeatStepToAbsoluteMainTrackCell(seat, step) == cell;

    bool IsHome(int seat)
    {
        for (var token = 0; token < 4; token++)
            if (GetSeatTokenStep(seat, token) < FINISH_STEP) return false;
        return true;
    }

    void SetToken(int seat, int token, int step, int score)
    {
        data.TokenStep[At(seat, token)] = Math.Clamp(step, 0, FINISH_STEP);
        data.TokenScore[At(seat, token)] = Math.Max(0, score);
    }

    static bool IsSeat(int seat) => seat is >= 1 and <= 4;
    static bool IsToken(int seat, int token) => IsSeat(seat) && token is >= 0 and <= 3;
    static int At(int seat, int token) => (seat - 1) * 4 + token;
}
