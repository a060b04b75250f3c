/*
 * Checks the game's AudioManager by ear: the tests call cues or load scenes, then ask an Ear which
 * clips began and how loud the mixer's next samples are. Most of them go through Enter, which
 * builds a scene around SceneSound.Carry and hands back the manager in charge. Heard empties its
 * list at each call and Peak moves the mix forward, so the order of the checks matters. Each test
 * has its own TestApp, created before the Ear that subscribes to its mixer, and Dispose ends it.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class AudioManagerTests : IDisposable
{
    readonly TestApp app = new();
    readonly Ear ear = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The author callback gets the manager that this scene carries, while the result is
    /// AudioManager.Instance. The two differ once an earlier scene's manager has stayed in charge.
    /// </summary>
    AudioManager Enter(string scene, Action<AudioManager>? author = null, SceneMode mode = SceneMode.Single)
    {
        App.Scenes.Register(new SceneEntry(scene, _ =>
        {
            var audio = SceneSound.Carry();
            author?.Invoke(audio);
        }));
        App.Scenes.Load(scene, mode);
        app.Step(2);
        return AudioManager.Instance!;
    }

    [Theory]
    [InlineData("PlayClick", "click")]
    [InlineData("PlayUIClick", "click")]
    [InlineData("PlayContinue", "continue")]
    [InlineData("PlayTransitionWhoosh", "whoosh")]
    [InlineData("PlayLoadingComplete", "loadingComplete")]
    [InlineData("PlayCountrySelect", "countrySelect")]
    [InlineData("PlayBack", "back")]
    [InlineData("PlayError", "error")]
    [InlineData("PlayCoinReward", "coinReward")]
    [InlineData("PlayNotification", "notification")]
    [InlineData("PlayToggle", "toggle")]
    [InlineData("PlayDiceRoll", "diceRoll")]
    [InlineData("PlayTokenStep", "tokenMove")]
    [InlineData("PlayTokenKilled", "tokenKilled")]
    [InlineData("PlayPlayerLeft", "playerLeft")]
    [InlineData("PlayTokenFinish", "tokenFinish")]
    [InlineData("PlayGameOver", "gameOver")]
    [InlineData("PlayWin", "win")]
    [InlineData("PlayLose", "lose")]
    [InlineData("PlayPlayerTurn", "playerTurn")]
    [InlineData("PlayOpponentTurn", "opponentTurn")]
    [InlineData("PlayTurnTimerWarningOnce", "turnTimerWarning")]
    public void EveryCueIsHeardUnlessSoundIsOff(string cue, string clip)
    {
        var audio = Enter("Quiet");
        audio.SetSoundEnabled(false);
        var play = Operation.Find(audio, cue)!;
        play();
        // Heard is not asked here, so the list read after the second play also proves that the
        // muted one began no clip. For PlayTurnTimerWarningOnce it proves too that a muted call
        // does not use up the turn's warning.
        Assert.Equal(0, Ear.Peak());

        audio.SetSoundEnabled(true);
        play();
        Assert.Equal([clip], ear.Heard());
        Assert.InRange(Ear.Peak(), 0.1f, 0.7f);
    }

    [Fact]
    public void EachSwitchSilencesItsOwnAtOnceAndAfterARestart()
    {
        var audio = Enter("HomeScene");
        audio.SetSoundEnabled(false);
        // After 100 seconds the music must still be there although sound effects are off, so the
        // sound switch leaves it alone.
        app.Step(seconds: 100);
        Assert.True(Ear.Peak() > 0.02f);
        audio.SetMusicEnabled(false);
        Assert.Equal(0, Ear.Peak());

        audio.SetSoundEnabled(true);
        audio.PlayWin();
        audio.PlayTurnTimerWarningOnce();
        // Only a tenth of a second is mixed, so the cues are still running when the switch goes
        // off and the silence after it is a real cut.
        Assert.True(Ear.Peak(0.1) > 0.1f);
        audio.SetSoundEnabled(false);
        Assert.Equal(0, Ear.Peak());

        // Both switches are off at this point. The silence after the restart shows that they were
        // kept, and turning the music on alone brings it back.
        app.Restart();
        audio = Enter("HomeScene");
        audio.PlayDiceRoll();
        Assert.Equal(0, Ear.Peak());
        audio.SetMusicEnabled(true);
        Assert.True(Ear.Peak() > 0.02f);
    }

    [Fact]
    public void TheFirstManagerStaysAndItsMusicFollowsTheScenes()
    {
        var first = Enter("CountryScene", audio =>
            (audio.OnboardingMusic, audio.HomeMusic, audio.GameplayMusic) =
                (Tune("hello"), Tune("home"), Tune("play")));
        first.SetMusicVolume(0.5f);
        // Each of these scenes carries a manager of its own, yet Instance must remain the first
        // one, with its authored tunes and its volume.
        foreach (var scene in (string[])["LanguageScene", "HomeScene", "Wallet", "GameplayClean", "MrMivelPractice"])
            Assert.Same(first, Enter(scene, mode: scene == "Wallet" ? SceneMode.Additive : SceneMode.Single));

        // Six scenes begin three tunes, so a scene that wants the tune already playing does not
        // start it again.
        Assert.Equal(["hello", "home", "play"], ear.Heard());
        Assert.Single(Find.All<AudioManager>(inactive: true));
        // A sample of 16384 is half of the 16-bit full scale, and the volume of 0.5 halves it
        // again: 0.5 * 0.5 = 0.25.
        Assert.Equal(0.25f, Ear.Peak(), 0.001f);
        Assert.DoesNotContain(app.Log.Lines, line => line.Level >= LogLevel.Warning);

        static SoundClip Tune(string name) => new(name, [16384, 16384], 8000);
    }

    [Theory]
    [InlineData("SplashScene", "musicStart")]
    [InlineData("HomeScene", "musicHome")]
    [InlineData("LoginScene", "musicOnboarding")]
    [InlineData("MrMivelPractice", "musicMatch")]
    [InlineData("GameplayClean", "musicMatch")]
    public void TheAppHasItsMusicWhereverItBegins(string scene, string music)
    {
        App.Scenes.Register(SceneList.All);
        App.Scenes.Load(scene);
        app.Step(2);
        Assert.Contains(music, ear.Heard());
        Assert.True(Ear.Peak() > 0.02f);
    }

    [Fact]
    public void TheMusicIsEquallyLoudAndLoopsWithoutASeam()
    {
        var pieces = App.Resources.Sounds("Sounds").Where(path => path.Contains("music"))
            .Select(path => App.Resources.Sound(path)!).ToList();
        Assert.Equal(4, pieces.Count);
        foreach (var piece in pieces)
        {
            var samples = Array.ConvertAll(piece.Samples, sample => sample / SoundClip.Full);
            // Sorted jumps between neighbouring samples. The jump from the last sample back to the
            // first may be no larger than the one at 99 percent of this list, so the loop point
            // does not stand out as a click.
            var steps = samples.Zip(samples.Skip(1), (one, next) => MathF.Abs(next - one)).Order().ToArray();
            Assert.InRange(MathF.Abs(samples[0] - samples[^1]), 0, steps[steps.Length * 99 / 100]);
            Assert.All(samples.Chunk(piece.Rate * 2), part => Assert.InRange(Loudness(part), 0.02f, 0.07f));
            Assert.InRange(Loudness(samples), 0.036f, 0.043f);
        }

        // Root of the mean square: 0.03 and -0.05 give the root of (0.0009 + 0.0025) / 2, about
        // 0.041.
        static float Loudness(float[] part) => MathF.Sqrt(part.Average(sample => sample * sample));
    }

    [Fact]
    public void ASwitchWrittenElsewhereCountsFromTheNextScene()
    {
        Enter("HomeScene");
        // This goes past the manager, which therefore has to read the setting again when a scene
        // comes, even an additive one.
        App.Settings.SetInt("Music", 0);
        Enter("Wallet", mode: SceneMode.Additive);
        Assert.Equal(0, Ear.Peak());
    }

    [Theory]
    [InlineData(0.02, 1)]
    [InlineData(0.04, 2)]
    public void QuickStepsMakeOneSound(double apart, int sounds)
    {
        var audio = Enter("Quiet");
        audio.PlayTokenStep();
        App.Clock.Advance(apart);
        audio.PlayTokenStep();
        Assert.Equal(sounds, ear.Heard().Length);
    }

    [Fact]
    public void TheWarningSoundsOnceATurnAndCanBeStopped()
    {
        var audio = Enter("Quiet");
        audio.PlayTurnTimerWarningOnce();
        audio.StopTurnTimerWarning();
        // Stopping does not give the warning back, so this call stays silent. Only the reset and
        // the next scene do, which makes three in all.
        audio.PlayTurnTimerWarningOnce();
        Assert.Equal(0, Ear.Peak());
        audio.ResetTurnTimerWarning();
        audio.PlayTurnTimerWarningOnce();
        Enter("Next").PlayTurnTimerWarningOnce();
        Assert.Equal(3, ear.Heard().Length);
    }

    [Fact]
    public void AMissingClipIsBorrowedOneStepOnly()
    {
        var audio = Enter("Quiet", authored => authored.LoadingCompleteSound = null);
        audio.PlayLoadingComplete();
        audio.ContinueSound = null;
        // The first call borrowed the continue clip. With that gone too, the search ends in
        // silence and does not try the clip that continue itself might borrow.
        audio.PlayLoadingComplete();
        Assert.Equal(["continue"], ear.Heard());
    }

    [Fact]
    public void NothingIsMadeAtRunTime()
    {
        // The right side runs only if the left gave null, so both calls happen, and together they
        // may log one line.
        Assert.Null(AudioManager.EnsureInstance() ?? AudioManager.EnsureInstance());
        Assert.Single(app.Log.Lines);

        var bare = new Node("AudioManager").Add<AudioManager>();
        bare.PlayTurnTimerWarningOnce();
        Assert.True(app.Log.Has(LogLevel.Error, "SfxSource"));
        Assert.Empty(Find.All<SoundSource>(inactive: true));
    }
}
