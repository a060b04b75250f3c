namespace LudoMivel.Operator;

/// <summary>What the app tells the sign-in page, and the way back to it.</summary>
/// <param name="Devices">The device's id first, then the others it may be known by.</param>
public sealed record SignInStart(string[] Devices, string Country, string Language, string Flow)
{
    /// <summary>The only place a session is ever sent to.</summary>
    const string Callback = "ludomivel://auth";

    public static readonly string[] Languages = ["en", "fr", "wo"];

    public static SignInStart Of(Ask ask)
    {
        if (ask.Text("return_url") != Callback) throw Refusal.Invalid("Please start the sign-in from the app.");
        var country = ask.Needed("real_country_code").ToUpperInvariant();
        if (country.Length != 2 || !country.All(char.IsAsciiLetter))
            throw Refusal.Invalid("Choose your country again before signing in.");
        var aliases = ask.Text("device_id_aliases", Bounds.LongText).Split(',', StringSplitOptions.RemoveEmptyEntries);
        return new([ask.Needed("device_id"), .. aliases.Take(8)], country,
            ask.OneOf("language_code", Languages), ask.Text("client_flow_id"));
    }

    public Reply Return(params (string Name, string Value)[] fields) => Reply.Redirect(Callback + "?" + string.Join('&',
        fields.Append((Name: "client_flow_id", Value: Flow)).Select(f => $"{f.Name}={Uri.EscapeDataString(f.Value)}")));

    public Reply Refuse(string code, string message, params (string, string)[] more) =>
        Return([("status", "error"), ("error_code", code), ("message", message), .. more]);
}
