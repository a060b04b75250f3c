/*
 * Checks that SoundSource.IsPlaying follows the app's clock. The clip holds as many samples as the
 * mixer plays in a second, so it lasts exactly one second and the test can step to just before and
 * just after its end.
 */
namespace LudoMivel.Engine.Tests;

public sealed class SoundSourceTests : IDisposable
{
    readonly TestApp app = new();
    readonly SoundClip second = new("second", new short[SoundMixer.Rate], SoundMixer.Rate);

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_source_plays_for_as_long_as_its_clip_lasts()
    {
        SoundSource source = null!;
        TestApp.Show(_ => source = new Node("Music").Add<SoundSource>());
        source.Clip = second;
        source.Play();
        source.PlayOnce(second, 0.5f);
        // Playing no clip has to pass without an exception.
        source.PlayOnce(null);
        app.Step(seconds: 0.9);
        Assert.True(source.IsPlaying);
        app.Step(seconds: 0.2);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        app.Step(seconds: 2.5);
        Assert.True(source.IsPlaying);
        // Switching the node off silences even a looping source at once, without a frame between,
        // and Play can't start it again while the node is off.
        source.Node.Active = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }
}
