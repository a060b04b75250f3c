namespace LudoMivel.Game;

/// <summary>Lets a button open one legal page; the terms, unless it names another.</summary>
public sealed class LegalButtonLink : Component
{
    public string url = "";

    public static string DefaultTermsUrl => Sites.Current.LegalPage("terms");

    protected override void OnWake() => Get<Button>()?.Calling(() => LudoMivelInAppWebView.Open(
        url.IsBlank() || url.Contains(LudoMivelBackendConfig.Load().ApiHost, StringComparison.OrdinalIgnoreCase)
            ? DefaultTermsUrl
            : url));
}
