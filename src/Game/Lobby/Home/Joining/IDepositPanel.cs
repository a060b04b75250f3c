namespace LudoMivel.Game;

/// <summary>The form on "DepositPanel", as home reads it for a summary.</summary>
public interface IDepositPanel
{
    /// <summary>"transfer", "card", or anything else for mobile money.</summary>
    string SelectedMethod { get; }

    void SelectMethod(string method);

    int GetSelectedAmountValue();

    string GetSelectedProviderLabel();

    string GetMobilePhoneText();

    string GetTransferProofText();

    string GetCardContactText();

    bool TryValidateForSummary(out string error);

    LudoMivelAAAPurchaseSummaryOverlay.SummaryRow[] GetPurchaseSummaryRows();
}
