namespace LudoMivel.Game;

/// <summary>Tells the sub-mode by the hero that is on show: Arena only when its hero stands alone.</summary>
sealed class ClassicHeroes(Node inPanel)
{
    const double ResolveEvery = 0.5;

    Node? duelHero, arenaHero;
    double nextResolveTime;

    public ClassicMode Shown
    {
        get
        {
            if ((duelHero == null || arenaHero == null) && App.Clock.UnscaledTime >= nextResolveTime) Resolve();
            return arenaHero.OrNull()?.IsActive == true && duelHero.OrNull()?.IsActive != true
                ? ClassicMode.Arena
                : ClassicMode.Duel;
        }
    }

    void Resolve()
    {
        nextResolveTime = App.Clock.UnscaledTime + ResolveEvery;
        var root = inPanel.GetAbove<LudoMivelAAAClassicPanelController>(inactive: true)?.Node ?? inPanel.Root;
        (duelHero, arenaHero) = (root.MaybeBelow("ClassicDuelModeHero"), root.MaybeBelow("ClassicArenaModeHero"));
    }
}
