/*
 * Removes an older guard from the stack, where there is one, before TryInstall adds this one.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// What this guard replaced.
public sealed partial class LudoMivelAAAHomeFinalPrototypeLayoutGuard
{
    static void DropOlderGuard(Node stack) => stack.Get<LudoMivelApprovedHomeLobbyRuntimeGuard>()?.Destroy();
}
