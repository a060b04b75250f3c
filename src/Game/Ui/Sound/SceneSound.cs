namespace LudoMivel.Game;

/// <summary>The audio manager with its sources and clips, for every scene in which the app can begin.</summary>
public static class SceneSound
{
    /// <summary>Puts it into the scene being built. Where an earlier scene brought one, that one stays.</summary>
    public static AudioManager Carry()
    {
        var node = new Node("AudioManager");
        return node.Add<AudioManager>(audio =>
        {
            audio.MusicSource = Source(AudioManager.MusicSourceName);
            audio.SfxSource = Source(AudioManager.SfxSourceName);
            audio.TimerWarningSource = Source(AudioManager.TimerWarningSourceName);
            (audio.SplashMusic, audio.OnboardingMusic) = (Clip("musicStart"), Clip("musicOnboarding"));
            (audio.HomeMusic, audio.GameplayMusic) = (Clip("musicHome"), Clip("musicMatch"));

            (audio.ClickSound, audio.ToggleSound) = (Clip("click"), Clip("toggle"));
            (audio.ContinueSound, audio.BackSound) = (Clip("continue"), Clip("back"));
            (audio.TransitionWhooshSound, audio.LoadingCompleteSound) = (Clip("whoosh"), Clip("loadingComplete"));
            (audio.CountrySelectSound, audio.CoinRewardSound) = (Clip("countrySelect"), Clip("coinReward"));
            (audio.NotificationSound, audio.ErrorSound) = (Clip("notification"), Clip("error"));

            (audio.DiceRollSound, audio.TokenMoveSound) = (Clip("diceRoll"), Clip("tokenMove"));
            (audio.TokenKilledSound, audio.TokenFinishSound) = (Clip("tokenKilled"), Clip("tokenFinish"));
            (audio.PlayerTurnSound, audio.OpponentTurnSound) = (Clip("playerTurn"), Clip("opponentTurn"));
            (audio.TurnTimerWarningSound, audio.PlayerLeftSound) = (Clip("turnTimerWarning"), Clip("playerLeft"));
            (audio.GameOverSound, audio.WinSound, audio.LoseSound) = (Clip("gameOver"), Clip("win"), Clip("lose"));
        });

        SoundSource Source(string name) => new Node(name, node).Add<SoundSource>();
    }

    static SoundClip? Clip(string name) => App.Resources.Sound("Sounds/" + name);
}
