using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Searches a reply for keys, at any depth and in any letter case, whether or not it is whole JSON. The first listed
/// key that occurs with a value of the right kind decides.
/// </summary>
public static class ReplyText
{
    static readonly Regex
        AString = AfterKey("""(?<v>"(?:\\.|[^"\\])*")"""),
        ANumber = AfterKey("""\"?(?<v>-?[0-9]+(?:,[0-9]{3})*(?:\.[0-9]+)?)"""),
        AFlag = AfterKey("""\"?(?<v>true|false|1|0)\b""");

    /// <summary>A quoted value, its escapes resolved; empty without one. Numbers are no strings.</summary>
    public static string FirstString(string? reply, params ReadOnlySpan<string> keys) =>
        First(reply, keys, AString) is { } quoted
            ? Json.Read<Holder>($$"""{"value":{{quoted}}}""")?.value ?? quoted[1..^1]
            : "";

    /// <summary>As <see cref="FirstString"/>, but trimmed, and a blank value counts as none.</summary>
    public static string FirstFilled(string? reply, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (FirstString(reply, key).Trim() is { Length: > 0 } text) return text;
        return "";
    }

    /// <summary>A number, bare or quoted, also with its thousands set apart; null without one.</summary>
    public static decimal? FirstNumber(string? reply, params ReadOnlySpan<string> keys) =>
        decimal.TryParse(First(reply, keys, ANumber), CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>True, false, 1 or 0, bare or quoted; null without one.</summary>
    public static bool? FirstBool(string? reply, params ReadOnlySpan<string> keys) =>
        First(reply, keys, AFlag) is { } word ? word.Word() is "true" or "1" : null;

    /// <summary>The form of a value, its group "v", right behind a key.</summary>
    internal static Regex AfterKey(string value) =>
        new($@"\G\s*:\s*{value}", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    /// <summary>What stands in that form behind the first such key that has it; null without one.</summary>
    internal static string? First(string? reply, ReadOnlySpan<string> keys, Regex form)
    {
        if (reply is null) return null;
        // The keys are looked for by hand, so that only the few forms of a value become patterns.
        foreach (var key in keys)
        {
            var quoted = $"\"{key}\"";
            for (var at = 0; (at = reply.IndexOf(quoted, at, StringComparison.OrdinalIgnoreCase)) >= 0;)
            {
                at += quoted.Length;
                if (form.Match(reply, at) is { Success: true } value) return value.Groups["v"].Value;
            }
        }
        return null;
    }

    sealed record Holder(string value);
}
