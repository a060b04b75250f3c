/*
 * Lists the board's sounds, each as a name, a peak and a recipe that runs only when the program
 * calls Make. A recipe opens a Clip of fixed length, adds voices at their start times and, where
 * it has a room, puts the mix into it last, so that all its voices get the echo. Save scales the
 * result to the cue's peak, so the gains here only weigh voices against each other.
 */
using static LudoMivel.Sounds.Voices;

namespace LudoMivel.Sounds;

/// <summary>What the board sounds like: wood on wood, and a few notes for what matters.</summary>
static class BoardCues
{
    public static readonly Cue[] All =
    [
        new("diceRoll", 0.6, DiceRoll),
        new("tokenMove", 0.4, () => new Clip(0.11).Add(0, 1, Knock(620, 0.011)).Add(0, 0.5, Balafon(72, 0.25))),
        new("tokenKilled", 0.6, TokenKilled),
        new("tokenFinish", 0.55, TokenFinish),
        new("playerTurn", 0.45, () => new Clip(0.8).Add(0, 0.8, Balafon(72)).Add(0.1, 1, Balafon(79, 1.3)).InRoom(0.2)),
        new("opponentTurn", 0.26, () => new Clip(0.4).Add(0, 1, Balafon(67, 0.9)).InRoom(0.15)),
        new("turnTimerWarning", 0.45, TurnTimerWarning),
        new("playerLeft", 0.4, () => new Clip(0.9).Add(0, 1, Balafon(72)).Add(0.13, 0.9, Balafon(69))
            .Add(0.26, 0.8, Balafon(65, 1.2)).InRoom(0.2)),
        new("gameOver", 0.5, GameOver),
        new("win", 0.6, Win),
        new("lose", 0.42, Lose),
    ];

    /// <summary>A die in a wooden cup, then on the board, its knocks coming closer and dying away.</summary>
    static Clip DiceRoll()
    {
        var clip = new Clip(0.75);
        // The seed is fixed, so each run gives the same roll; one more draw, or another order of
        // draws, changes the knocks after it.
        var chance = new Random(6);
        var at = 0.0;
        for (var i = 0; at < 0.62; i++)
        {
            // Every third knock is a strong one. Half a second in, the fade is 1 - 0.4 = 0.6,
            // which leaves a weak knock 0.36.
            var loud = (i % 3 == 0 ? 1 : 0.6) * (1 - at * 0.8);
            clip.Add(at, loud, Knock(780 + chance.Next(900), 0.009 + 0.004 * chance.NextDouble()));
            // The gap is 48 to 84 ms at the start and about 26 to 41 ms near the end; the added 12
            // ms keep it from closing up.
            at += 0.06 * (1 - at) * (0.6 + 0.6 * chance.NextDouble()) + 0.012;
        }
        return clip.Add(0.64, 0.7, Knock(560, 0.014)).InRoom(0.08);
    }

    /// <summary>
    /// The slide ends at pitch 58, and the bar struck at 0.3 s, shortly before it is over, takes up
    /// that same pitch.
    /// </summary>
    static Clip TokenKilled() => new Clip(1)
        .Add(0, 1, Knock(240, 0.04))
        .Add(0, 0.5, Knock(1300, 0.01))
        .Add(0.03, 0.45, Slide(82, 58, 0.34))
        .Add(0.3, 0.5, Balafon(58, 1))
        .InRoom(0.15);

    static Clip TokenFinish()
    {
        var clip = new Clip(1.5);
        double[] notes = [77, 81, 84, 89];
        for (var i = 0; i < notes.Length; i++) clip.Add(i * 0.08, 0.9, Balafon(notes[i], 1.2));
        return clip.Add(0.32, 0.4, Bell(96)).InRoom(0.3);
    }

    /// <summary>One beat for each of a turn's last three seconds.</summary>
    static Clip TurnTimerWarning() => new Clip(2.4)
        .Add(0, 0.75, Balafon(84, 0.6)).Add(0.1, 0.5, Balafon(84, 0.4))
        .Add(1, 0.85, Balafon(84, 0.6)).Add(1.1, 0.6, Balafon(84, 0.4))
        .Add(2, 1, Balafon(89, 0.8)).Add(2.1, 0.8, Balafon(89, 0.6));

    static Clip GameOver()
    {
        var clip = new Clip(2);
        double[] chord = [53, 60, 65, 69, 72];
        for (var i = 0; i < chord.Length; i++) clip.Add(i * 0.045, 0.8, Kora(chord[i], 0.8));
        return clip.Add(0, 0.5, Knock(130, 0.07)).Add(0.3, 0.5, Balafon(77, 1.5)).InRoom(0.3);
    }

    static Clip Win()
    {
        var clip = new Clip(3.2);
        (double At, double Pitch)[] tune =
            [(0, 72), (0.14, 77), (0.28, 81), (0.42, 84), (0.7, 81), (0.84, 84), (1.12, 89)];
        foreach (var (at, pitch) in tune)
            clip.Add(at, 0.9, Balafon(pitch, 1.3)).Add(at, 0.45, Balafon(pitch - 12, 1.3));
        foreach (var pitch in (double[])[53, 60, 65, 69])
            clip.Add(0, 0.3, Kora(pitch, 0.7)).Add(1.12, 0.5, Kora(pitch, 1));
        // The steps above 96 are 0, 6, 12, 3, 9 and 15: two climbs of three, the second 3
        // semitones higher.
        for (var i = 0; i < 6; i++) clip.Add(1.2 + i * 0.09, 0.16, Bell(96 + i % 3 * 5 + i, 0.6));
        return clip.InRoom(0.3);
    }

    /// <summary>
    /// The falling notes are 0.24 s apart; the closing chord comes 0.06 s later than that step
    /// would put it.
    /// </summary>
    static Clip Lose() => new Clip(2.2)
        .Add(0, 0.8, Kora(69, 0.7)).Add(0.24, 0.8, Kora(67, 0.7)).Add(0.48, 0.8, Kora(65, 0.7))
        .Add(0.78, 0.9, Kora(60, 1)).Add(0.78, 0.6, Kora(50, 1)).Add(0.82, 0.4, Kora(57, 1))
        .InRoom(0.3);
}
