namespace LudoMivel.Game;

/// <summary>Where each host of the app's links leads.</summary>
static class LinkTargets
{
    public static LinkTarget? Of(string host) => host switch
    {
        "home" => new(_ => true),
        "legal" => new(_ => LudoMivelInAppWebView.TryOpen(Sites.Current.LegalPage("home")), NeedsHome: false),
        _ => null,
    };
}
