namespace LudoMivel.Sounds;

/// <summary>
/// A loop of music as a score: a chord for each bar, and lines of signs, one a pulse, that say who plays what.
/// </summary>
/// <param name="Peak">Chosen so that all pieces are equally loud, whatever their loudest moment.</param>
record Piece(string Name, double Peak, double Pulse, int PulsesInBar, double[] Scale, double[][] Chords, Line[] Lines)
{
    public Cue Cue => new(Name, Peak, Make);

    Clip Make()
    {
        var clip = new Clip(Chords.Length * PulsesInBar * Pulse, loops: true);
        var hand = new Random(3);
        foreach (var line in Lines)
            for (var bar = 0; bar < Chords.Length; bar++)
                foreach (var (pulse, sign) in line.Bars[bar % line.Bars.Length].Index())
                {
                    if (sign == '.') continue;
                    var touch = 0.85 + 0.3 * hand.NextDouble();
                    var accent = pulse == 0 || sign == 'X' ? 1.25 : 1;
                    clip.Add((bar * PulsesInBar + pulse) * Pulse, line.Gain * touch * accent,
                        line.Play(Pitch(sign, Chords[bar])));
                }
        return clip.InRoom(0.35);
    }

    /// <summary>A digit is a note of the chord, a letter from a to u a step of the scale; a drum's x has none.</summary>
    double Pitch(char sign, double[] chord) => sign switch
    {
        >= '0' and <= '9' => chord[sign - '0'],
        'x' or 'X' => 0,
        _ => Scale[(sign - 'a') % Scale.Length] + (sign - 'a') / Scale.Length * 12,
    };
}
