namespace LudoMivel.Game.Legacy;

/// <summary>
/// Opens the older assistant with a question about one record. <see cref="LudoMivelMivelBotBridge"/> replaced it;
/// shown in "Legacy.Support.Assistant".
/// </summary>
public sealed class LudoWyvornAiSupportContextButton : Component
{
    const string NeedHelp = "Need help?", AboutAccount = "I need help with my account.";

    [MayBeEmpty] public Node? supportModalRoot;
    [MayBeEmpty] public LudoWyvornAiSupportPanel? supportPanel;
    public SupportContextType contextType;
    public int relatedMatchId, relatedDepositId, relatedWithdrawalId;
    public string initialMessage = AboutAccount;
    [MayBeEmpty] public Button? button;
    [MayBeEmpty] public Label? labelText;

    (string Label, string Question) Context => contextType switch
    {
        SupportContextType.Match => ("Need help with this match?", SupportAccess.MatchIssue),
        SupportContextType.Deposit => ("Need help with this deposit?", "I need help with my deposit."),
        SupportContextType.Withdrawal => ("Need help with this withdrawal?", "I need help with my withdrawal."),
        SupportContextType.Wallet => (NeedHelp, "I need help with my wallet balance."),
        SupportContextType.GlobalCombat => ("Need help with Global Combat?", "I need help with Global Combat."),
        SupportContextType.DailyReward => (NeedHelp, "I need help with my daily reward."),
        SupportContextType.Referral => (NeedHelp, "I need help with my referral reward."),
        _ => (NeedHelp, AboutAccount),
    };

    public void ConfigureGeneral(string? message) => Configure(SupportContextType.General, message);

    public void ConfigureMatch(int id, string? message) => Configure(SupportContextType.Match, message, id);

    public void ConfigureDeposit(int id, string? message) => Configure(SupportContextType.Deposit, message, id);

    public void ConfigureWithdrawal(int id, string? message) => Configure(SupportContextType.Withdrawal, message, id);

    public void ConfigureGlobalCombat(string? message) => Configure(SupportContextType.GlobalCombat, message);

    public void SetSupportReferences(Node? modalRoot, LudoWyvornAiSupportPanel? panel) =>
        (supportModalRoot, supportPanel) = (modalRoot, panel);

    public void OpenSupport()
    {
        if (supportPanel == null && Find.First<LudoWyvornAiSupportPanel>(inactive: true) is { } found)
            SetSupportReferences(found.Node.SelfAndAbove().Skip(1)
                .FirstOrDefault(above => above.Name.Contains("ModalRoot") || above.Name.Contains("AiSupport")), found);
        if (supportPanel == null)
        {
            Log.Warning("[LudoWyvorn AI Support] Cannot open support. LudoWyvornAiSupportPanel reference is missing.");
            return;
        }
        (supportModalRoot ?? supportPanel.Node).Active = true;
        supportPanel.ResetPanelForOpen();
        supportPanel.SetRelatedMatchId(relatedMatchId);
        supportPanel.SetRelatedDepositId(relatedDepositId);
        supportPanel.SetRelatedWithdrawalId(relatedWithdrawalId);
        supportPanel.SetInitialMessage(initialMessage.Or(Context.Question));
    }

    protected override void OnWake()
    {
        (button ??= Get<Button>())?.Clicked.Add(OpenSupport);
        RefreshLabel();
    }

    protected override void OnDestroy() => button?.Clicked.Remove(OpenSupport);

    void Configure(SupportContextType type, string? message, int id = 0)
    {
        int IdIf(SupportContextType wanted) => type == wanted ? Math.Max(0, id) : 0;
        contextType = type;
        (relatedMatchId, relatedDepositId, relatedWithdrawalId) =
            (IdIf(SupportContextType.Match), IdIf(SupportContextType.Deposit), IdIf(SupportContextType.Withdrawal));
        initialMessage = message.Or(Context.Question);
        RefreshLabel();
    }

    void RefreshLabel() => (labelText ??= (button?.Node ?? Node).FirstText)?.Text = Context.Label;
}
