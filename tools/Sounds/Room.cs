/*
 * Turns a recording into its echo, one sample a call and in order, since each result depends on
 * those before. It returns the echo alone; Clip.InRoom adds the dry sound, and for a loop first
 * plays the whole recording through, so that the start already carries the end's echo.
 */
namespace LudoMivel.Sounds;

/// <summary>A short reverberation: four damped echoes side by side, smeared by two more in a row.</summary>
sealed class Room
{
    /// <summary>
    /// Delays in samples, about 25 to 37 ms. They differ so that the repeats do not fall together.
    /// </summary>
    readonly Echo[] echoes = [new(1116), new(1277), new(1422), new(1617)];
    readonly float[][] smears = [new float[556], new float[225]];
    int time;

    public double Next(double dry)
    {
        var sum = 0.0;
        foreach (var echo in echoes) sum += echo.Next(dry);
        foreach (var smear in smears)
        {
            var place = time % smear.Length;
            // The old value must be read before its place is overwritten. A lone 1 comes out as
            // -0.5 at once, 1 after a full round, then 0.5.
            var late = smear[place];
            smear[place] = (float)(sum + late * 0.5);
            sum = late - sum * 0.5;
        }
        time++;
        return sum / echoes.Length;
    }

    sealed class Echo(int length)
    {
        readonly float[] line = new float[length];
        int place;
        double dull;

        public double Next(double dry)
        {
            var late = line[place];
            dull = late * 0.65 + dull * 0.35;
            // The factor must stay below 1, or the echo would never die away.
            line[place] = (float)(dry + dull * 0.74);
            place = (place + 1) % length;
            return late;
        }
    }
}
