using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>A ticket as the player has filled it in.</summary>
/// <param name="Option">The name of the chosen topic's object.</param>
public sealed partial record TicketDraft(string Option, string Subject, string Message, string Reference = "")
{
    public byte[]? Jpeg { get; init; }

    public (int Width, int Height) Size { get; init; }

    string Category => Array.Find(["game", "reward", "account"], Option.Word().Contains)
        ?? (Option.IsBlank() || Option.Word().Contains("other") ? "general" : "payment");

    /// <summary>Any other reference, such as "DEP #77", is no match, and travels in the message.</summary>
    public string ToJson()
    {
        var number = MatchNumber().Match(Reference);
        var isMatch = int.TryParse(number.Groups["id"].Value, out var matchId);
        var isAllSaid = Reference.IsBlank() || (isMatch && number.Value.Trim() == Reference.Trim());
        var body = new JsonObject
        {
            ["category"] = Category,
            ["subject"] = Subject.Trim(),
            ["message"] = Message.Trim() + (isAllSaid ? "" : "\nRef: " + Reference.Trim()),
            ["related_match_id"] = matchId,
            ["source"] = "app_support_panel",
        };
        if (Jpeg is { Length: > 0 })
        {
            body["screenshot_mime"] = "image/jpeg";
            (body["screenshot_width"], body["screenshot_height"]) = (Size.Width, Size.Height);
            body["screenshot_jpeg_base64"] = Convert.ToBase64String(Jpeg);
        }
        return body.ToJsonString();
    }

    [GeneratedRegex(@"^\s*#?(?<id>[0-9]+)\s*$|match\W*(?:id\W*)?(?<id>[0-9]+)", RegexOptions.IgnoreCase)]
    private static partial Regex MatchNumber();
}
