using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The contest as a panel of home; shown in "Legacy.Cup.*".
public abstract partial class CupPanelController
{
    void PrepareOlderLayout()
    {
        OnDataChanged();
        Get<LudoMivelAAARideroVarPanelLayout>()?.Destroy();
        Get<LudoMivelAAARideroVarPanelInteractions>()?.Destroy();
        if (layoutPrepared || CupPanelLayout.Of(Kind).IsBaked) return;
        layoutPrepared = true;
        CupPanelLayout.Of(Kind).Prepare(Node);
    }
}
