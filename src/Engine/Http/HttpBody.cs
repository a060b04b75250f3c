using System.Text;

namespace LudoMivel.Engine;

/// <summary>What a request carries: its bytes and their kind.</summary>
public sealed record HttpBody(byte[] Content, string ContentType)
{
    public static HttpBody Json(string text) => new(Encoding.UTF8.GetBytes(text), "application/json; charset=UTF-8");

    /// <summary>An URL-encoded form in the order of its fields. A blank is "%20".</summary>
    public static HttpBody Form(params IEnumerable<KeyValuePair<string, string>> fields) => new(
        Encoding.ASCII.GetBytes(string.Join('&', fields.Select(field =>
            $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value ?? "")}"))),
        "application/x-www-form-urlencoded; charset=UTF-8");

    public static HttpBody Multipart(params IEnumerable<HttpPart> parts)
    {
        var boundary = Guid.NewGuid().ToString("N");
        using var content = new MemoryStream();
        foreach (var part in parts)
        {
            Line($"--{boundary}");
            var file = part.FileName is null ? "" : $"; filename=\"{Quote(part.FileName)}\"";
            Line($"Content-Disposition: form-data; name=\"{Quote(part.Name)}\"{file}");
            if (part.ContentType is not null) Line($"Content-Type: {part.ContentType}");
            Line("");
            content.Write(part.Content);
            Line("");
        }
        Line($"--{boundary}--");
        return new(content.ToArray(), $"multipart/form-data; boundary={boundary}");

        void Line(string text) => content.Write(Encoding.UTF8.GetBytes(text + "\r\n"));
    }

    // A quote or line end in a name would end the header it stands in.
    static string Quote(string name) => name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A");
}
