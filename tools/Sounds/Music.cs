using static LudoMivel.Sounds.Voices;

namespace LudoMivel.Sounds;

/// <summary>
/// The quiet loop behind the pages: eight bars of harp in twelve-eight, a few mallet notes, a rattle.
/// </summary>
static class Music
{
    const double Pulse = 0.25;
    const int PulsesInBar = 12;

    public static readonly Cue Loop = new("music", 0.2, Make);

    static readonly double[][] Chords =
    [
        [41, 60, 65, 69, 72], [38, 57, 62, 65, 69], [46, 58, 62, 65, 70], [36, 55, 60, 64, 67],
        [41, 60, 65, 69, 72], [38, 57, 62, 65, 69], [43, 58, 62, 67, 70], [36, 55, 60, 67, 72],
    ];

    /// <summary>Which string of the chord sounds on each pulse; a dot rests.</summary>
    static readonly string[] Harp = ["1.342.3142.3", "1.3.423.1432"];

    /// <summary>(bar, pulse, pitch) of the mallet notes.</summary>
    static readonly (int Bar, int Pulse, double Pitch)[] Tune =
    [
        (0, 6, 77), (0, 8, 81), (0, 9, 84), (1, 3, 81), (1, 6, 77),
        (2, 6, 74), (2, 8, 77), (2, 9, 82), (3, 3, 79), (3, 6, 76),
        (4, 6, 77), (4, 8, 81), (4, 9, 84), (5, 0, 86), (5, 3, 84), (5, 6, 81),
        (6, 3, 82), (6, 5, 79), (6, 6, 77), (7, 0, 79), (7, 6, 72),
    ];

    static Clip Make()
    {
        var clip = new Clip(Chords.Length * PulsesInBar * Pulse, loops: true);
        var hand = new Random(3);
        for (var bar = 0; bar < Chords.Length; bar++)
        {
            clip.Add(At(bar, 0), 0.95, Kora(Chords[bar][0] + 12, 1.1))
                .Add(At(bar, 7), 0.5, Kora(Chords[bar][0] + 12, 0.7));
            for (var pulse = 0; pulse < PulsesInBar; pulse++)
            {
                var touch = 0.85 + 0.3 * hand.NextDouble();
                if (Harp[bar % 2][pulse] is var name and not '.')
                    clip.Add(At(bar, pulse), touch * (pulse % 3 == 0 ? 0.42 : 0.3), Kora(Chords[bar][name - '0'], 0.7));
                if (pulse % 3 != 1)
                    clip.Add(At(bar, pulse), touch * (pulse % 3 == 0 ? 0.035 : 0.06),
                        Air(0.07, 6500, 5000, 0.8, pulse));
            }
        }
        foreach (var (bar, pulse, pitch) in Tune) clip.Add(At(bar, pulse), 0.3, Balafon(pitch, 1.4));
        return clip.InRoom(0.35);
    }

    static double At(int bar, int pulse) => (bar * PulsesInBar + pulse) * Pulse;
}
