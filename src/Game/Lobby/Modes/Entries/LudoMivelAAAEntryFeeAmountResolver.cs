using System.Globalization;
using static LudoMivel.Game.ReplyObjects;

namespace LudoMivel.Game;

/// <summary>The exact fee of every entry seen in a template reply, and the forms in which a fee is written.</summary>
public static class LudoMivelAAAEntryFeeAmountResolver
{
    static readonly string[] EntryIdKeys =
        [.. TemplateKeys.EntryFeeId, .. Spellings("elite_entry_fee_id", "elite_tier_id", "tier_id")];

    static readonly string[] EntryAmountKeys = Spellings("local_entry_amount", "entry_amount", "entry_fee",
        "base_entry_amount", "fee_amount", "stake", "buy_in", "price", "amount", "fee");

    // A backend may number its Classic fees and its Elite tiers alike.
    static readonly PerRun<Amounts> classic = new(() => new()), elite = new(() => new());

    public static void CaptureTemplates(string? reply, bool isElite = false)
    {
        var amounts = Of(isElite);
        // Only an object's own fields: a list's parent would pair one template's id with another one's amount.
        foreach (var (_, fields) in In(reply))
        {
            if (Normalize(JsonScan.Number(fields, EntryAmountKeys) ?? 0) is not (> 0 and var amount)) continue;
            if (Whole(fields, EntryIdKeys) is > 0 and var feeId) amounts.ByEntryFeeId[feeId] = amount;
            if (Whole(fields, TemplateKeys.AnyTemplateId) is > 0 and var id) amounts.ByTemplateId[id] = amount;
        }
    }

    public static decimal Resolve(MatchTemplateEntry entry) =>
        Of(entry.IsElite).ByEntryFeeId.TryGetValue(entry.EntryFeeId, out var amount)
        || Of(entry.IsElite).ByTemplateId.TryGetValue(entry.TemplateId, out amount)
            ? amount : Math.Max(0, entry.EntryFee);

    public static decimal Normalize(decimal amount) => LudoMivelExactMoney.Money(amount);

    /// <summary>0 for an amount with a fraction: a fee is never rounded.</summary>
    public static int ToLegacyWhole(decimal amount) =>
        Normalize(amount) is var exact && decimal.IsInteger(exact) ? Cut(exact) : 0;

    public static string ToWire(decimal amount) => Normalize(amount).ToString("0.##", CultureInfo.InvariantCulture);

    public static string FormatNumber(decimal amount) => LudoMivelExactMoney.Number(amount);

    public static bool SameAmount(decimal one, decimal other) => Normalize(one) == Normalize(other);

    public static void Clear() => (classic.Value, elite.Value) = (new(), new());

    static Amounts Of(bool isElite) => (isElite ? elite : classic).Value;

    sealed class Amounts
    {
        public readonly Dictionary<int, decimal> ByEntryFeeId = [], ByTemplateId = [];
    }
}
