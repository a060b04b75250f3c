namespace LudoMivel.Game;

/// <summary>The colours of Classic's action button, by the hero that is on show.</summary>
[Single, Order(27500)]
public sealed class LudoMivelAAAClassicCtaModeColorStateV3()
    : ActionColorState(Color.Hex("#422A16"), new(1, 1, 1, 0.55f))
{
    const float ResolveEvery = 0.5f;

    Node? arenaHero;
    double nextResolveTime;

    public ActionColors Duel { get; set; } = ActionColors.Amber;

    public ActionColors Arena { get; set; } =
        new(Color.Hex("#7A3A12"), Color.Hex("#934918"), Color.Hex("#5F2B0D"), Color.White);

    protected override ActionColors Colors => IsArena() ? Arena : Duel;

    bool IsArena()
    {
        if (arenaHero == null && App.Clock.UnscaledTime >= nextResolveTime)
        {
            nextResolveTime = App.Clock.UnscaledTime + ResolveEvery;
            arenaHero = Node.Root.MaybeBelow("ClassicArenaModeHero");
        }
        return arenaHero != null && arenaHero.IsActive;
    }
}
