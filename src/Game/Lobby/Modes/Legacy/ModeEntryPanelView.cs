using static LudoMivel.Game.Legacy.OlderLobbyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A panel in front of one mode: a fee, the rules, and the button that starts it. The modes' own panels and pages
/// replaced it; shown in "Legacy.Home.ModeEntry".
/// </summary>
[Single]
public sealed class ModeEntryPanelView : PanelBase
{
    const string Tag = "[ModeEntryPanelView]";

    static readonly string[] ModeIds = ["duel", "arena", "practice", "combatLive", "combatResults", "combatRules"];

    string selectedFee = "";

    /// <summary>Read from the object's name when it is blank.</summary>
    public string modeId = "";

    /// <summary>The fee is the button's text.</summary>
    [MayBeEmpty] public List<Button> feeButtons = [];

    [MayBeEmpty] public Button? backButton, closeButton, rulesCardButton, secondaryButton, primaryButton;
    [MayBeEmpty] public Button? rulesOverlayDimButton, rulesOverlayCloseButton;
    [MayBeEmpty] public Label? selectedFeeText, rulesOverlayTitleText, rulesOverlayBodyText;
    [MayBeEmpty] public Node? rulesOverlayRoot;
    [MayBeEmpty] public FadeGroup? rulesOverlayCanvasGroup;

    public void SetDefaultFee(string? fee)
    {
        selectedFee = fee ?? "";
        selectedFeeText.OrNull()?.Text = fee.IsBlank() ? "SELECT ENTRY" : $"SELECTED: {fee}";
    }

    /// <summary>Offered: for a panel whose name does not tell its mode.</summary>
    public void SetModeId(string? id) => modeId = id ?? "";

    public void SetRuleOverlayText(string title, string body)
    {
        rulesOverlayTitleText.OrNull()?.Text = title;
        rulesOverlayBodyText.OrNull()?.Text = body;
    }

    public void BindButtons()
    {
        WireAll(this.CloseManaged, backButton, closeButton);
        WireAll(OpenRules, rulesCardButton, secondaryButton);
        WireAll(HideRules, rulesOverlayDimButton, rulesOverlayCloseButton);
        primaryButton.Wire(() => ModeEntryPrimaryActionRouter.Run(InferModeId(), selectedFee));
        foreach (var button in feeButtons) button.Wire(() => Select(button));
    }

    protected override void OnEnable()
    {
        InferModeId();
        BindButtons();
        HideRules();
    }

    string InferModeId() =>
        modeId = modeId.IsBlank() ? Array.Find(ModeIds, id => Node.Name.HoldsAny(id)) ?? "mode" : modeId;

    void Select(Button fee)
    {
        SetDefaultFee(fee.Node.GetBelow<Label>(inactive: true)?.Text);
        Toast(Tag, $"Selected {selectedFee}");
    }

    void OpenRules()
    {
        if (rulesOverlayRoot == null) Toast(Tag, "Rules overlay not assigned.");
        else ShowOverlay(rulesOverlayRoot, rulesOverlayCanvasGroup, shown: true);
    }

    void HideRules() => ShowOverlay(rulesOverlayRoot, rulesOverlayCanvasGroup, shown: false);
}
