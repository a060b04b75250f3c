namespace LudoMivel.Game;

/// <summary>An action button with one set of colours for Duel and one for Arena.</summary>
public abstract class ModeActionColorState(string panel, ActionColors duel, ActionColors arena, Color disabled)
    : ActionColorState(disabled, new(1, 1, 1, 0.55f))
{
    readonly ShownHero hero = new(panel);

    public ActionColors Duel { get; set; } = duel;

    public ActionColors Arena { get; set; } = arena;

    protected override ActionColors Colors => hero.IsArena(Node) ? Arena : Duel;
}
