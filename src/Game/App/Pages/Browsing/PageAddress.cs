namespace LudoMivel.Game;

/// <summary>What the app asks of the address of a page.</summary>
public static class PageAddress
{
    /// <summary>The address when it is a whole https one, else null.</summary>
    public static Uri? Secure(string? text) => WebAddress.Parse(text) is { Scheme: "https" } address ? address : null;

    public static bool IsOn(this Uri address, params IEnumerable<string> hosts) =>
        hosts.Contains(address.Host, StringComparer.OrdinalIgnoreCase);

    public static bool IsBelow(this Uri address, string path) =>
        address.AbsolutePath.StartsWith(path, StringComparison.OrdinalIgnoreCase);

    /// <summary>Scheme, host and path: the rest may be a key to the player's account.</summary>
    public static string ForLog(string? text) => Uri.TryCreate(text?.Trim(), UriKind.Absolute, out var address)
        ? $"{address.Scheme}://{address.Host}{(address.Host == "" ? "" : address.AbsolutePath)}"
        : "(no address)";
}
