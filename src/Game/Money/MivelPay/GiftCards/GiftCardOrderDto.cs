namespace LudoMivel.Game;

/// <summary>A gift card that the player has ordered.</summary>
public sealed record GiftCardOrderDto(int Id, string Reference, string Title, string Amount, string CreatedAt,
    string Status, bool IsSuccessful)
{
    public string DisplayStatus => Status.Word().Replace('_', ' ').Replace('-', ' ') is [var first, .. var rest]
        ? char.ToUpperInvariant(first) + rest : IsSuccessful ? "Completed" : "Processing";

    public static GiftCardOrderDto Of(ReplyRow row) => new(row.Whole("order_id", "id"), row.Text("order_ref"),
        row.Text("brand_name", "product_name").Or("Gift Card"),
        LudoMivelAAAMivelPayUiUtility.FormatMoneyLabel(row.Text("destination_currency_code"),
            row.Text("destination_amount", "amount", "wallet_amount")),
        HistoryFormats.FormatDetailDateTime(row.Text("created_at")), row.Text("status"),
        row.Text("status").Word() is "successful" or "success" or "completed" or "complete"
        || row.Text("provider_status").Word() is "successful" or "success");
}
