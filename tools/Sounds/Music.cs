/*
 * Holds the scores of the looping pieces; no sound is computed until the program calls Make on a
 * piece's cue. Piece.Make goes through each line bar by bar, turns a digit into a note of that
 * bar's chord and a letter into a step of the scale, and has the line's voice play it. A line with
 * fewer bars than there are chords starts over, so its count should divide theirs if the pattern
 * is to come out even at the loop.
 */
using static LudoMivel.Sounds.Voices;

namespace LudoMivel.Sounds;

/// <summary>
/// The four pieces, each with its own metre, key and tempo. All keys hold the notes of the interface's cues.
/// </summary>
static class Music
{
    /// <summary>
    /// The order matters only for the order of the files written: each piece draws its touch from a
    /// random row of its own.
    /// </summary>
    public static readonly Piece[] All = [Start(), Onboarding(), Home(), Match()];

    /// <summary>B flat major, rising: somebody opens the board.</summary>
    static Piece Start()
    {
        // A chord has five notes, the bass first, because the lines ask for digits 0 to 4; a
        // shorter one would throw when a missing note is played.
        double[] eFlat = [51, 58, 63, 67, 70], f = [53, 57, 60, 65, 72];
        // Eight bars of 16 pulses at 0.15 s make 19.2 s. In this scale e is 77, and h, the eighth
        // letter, starts over an octave up: 70 + 12 = 82. The bell's second bar is empty, which
        // rests it in every other bar.
        return new("musicStart", 0.191, 0.15, 16, [70, 72, 74, 75, 77, 79, 81],
            [[46, 58, 62, 65, 70], [45, 57, 60, 65, 69], [55, 58, 62, 67, 70], eFlat,
                [50, 58, 62, 65, 70], eFlat, [53, 58, 60, 65, 70], f],
            [
                new(pitch => Kora(pitch, 1.1), 0.8, "0.........0....."),
                new(pitch => Kora(pitch, 0.8), 0.4, "1.2.3.4...3.4...", "..1.2.3.4.....3."),
                new(pitch => Balafon(pitch, 1.4), 0.34,
                    "....e...f...h...", "i.......h.......", "....f...h...i...", "j.......i.......",
                    "....h...i...j...", "k...j...i...h...", "i.......f.......", "e.......g......."),
                new(pitch => Bell(pitch + 12, 0.9), 0.07, "..............4.", ""),
                new(_ => Rattle(), 0.05, "....x.......x..."),
            ]);
    }

    /// <summary>C major, a slow waltz with much air, to read and to write in.</summary>
    static Piece Onboarding()
    {
        double[] c = [48, 60, 64, 67, 72], am = [45, 60, 64, 69, 72], f = [53, 60, 65, 69, 72];
        double[] dm = [50, 62, 65, 69, 74], g = [55, 59, 62, 67, 71];
        // Sixteen bars of 6 pulses at 0.32 s make 30.72 s. The four plucked patterns go round four
        // times under one melody of sixteen bars, whose last is empty and leaves room before the
        // loop.
        return new("musicOnboarding", 0.17, 0.32, 6, [72, 74, 76, 77, 79, 81, 83],
            [c, [47, 59, 62, 67, 71], am, f, [52, 60, 64, 67, 72], f, dm, g,
                c, [52, 59, 64, 67, 71], am, f, dm, g, c, [55, 60, 62, 67, 74]],
            [
                new(pitch => Kora(pitch, 1.3), 0.8, "0....."),
                new(pitch => Kora(pitch, 1.1), 0.36, "..2.3.", "..1.32", "..2.4.", "..3.21"),
                new(pitch => Balafon(pitch, 1.8), 0.3,
                    "..c...", "b.....", "..c...", "a.....", "..e...", "f...e.", "d.....", "b.....",
                    "..e...", "g.....", "..h...", "f.....", "..f...", "e...d.", "c.....", ""),
            ]);
    }

