using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>An object of the tier reply. Its keys may come in either spelling, its numbers in quotes.</summary>
readonly struct EliteReply(JsonElement element)
{
    static readonly string[] Lists = ["templates", "tiers", "elite_tiers", "duel", "arena"];

    public bool Exists => element.ValueKind == JsonValueKind.Object;

    /// <summary>One that does not exist for a text that is no JSON.</summary>
    public static EliteReply Read(string? text)
    {
        try
        {
            return text.IsBlank() ? default : new(JsonElement.Parse(text!));
        }
        catch (JsonException failure)
        {
            Log.Warning($"[EliteExactPrizeV2] Failed to parse exact prize preview: {failure.Message}");
            return default;
        }
    }

    /// <summary>Every listed tier, with the name of its list and the object that holds that list.</summary>
    public IEnumerable<(EliteReply Tier, string List, EliteReply Holder)> Tiers() =>
        from holder in (EliteReply[])[this, Child("data")]
        from list in Lists
        from item in holder.Items(list)
        select (new EliteReply(item), list, holder);

    public EliteReply Child(string key) => new(Members([key], JsonValueKind.Object).FirstOrDefault());

    public JsonElement[] Items(string key) =>
        Members([key], JsonValueKind.Array).Select(list => list.EnumerateArray().ToArray()).FirstOrDefault([]);

    public IEnumerable<string> Values(params string[] keys) =>
        Members(keys, JsonValueKind.String, JsonValueKind.Number).Select(value => value.ToString().Trim());

    public string Text(params string[] keys) => Values(keys).FirstOrDefault(text => text != "", "");

    /// <summary>The first amount above zero.</summary>
    public decimal Money(params string[] keys) =>
        Values(keys).Select(LudoMivelExactMoney.Parse).FirstOrDefault(amount => amount > 0);

    IEnumerable<JsonElement> Members(string[] keys, params JsonValueKind[] kinds)
    {
        if (!Exists) yield break;
        foreach (var key in ReplyObjects.Spellings(keys))
            if (element.TryGetProperty(key, out var value) && kinds.Contains(value.ValueKind)) yield return value;
    }
}
