using System.Globalization;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>
/// One request, read whole: who asks, and its fields, wherever they travelled. A field that is missing or blank reads
/// as empty or 0; one that is there and does not fit is refused with a 400.
/// </summary>
public sealed class Ask
{
    const NumberStyles Decimal = NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;

    /// <summary>The player whom the bearer token names; only <see cref="Access.Player"/> is sure of one.</summary>
    public Player Player { get; set; } = Player.Nobody;

    public Session? Session { get; set; }

    public required string Path { get; init; }

    /// <summary>The address under which the asking program reached us, ending in a slash.</summary>
    public string Address { get; init; } = "";

    public IHeaderDictionary Headers { get; init; } = new HeaderDictionary();
    public IRequestCookieCollection? Cookies { private get; init; }

    /// <summary>The JSON object or the form that was sent.</summary>
    public JsonObject Body { get; init; } = [];

    public JsonObject Query { get; init; } = [];

    /// <summary>The picture of an upload, drawn anew; null when none was sent.</summary>
    public Photo? Photo { get; set; }

    /// <summary>The fields that the endpoint has looked for, in order. Tests learn from it what to spoil.</summary>
    public List<string> Wanted { get; } = [];

    public string Bearer =>
        Headers.Authorization.ToString() is var header && header.StartsWith("Bearer ") ? header[7..].Trim() : "";

    /// <summary>The whole address of a player's own photo; empty without one.</summary>
    public string AddressOf(Player player) => player.PhotoPath == "" ? "" : Address + player.PhotoPath;

    public string Cookie(string name) => Cookies?[name] ?? "";

    public bool Has(string name) => Field(name) != null;

    public string Text(string name, int longest = Bounds.Text) => TextOf(Field(name), name, longest);

    /// <summary>A text that must not be blank.</summary>
    public string Needed(string name, int longest = Bounds.Text) =>
        Text(name, longest) is { Length: > 0 } text ? text : throw Wrong(name, "is missing");

    public string TextOr(string name, string otherwise, int longest = Bounds.Text) =>
        Text(name, longest) is { Length: > 0 } text ? text : otherwise;

    /// <summary>One of a few words; the first when none was sent.</summary>
    public string OneOf(string name, params string[] words) => Text(name) switch
    {
        "" => words[0],
        var word when words.Contains(word) => word,
        _ => throw Wrong(name, "must be one of " + string.Join(", ", words))
    };

    public int Int(string name, int least = int.MinValue, int most = int.MaxValue, int otherwise = 0)
    {
        if (Text(name) is not { Length: > 0 } text) return otherwise;
        if (!int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
            throw Wrong(name, "must be a whole number");
        return number >= least && number <= most ? number : throw Wrong(name, $"must be from {least} to {most}");
    }

    public double Number(string name, double least, double most)
    {
        if (Text(name) is not { Length: > 0 } text) return 0;
        return double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            && number >= least && number <= most
            ? number
            : throw Wrong(name, $"must be a number from {least} to {most}");
    }

    public bool Flag(string name) => Text(name).ToLowerInvariant() switch
    {
        "1" or "true" or "on" => true,
        "" or "0" or "false" => false,
        _ => throw Wrong(name, "must be true or false")
    };

    /// <summary>Never negative, and never finer than a hundredth.</summary>
    public decimal Money(string name)
    {
        if (Text(name) is not { Length: > 0 } text) return 0;
        return decimal.TryParse(text, Decimal, CultureInfo.InvariantCulture, out var amount) && Bounds.IsAmount(amount)
            ? amount
            : throw new Refusal(400, "INVALID_AMOUNT", "This is not a valid amount.");
    }

    /// <summary>Money above 0.</summary>
    public decimal Amount(string name) =>
        Money(name) is > 0 and var amount
            ? amount
            : throw new Refusal(400, "INVALID_AMOUNT", "The amount must be above 0.");

    /// <summary>A file of a form, or base64 in a text; null when none was sent.</summary>
    public byte[]? Bytes(string name)
    {
        if (Text(name, longest: 2 * Bounds.Upload) is not { Length: > 0 } text) return null;
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length)
            ? bytes[..length]
            : throw Wrong(name, "is not a file");
    }

    /// <summary>An inner object, or a text that holds one; null when none was sent.</summary>
    public JsonObject? Object(string name) => Field(name) as JsonObject
        ?? (Text(name, Bounds.LongText) is { Length: > 0 } text
            ? Json.Object(text) ?? throw Wrong(name, "must be a JSON object")
            : null);

    /// <summary>The whole body as a record, its members in snake case.</summary>
    public T Read<T>()
    {
        Wanted.AddRange(Json.FieldsOf<T>());
        return Json.Read<T>(Body);
    }

    JsonNode? Field(string name)
    {
        Wanted.Add(name);
        return Body[name] ?? Query[name];
    }

    static string TextOf(JsonNode? field, string name, int longest)
    {
        if (field is JsonArray or JsonObject) throw Wrong(name, "must be a single value");
        var text = field?.ToString().Trim() ?? "";
        if (text.Length > longest) throw Wrong(name, $"may have at most {longest} characters");
        return Bounds.IsText(text, longest) ? text : throw Wrong(name, "is not a text");
    }

    static Refusal Wrong(string name, string how) => Refusal.Invalid($"The field \"{name}\" {how}.");
}
