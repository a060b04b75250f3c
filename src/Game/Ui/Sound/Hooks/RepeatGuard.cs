namespace LudoMivel.Game;

/// <summary>Keeps a sound from following itself too closely.</summary>
struct RepeatGuard
{
    double? lastPlayTime;

    /// <summary>Whether it may sound now; if so, the pause begins anew.</summary>
    public bool Allows(float pause)
    {
        if (App.Clock.RealTime - lastPlayTime < pause) return false;
        lastPlayTime = App.Clock.RealTime;
        return true;
    }
}
