using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>
/// What goes back over the wire: JSON that has "success", "code" and "message", or a page, a redirect or a file.
/// </summary>
public sealed record Reply(int Status, JsonObject Body)
{
    /// <summary>Letters travel as they are: some readers take texts without undoing escapes.</summary>
    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string ContentType { get; private init; } = "application/json; charset=utf-8";

    /// <summary>What is sent in place of the JSON.</summary>
    public byte[]? Content { get; private init; }

    public IReadOnlyList<(string Name, string Value)> Headers { get; private init; } = [];

    public string Text => Body.ToJsonString(Plain);

    public static Reply Done(object fields, int status = 200) => new(status, Frame(fields, success: true, "", ""));

    public static Reply Refused(Refusal refusal) =>
        new(refusal.Status, Frame(refusal.More ?? new { }, success: false, refusal.Code, refusal.Message));

    public static Reply Page(string html, int status = 200) =>
        File(Encoding.UTF8.GetBytes(html), "text/html; charset=utf-8") with { Status = status };

    /// <summary>Sends the visitor on, with a GET. Values in the address must be escaped.</summary>
    public static Reply Redirect(string address) => Page("", 303).With("Location", address);

    public static Reply File(byte[] content, string type) => new(200, []) { Content = content, ContentType = type };

    /// <summary>What an endpoint's answer means.</summary>
    public static Reply Of(object answer) => answer switch
    {
        Reply reply => reply,
        Refusal refusal => Refused(refusal),
        _ => Done(answer)
    };

    public Reply With(string header, string value) => this with { Headers = [.. Headers, (header, value)] };

    /// <summary>A cookie for the pages below one path, which no script reads and no foreign form sends.</summary>
    public Reply WithCookie(string name, string value, string path = "/") =>
        With("Set-Cookie", $"{name}={Uri.EscapeDataString(value)}; Path={path}; HttpOnly; SameSite=Lax");

    /// <summary>
    /// The common fields come first, where readers that search for a key find them before any other of that name.
    /// </summary>
    static JsonObject Frame(object fields, bool success, string code, string message)
    {
        var body = new JsonObject { ["success"] = success, ["code"] = code, ["message"] = message };
        Json.Lay(JsonSerializer.SerializeToNode(fields)!.AsObject(), body);
        return body;
    }
}
