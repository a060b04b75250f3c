namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens the scripted chat as a modal. <see cref="NativeSupportRoute"/> replaced it; shown in
/// "Legacy.Support.Scripted".
/// </summary>
public sealed class LudoMivelAISupportAccessController : SupportAccess
{
    [MayBeEmpty] public LudoMivelAISupportPanelController? supportPanel;

    protected override string[] FloatingNames => ["AiSupportFloatingButton", "SupportButton"];

    public override void OpenSupport() => Open(_ => { });

    public void OpenSupportWithMessage(string? message) => Open(chat => chat.SetInitialMessage(message));

    public void OpenSupportForMatch(int matchId) => OpenSupportForMatchIssue(matchId, MatchIssue);

    public void OpenSupportForMatchIssue(int matchId, string? message) => Open(chat =>
    {
        chat.SetRelatedMatchId(matchId);
        chat.SetInitialMessage(message.Or(MatchIssue));
    });

    protected override void Resolve()
    {
        if (supportPanel != null && modalRoot != null) return;
        if (OlderSupportWords.InScenes("SupportPanel", "AISupportPanelRoot", "03_AI_SupportPanel") is not { } root)
            return;
        supportPanel = Adopt<LudoMivelAISupportPanelController>(root);
        if (closeButton == null) CloseBy(root.Called<Button>("CloseButton", "BackButton"));
    }

    // The context comes after the showing, whose own reset would use it up.
    void Open(Action<LudoMivelAISupportPanelController> tell)
    {
        ShowModal();
        if (supportPanel == null) return;
        tell(supportPanel);
        supportPanel.ResetPanelForOpen();
    }
}
