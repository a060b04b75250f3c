using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Game;

/// <summary>
/// The JSON of an order: members in their order, amounts bare and short, and those that are null left out.
/// </summary>
public static class OrderBody
{
    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Short(this decimal amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);

    public static string? UnlessBlank(this string? text) => text.IsBlank() ? null : text;

    public static string Write(params IEnumerable<(string Key, object? Value)> members) => new JsonObject(
        members.Where(member => member.Value is not null)
            .Select(member => KeyValuePair.Create(member.Key, member.Value switch
            {
                int whole => whole,
                decimal amount => JsonNode.Parse(amount.Short()),
                var text => (JsonNode?)$"{text}",
            }))).ToJsonString(Plain);
}
