using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>What goes back over the wire. Every body has "success", "code" and "message".</summary>
public sealed record Reply(int Status, JsonObject Body)
{
    public static Reply Done(object fields) => new(200, Frame(fields, success: true, "", ""));

    public static Reply Refused(Refusal refusal) =>
        new(refusal.Status, Frame(refusal.More ?? new { }, success: false, refusal.Code, refusal.Message));

    /// <summary>Letters travel as they are: some readers take texts without undoing escapes.</summary>
    public string Text => Body.ToJsonString(Plain);

    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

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
