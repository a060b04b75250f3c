/*
 * Finds both heroes by name under the root and caches them, retrying at most every half second
 * until the arena hero turns up.
 */
namespace LudoMivel.Game;

/// <summary>Tells an entry panel's sub-mode by the hero that is on show.</summary>
public sealed class ShownHero(string panel)
{
    const float ResolveEvery = 0.5f;

    Node? duel, arena;
    double nextResolveTime;

    public bool IsArena(Node within)
    {
        if (arena == null && App.Clock.UnscaledTime >= nextResolveTime)
        {
            nextResolveTime = App.Clock.UnscaledTime + ResolveEvery;
            duel = within.Root.MaybeBelow(panel + "DuelModeHero");
            arena = within.Root.MaybeBelow(panel + "ArenaModeHero");
        }
        // A missing arena hero gives false; a missing duel hero counts as hidden.
        return arena != null && arena.IsActive && (duel == null || !duel.IsActive);
    }
}
