using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>What goes back over the wire. Every body has "success", "code" and "message".</summary>
public sealed record Reply(int Status, JsonObject Body)
{
    public static Reply Done(object fields) => new(200, Frame(fields, success: true, "", ""));

    public static Reply Refused(Refusal refusal) =>
        new(refusal.Status, Frame(refusal.More ?? new { }, success: false, refusal.Code, refusal.Message));

    private static JsonObject Frame(object fields, bool success, string code, string message)
    {
        var body = fields as JsonObject ?? JsonSerializer.SerializeToNode(fields)!.AsObject();
        body.TryAdd("success", success);
        body.TryAdd("code", code);
        body.TryAdd("message", message);
        return body;
    }
}
