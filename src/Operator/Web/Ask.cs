using System.Globalization;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>One request, read whole: who asks, and its fields, wherever they travelled.</summary>
public sealed class Ask
{
    readonly Dictionary<string, string> fields = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The player whom the bearer token names; on open routes there may be none.</summary>
    public Player Player { get; set; } = Player.Nobody;

    public required string Path { get; init; }
    public required IHeaderDictionary Headers { get; init; }

    /// <summary>The address under which the asking program reached us, ending in a slash.</summary>
    public required string Address { get; init; }

    public JsonObject Body { get; private set; } = [];

    public string Bearer =>
        Headers.Authorization.ToString() is var header && header.StartsWith("Bearer ") ? header[7..].Trim() : "";
    public string Key => Headers["Idempotency-Key"].ToString();

    public string Text(string name) => fields.GetValueOrDefault(name, "").Trim();
    public int Int(string name) =>
        int.TryParse(Text(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var n) ? n : 0;
    public bool Flag(string name) => Text(name) is "1" or "true" or "True";

    public decimal Money(string name) =>
        decimal.TryParse(Text(name), NumberStyles.Number, CultureInfo.InvariantCulture, out var amount)
            ? decimal.Round(amount, 2)
            : 0;

    public static async Task<Ask> Read(HttpContext http)
    {
        var request = http.Request;
        var ask = new Ask
        {
            Path = request.Path.Value!.TrimStart('/'),
            Headers = request.Headers,
            Address = $"{request.Scheme}://{request.Host}/"
        };
        foreach (var (name, value) in request.Query) ask.fields[name] = value.ToString();
        if (request.HasFormContentType)
            foreach (var (name, value) in await request.ReadFormAsync()) ask.fields[name] = value.ToString();
        else
            ask.ReadJson(await new StreamReader(request.Body).ReadToEndAsync());
        return ask;
    }

    /// <summary>A request from inside this process.</summary>
    public static Ask Of(Player player, string path, JsonObject body)
    {
        var ask = new Ask { Player = player, Path = path, Headers = new HeaderDictionary(), Address = "" };
        ask.ReadJson(body.ToJsonString());
        return ask;
    }

    void ReadJson(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        Body = Json.Object(text) ?? throw new Refusal(400, "INVALID_PAYLOAD", "The request could not be read.");
        foreach (var (name, value) in Body)
            if (value is JsonValue) fields[name] = value.ToString();
    }
}
