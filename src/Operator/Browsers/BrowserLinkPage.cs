using LudoMivel.Game;
using QRCoder;
using static LudoMivel.Operator.BrowserLink;
using static LudoMivel.Operator.Pieces;

namespace LudoMivel.Operator;

/// <summary>What a browser sees of its link: the code while it waits, then whose it is.</summary>
public sealed class BrowserLinkPage(BrowserLinks links, Players players) : IArea
{
    const string Path = LudoMivelBrowserQrScanner.LinkPath, Cookie = "ludomivel_browser";

    // The first that a browser's introduction holds names it.
    static readonly (string Mark, string Name)[]
        Browsers = [("Edg/", "Edge"), ("Firefox/", "Firefox"), ("Chrome/", "Chrome"), ("Safari/", "Safari")],
        Systems =
        [
            ("Android", "Android"), ("iPhone", "iPhone"), ("Windows", "Windows"), ("Mac OS", "macOS"),
            ("Linux", "Linux"),
        ];

    public void Map(Desk desk) => desk.Get(Path, Show, Access.Public);

    static string LabelOf(string agent)
    {
        string? First((string Mark, string Name)[] known) => Array.Find(known, it => agent.Contains(it.Mark)).Name;
        return (First(Browsers) ?? "Browser") + (First(Systems) is { } system ? " · " + system : "");
    }

    static Html Code(Tongue t, BrowserLink link)
    {
        var address = LudoMivelBrowserQrScanner.ScanAddress(Sites.Local) + link.Code;
        var picture = Convert.ToBase64String(PngByteQRCodeHelper.GetQRCode(address, QRCodeGenerator.ECCLevel.M, 8));
        var hero = Hero(t.Say("Link this browser", "Lier ce navigateur"), t.Say(
            "In the app, open Settings, then Linked browsers. Scan this code or enter it.",
            "Dans l'application, ouvrez Paramètres, puis Navigateurs liés. Scannez ce code ou saisissez-le."));
        var minutes = BrowserLinks.CodeLife.Minutes;
        var life = t.Say(
            $"The code works once, for {minutes} minutes.",
            $"Ce code est à usage unique et valable {minutes} minutes.");
        return $"""
            {hero}
            <section><img src="data:image/png;base64,{picture}" alt="{t.Say("QR code", "Code QR")}" height="280">
            <h2>{link.Code}</h2><p><small>{address}</small></p></section>
            {Facts((t.Say("This browser", "Ce navigateur"), link.Label))}
            {Note(life)}
            <a class="button" href="{Path}">{t.Say("I have approved it", "Je l'ai approuvé")}</a>
            """;
    }

    Reply Show(Ask ask)
    {
        var (t, cookie) = (Tongue.Of(ask.Headers), ask.Cookie(Cookie));
        var title = t.Say("Linked browsers", "Navigateurs liés");
        var link = links.Of(cookie);
        if (link is { State: States.Linked, PlayerId: { } id })
        {
            var name = players.WithId(id).Name;
            return WebPage.Of(t, title, Hero(t.Say($"Linked to {name}", $"Lié à {name}"), t.Say(
                "This browser knows who you are. You can disconnect it in the app at any time.",
                "Ce navigateur sait qui vous êtes. Vous pouvez le déconnecter à tout moment dans l'application."),
                "Brand/mivelHappy"));
        }
        var news = link?.State switch
        {
            States.Denied => t.Say("The request was denied.", "La demande a été refusée."),
            States.Revoked => t.Say("This browser was disconnected.", "Ce navigateur a été déconnecté."),
            _ => "",
        };
        if (link is not { State: States.Waiting }) cookie = links.Begin(LabelOf($"{ask.Headers.UserAgent}"));
        return WebPage.Of(t, title, $"{Alert(news)}{Code(t, links.Of(cookie)!)}").WithCookie(Cookie, cookie, Path);
    }
}
