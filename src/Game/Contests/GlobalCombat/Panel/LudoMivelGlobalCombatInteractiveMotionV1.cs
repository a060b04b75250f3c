namespace LudoMivel.Game;

/// <summary>Global Combat's pointer motion.</summary>
[Single, Order(32140)]
public sealed class LudoMivelGlobalCombatInteractiveMotionV1 : CupMotion
{
    protected override CupKind Kind => CupKind.GlobalCombat;
}