    /// <summary>F major in twelve-eight: three verses of eight bars, the middle one half empty, so that it lasts.</summary>
    static Piece Home()
    {
        // The 58 stands twice in bFlat so that digits 1 to 4 still mean the upper notes; 0 and 1
        // then sound the same pitch.
        double[] f = [53, 60, 65, 69, 72], dm = [50, 57, 62, 65, 69], bFlat = [58, 58, 62, 65, 70];
        double[] c = [48, 55, 60, 64, 67], gm = [55, 58, 62, 67, 70], end = [48, 55, 60, 67, 72];
        // Twenty-four bars of 12 pulses at 0.25 s make 72 s. The melody and the rattle are written
        // out for all 24, so a bar added to the chords needs one in each of them too.
        return new("musicHome", 0.2, 0.25, 12, [65, 67, 69, 70, 72, 74, 76],
            [f, dm, bFlat, c, f, dm, gm, end,
                bFlat, [57, 57, 60, 65, 69], gm, [52, 55, 60, 64, 67], f, bFlat, gm, end,
                f, [57, 57, 60, 64, 69], bFlat, c, dm, bFlat, gm, end],
            [
                new(pitch => Kora(pitch, 1.1), 0.85, "0......0...."),
                new(pitch => Kora(pitch, 0.7), 0.34, "1.342.3142.3", "1.3.423.1432"),
                new(pitch => Balafon(pitch, 1.4), 0.3,
                    "......h.jl..", "...j..h.....", "......f.hk..", "...i..g.....",
                    "......h.jl..", "m..l..j.....", "...k.ih.....", "i.....e.....",
                    "", "......e.fh..", "f...........", "......e.g...",
                    "h.....j.....", "f..h..k.....", "...i..f.....", "e...........",
                    "...e..h.....", "......g.j...", "k..j..h.....", "......i.....",
                    "j..h..f.....", "......h.f...", "...d..f.....", "g.....i....."),
                new(_ => Rattle(), 0.05, [.. Times(8, "x.xx.xx.xx.x"), .. Times(8, "......x....."), .. Times(8, "x.xx.xx.xx.x")]),
            ]);
    }

    /// <summary>D minor over a bass that never sits down. The mallets ask, rest and answer.</summary>
    static Piece Match()
    {
        double[] dm = [50, 57, 62, 65, 69], bFlat = [46, 58, 62, 65, 70], c = [48, 55, 60, 64, 67];
        double[] f = [53, 57, 60, 65, 69], gm = [55, 58, 62, 67, 70], am = [57, 57, 60, 64, 69];
        // Sixteen bars of 16 pulses at 0.145 s make 37.12 s. The drums ignore their pitch; a
        // capital X plays a quarter louder, as does whatever falls on a bar's first pulse, so the
        // rattle is accented on pulses 0, 3, 7, 11 and 15.
        return new("musicMatch", 0.143, 0.145, 16, [62, 64, 65, 67, 69, 70, 72],
            [dm, dm, bFlat, c, dm, f, gm, am, dm, f, bFlat, c, dm, bFlat, gm, am],
            [
                new(pitch => Kora(pitch, 0.6), 0.7, "0..0..0.0..0..0.", "0..0..0...0.0..."),
                new(pitch => Kora(pitch, 0.5), 0.28, "..2..3..4..3..2.", "..1..3..2..4..3."),
                new(pitch => Balafon(pitch, 1.1), 0.3,
                    "h...j...k.j.h...", "", "h...j...m.l.j...", "i...............",
                    "l...j...k.j.h...", "........l...j...", "k...h...k.m.k...", "l...............",
                    "", "......e.h.j.....", "", "......g.i.k.....",
                    "l.l.j.l.....h...", "m.m.l.j.........", "k.k.h.k.....m...", "l...i...e......."),
                new(_ => Knock(150, 0.045), 0.22, "X.....x...X.....", "X.....x...X..x.."),
                new(_ => Rattle(), 0.05, "x.xXx.xXx.xXx.xX"),
            ]);
    }

    static IEnumerable<string> Times(int bars, string bar) => Enumerable.Repeat(bar, bars);

    /// <summary>
    /// Air's noise has a fixed seed, so all shakes are alike but for the touch and accent that
    /// Piece.Make gives them. At 0.07 s one is over before the next pulse of any piece.
    /// </summary>
    static float[] Rattle() => Air(0.07, 6500, 5000, 0.8);
}
