using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game;

/// <summary>The services' own sheet for a review or a receipt. It shows every row, and confirms once.</summary>
[Single]
public sealed class LudoMivelAAAMivelPayReviewModalController : Component
{
    const string Modal = "MivelPayReviewModal", Confirm = "MivelPayReviewConfirmButton",
        Edit = "MivelPayReviewEditButton";

    Action? onConfirm;

    /// <summary>False on a page without the sheet.</summary>
    public static bool TryShow(Node pageRoot, SheetPresentation sheet)
    {
        if (pageRoot.MaybeBelow(Modal) is not { } modal || modal.MaybeBelow(Confirm) is null) return false;
        pageRoot.GetOrAdd<LudoMivelAAAMivelPayReviewModalController>().Present(modal, sheet);
        return true;
    }

    /// <summary>False when it was not shown.</summary>
    public bool Hide()
    {
        onConfirm = null;
        if (Node.MaybeBelow(Modal) is not { Active: true } modal) return false;
        modal.Active = false;
        return true;
    }

    protected override void OnDisable() => Hide();

    void Present(Node modal, SheetPresentation sheet)
    {
        // What was told about the form is settled, and would lie over the rows.
        LudoMivelAAAHomeController.Instance?.HideToastInstant();
        modal.SetText("MivelPayReviewTitle", sheet.Title.Or("Review order"));
        modal.SetText("MivelPayReviewSubtitle", sheet.Note.Or("Confirm the details before continuing."));
        var rows = sheet.Rows ?? [];
        foreach (var (slot, row) in modal.FindBelow("MivelPayReviewList")
            .Slots("MivelPayReviewRow", rows.Length).Zip(rows))
            if (slot.AllBelow<Label>(inactive: true) is [var label, var value, ..])
                (label.Text, value.Text) = (row.Label ?? "", row.Value.Or("—"));
        modal.SetText(Confirm, sheet.ConfirmLabel.Or("Confirm").ToUpperInvariant());
        modal.SetText(Edit, sheet.SecondaryLabel ?? "");
        modal.FindBelow(Edit)?.Active = !sheet.SecondaryLabel.IsBlank();
        modal.BindOnly(OnConfirmClicked, Confirm);
        modal.BindOnly(() => Hide(), Edit, "MivelPayReviewSheetScrim");
        onConfirm = sheet.OnConfirm;
        modal.ShowOnTop();
    }

    void OnConfirmClicked()
    {
        var confirmed = onConfirm;
        Hide();
        confirmed?.Invoke();
    }
}
