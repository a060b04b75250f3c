using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>Steps into a reply by exact keys.</summary>
static class JsonMembers
{
    /// <summary>Nothing for what is no object, or has no such member.</summary>
    public static JsonElement Member(this JsonElement holder, string key) =>
        holder.ValueKind == JsonValueKind.Object && holder.TryGetProperty(key, out var value) ? value : default;
}
