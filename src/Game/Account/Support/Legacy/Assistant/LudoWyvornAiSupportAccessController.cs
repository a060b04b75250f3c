namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens the older assistant as a modal. <see cref="NativeSupportRoute"/> replaced it; shown in
/// "Legacy.Support.Assistant".
/// </summary>
public sealed class LudoWyvornAiSupportAccessController : SupportAccess
{
    [MayBeEmpty] public LudoWyvornAiSupportPanel? supportPanel;

    protected override string[] FloatingNames => ["AiSupportFloatingButton"];

    public override void OpenSupport()
    {
        ShowModal();
        supportPanel.OrNull()?.ResetPanelForOpen();
    }

    public void OpenSupportWithMessage(string? message)
    {
        OpenSupport();
        supportPanel?.SetInitialMessage(message);
    }

    public void OpenSupportForMatch(int matchId)
    {
        OpenSupportWithMessage(MatchIssue);
        supportPanel?.SetRelatedMatchId(matchId);
    }

    public void OpenSupportForMatchIssue(int matchId, string? message)
    {
        OpenSupportWithMessage(message.Or(MatchIssue));
        supportPanel?.ClearRelatedContext();
        supportPanel?.SetRelatedMatchId(matchId);
    }

    protected override void Resolve()
    {
        if (OlderSupportWords.InScenes("AISupportPanelRoot", "03_AI_SupportPanel") is not { } root) return;
        supportPanel = Adopt<LudoWyvornAiSupportPanel>(root);
        CloseBy(root.Called<Button>("AiSupportCloseButton", "CloseButton", "BackButton"));
    }

    protected override void OnWake()
    {
        base.OnWake();
        floatingButton.Only(OpenSupport);
    }
}
