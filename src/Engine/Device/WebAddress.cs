namespace LudoMivel.Engine;

/// <summary>Addresses that may be handed to the world outside the app.</summary>
public static class WebAddress
{
    /// <summary>The address when it is a whole http or https one, else null.</summary>
    public static Uri? Parse(string? text) =>
        Uri.TryCreate(text?.Trim(), UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp) ? address : null;
}
