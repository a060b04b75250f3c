namespace LudoMivel.Game;

/// <summary>The look of the deposit page: its balance, its chips, its call to action and its layout.</summary>
public sealed class DepositReferenceView : MoneyView
{
    [MayBeEmpty] public Label? sourceBalance, balance, cta, summary;
    [MayBeEmpty] public InputField? amount;
    public AmountChips chips = new();

    string? lastSummary;
    string caption = "";
    LudoMivelAAADepositPanelBackendBinder? backend;

    protected override void OnEnable()
    {
        backend = Node.GetAbove<LudoMivelAAADepositPanelBackendBinder>(inactive: true);
        Refresh();
    }

    protected override void Refresh()
    {
        ShowOnly(cta);
        if (sourceBalance is not null) balance?.Text = sourceBalance.Text;
        chips.Paint(amount?.Text);
        Prototype.walletStatus?.Text = Status;
        if (summary?.Text != lastSummary || caption == "")
            caption = (lastSummary = summary?.Text)?.Trim() is null or "" or "—" or "-"
                ? "Continue"
                : $"Continue — {lastSummary}";
        // A profile has words and colours of its own for the caption.
        if (Prototype.enabled && Prototype.actionCaption == cta) return;
        cta?.Text = caption;
        LabelInk.Ask(cta, AppVisualPalette.Ink);
    }

    string Status => backend is { IsConfigUnreachable: true }
        ? "The payment methods could not be loaded. Check your connection, then tap refresh."
        : "You pay on the provider's secure page, which shows any fee of its own before you confirm.";
}
