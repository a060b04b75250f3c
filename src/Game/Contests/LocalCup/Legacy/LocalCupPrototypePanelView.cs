using static LudoMivel.Game.Legacy.OlderLobbyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The panel around the older Local Cup card, with its rules. <see cref="LudoMivelAAARideroVarPanelController"/>
/// replaced it; shown in "Legacy.Cup.Card".
/// </summary>
[Single]
public sealed class LocalCupPrototypePanelView : PanelBase
{
    [MayBeEmpty] public Button? backButton, closeButton, joinButton, leaderboardButton;
    [MayBeEmpty] public Button? rulesButton, rulesDimButton, rulesCloseButton;
    [MayBeEmpty] public Node? rulesOverlayRoot;
    [MayBeEmpty] public FadeGroup? rulesOverlayCanvasGroup;

    public void ShowRules()
    {
        if (rulesOverlayRoot != null) ShowOverlay(rulesOverlayRoot, rulesOverlayCanvasGroup, shown: true);
    }

    public void HideRulesInstant() => ShowOverlay(rulesOverlayRoot, rulesOverlayCanvasGroup, shown: false);

    public void ClosePanel() => this.CloseManaged();

    protected override void OnEnable()
    {
        WireAll(ClosePanel, backButton, closeButton);
        WireAll(HideRulesInstant, rulesDimButton, rulesCloseButton);
        rulesButton.Wire(ShowRules);
        HideRulesInstant();
        if (Get<LocalCupPanelBackendBinder>() is not null) return;
        joinButton.Wire(() => Log.Info("[LocalCupPrototypePanelView] Backend binder missing for Join."));
        leaderboardButton.Wire(() => Log.Info("[LocalCupPrototypePanelView] Backend binder missing for Leaderboard."));
    }
}
