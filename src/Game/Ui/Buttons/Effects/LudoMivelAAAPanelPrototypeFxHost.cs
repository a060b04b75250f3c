namespace LudoMivel.Game;

/// <summary>Gives a panel's buttons their effects when it is first shown.</summary>
[Single]
public sealed class LudoMivelAAAPanelPrototypeFxHost : Component
{
    bool ensuredOnce;

    protected override void OnEnable()
    {
        if (ensuredOnce) return;
        ensuredOnce = true;
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);
    }
}
