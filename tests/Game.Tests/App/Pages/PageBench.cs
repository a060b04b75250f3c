/*
 * Serves made-up pages to the app and reads back what the player would see. The constructor shows
 * a scene with input, starts the link router and the localization bridge, and answers each request
 * from Pages. Open and OpenPath then bring a page into the view, after which tests use Words,
 * Posted, Requests and Browser to look at the outcome.
 */
using System.Text;

namespace LudoMivel.Game.Tests;

/// <summary>An app with an empty scene, and sites that the test writes.</summary>
sealed class PageBench : IDisposable
{
    public const string Site = "https://pay.ludomivel.example";

    public PageBench()
    {
        App.Scenes.Show("Below", _ => Stage.Input());
        LudoMivelWebViewDeepLinkRouter.Bootstrap();
        LudoMivelRuntimeLocalizationBridge.Bootstrap();
        // The lookup happens at every request and ignores the query, so a test can swap a page
        // while it is open. A path that is not listed gets an empty 404.
        Phone.Backend.Answer = request =>
            Pages.TryGetValue($"{request.Method} {new Uri(request.Url).AbsolutePath}", out var page)
                ? page()
                : new(404, "");
    }

    public TestApp Phone { get; } = new();

    /// <summary>By method and path, as "GET /pay".</summary>
    public Dictionary<string, Func<HttpReply?>> Pages { get; } = [];

    public List<HttpRequest> Requests => Phone.Backend.Requests;

    public string[] Posted =>
        [.. Requests.Where(sent => sent.Method == "POST").Select(sent => Encoding.UTF8.GetString(sent.Body!.Content))];

    public static List<string> Toasts => ((NoticeStandIn)App.Device.Notice).Shown;

    public static BrowserStandIn Browser => (BrowserStandIn)App.Device.Browser;

    /// <summary>All that can be read in the page view.</summary>
    public static string Words => string.Join('\n', Labels.Select(label => label.Typeset.Text));

    static IEnumerable<Label> Labels => Find.All<Label>().Where(label => label.Node.IsBelow(PageView.Current?.Node));

    public static HttpReply Page(string html, int status = 200) =>
        new(status, Encoding.UTF8.GetBytes(html), new() { ["Content-Type"] = "text/html; charset=utf-8" });

    /// <summary>
    /// With 303 a form's POST is followed by a GET; a test that needs the method and body kept
    /// passes 307.
    /// </summary>
    public static HttpReply Redirect(string to, int status = 303) => new(status, [], new() { ["Location"] = to });

    /// <summary>Taps the first link in the text that holds these words.</summary>
    public static void TapLinkIn(string words)
    {
        var label = Labels.First(label => label.Typeset.Text.Contains(words));
        label.Node.GetAbove<ScrollView>()!.Reveal(label.Box);
        Hand.Frame();
        var rect = label.Box.Rect;
        // Tries 19 rows of 49 points inside the label, from its minimum corner, and taps the first
        // that hits a link. The label must be scrolled into view beforehand.
        Hand.TapAt((from down in Enumerable.Range(1, 19)
                    from across in Enumerable.Range(1, 49)
                    select label.Box.ToScreen(rect.Min + rect.Size * new Vector2(across / 50f, down / 20f)))
            .First(point => label.LinkAt(point) is not null));
        Hand.Wait(0.1);
    }

    public void Open(string html)
    {
        Pages["GET /start"] = () => Page(html);
        OpenPath("/start");
    }

    public void OpenPath(string path)
    {
        Assert.True(LudoMivelInAppWebView.TryOpen(Site + path));
        Hand.Wait(0.4);
    }

    public void Dispose() => Phone.Dispose();
}
