using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.Primitives;

namespace LudoMivel.Operator;

/// <summary>Takes a request off the wire. Whatever is broken or too long ends here, as a 400.</summary>
static class AskReader
{
    static readonly FormOptions Forms = new()
    {
        ValueCountLimit = Bounds.Count,
        ValueLengthLimit = Bounds.Upload,
        MemoryBufferThreshold = Bounds.Upload
    };

    public static async Task<Ask> Read(HttpRequest request, Route route)
    {
        try
        {
            return new()
            {
                Path = route.Path,
                Address = $"{request.Scheme}://{request.Host}/",
                Headers = request.Headers,
                Cookies = request.Cookies,
                Query = Fields(request.Query),
                Body = await Body(request, route.LongestBody)
            };
        }
        catch (Exception error) when (error is IOException or InvalidDataException or NotSupportedException)
        {
            throw Refusal.Unreadable();
        }
    }

    static async Task<JsonObject> Body(HttpRequest request, int longest)
    {
        var bytes = await Bytes(request, longest);
        if (bytes.AsSpan().Trim(" \t\r\n"u8).IsEmpty) return [];
        if (!request.HasFormContentType)
            return Json.Object(bytes) is { Count: <= Bounds.Count } body ? body : throw Refusal.Unreadable();

        request.Body = new MemoryStream(bytes);
        var form = await new FormFeature(request, Forms).ReadFormAsync(CancellationToken.None);
        var fields = Fields(form);
        foreach (var file in form.Files)
        {
            var content = new byte[file.Length];
            await file.OpenReadStream().ReadExactlyAsync(content);
            if (!fields.TryAdd(file.Name, Convert.ToBase64String(content))) throw Refusal.Unreadable();
        }
        return fields;
    }

    static async Task<byte[]> Bytes(HttpRequest request, int longest)
    {
        if (request.ContentLength > longest) throw TooLong();
        var (bytes, piece) = (new MemoryStream(), new byte[4096]);
        while (await request.Body.ReadAsync(piece) is > 0 and var length)
        {
            bytes.Write(piece, 0, length);
            if (bytes.Length > longest) throw TooLong();
        }
        return bytes.ToArray();
    }

    /// <summary>A name that comes twice makes a list, as it would be in JSON.</summary>
    static JsonObject Fields(IEnumerable<KeyValuePair<string, StringValues>> pairs)
    {
        var fields = new JsonObject();
        foreach (var (name, values) in pairs)
            fields[name] = values is [var one] ? one : new JsonArray([.. values.Select(value => (JsonNode?)value)]);
        return fields;
    }

    static Refusal TooLong() => new(400, "PAYLOAD_TOO_LARGE", "The request is too long.");
}
