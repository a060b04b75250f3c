namespace LudoMivel.Game.Tests;

/// <summary>Listens at the mixer of the running app.</summary>
sealed class Ear
{
    readonly List<string> clips = [];

    public Ear() => App.Sound.Started += (clip, _) => clips.Add(clip.Name);

    /// <summary>The loudest sample of what the speakers would play next.</summary>
    public static float Peak(double seconds = 0.5)
    {
        // A change of loudness takes one block.
        App.Sound.Mix(new float[64]);
        var samples = new float[(int)(seconds * SoundMixer.Rate) * 2];
        App.Sound.Mix(samples);
        return samples.Max(MathF.Abs);
    }

    /// <summary>The clips that began since it was last asked.</summary>
    public string[] Heard()
    {
        string[] heard = [.. clips];
        clips.Clear();
        return heard;
    }
}
