/*
 * Drives the page view as a player would: filling forms, following links, going back, and meeting
 * broken, hostile or oversized pages. Each test lists replies in the bench's Pages, opens a page
 * and acts through Hand, then compares the visible words, the POST bodies and the addresses that
 * were requested or given to the browser. Replies are often changed between two steps of one test,
 * so the order of those steps matters.
 */
using static LudoMivel.Game.Tests.PageBench;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class PageViewTests : IDisposable
{
    /// <summary>
    /// The amount is required and at least 10, and only the stop button skips that check. Unless a
    /// test lists "POST /pay", sending this form meets the bench's 404.
    /// </summary>
    const string PayForm = """
        <form method="post" action="/pay"><input type="hidden" name="key" value="k1">
        <label>Amount<input name="amount" type="number" min="10" required></label>
        <label>PIN<input name="pin" type="password"></label>
        <button name="do" value="pay">Pay</button><button name="do" value="stop" formnovalidate>Cancel</button></form>
        """;

    readonly PageBench bench = new();

    public void Dispose() => bench.Dispose();

    /// <summary>
    /// The body follows the order of the document. The disabled field and the unticked news box are
    /// left out, card replaces bank, and an option's value is sent, not its label. Spaces become
    /// %20 and é becomes %C3%A9.
    /// </summary>
    [Fact]
    public void A_form_sends_what_was_entered_and_chosen()
    {
        bench.Open("""
            <form method="post"><label for="n">Name</label><input id="n" name="name">
            <input name="off" value="x" disabled><textarea name="note">as it was</textarea>
            <label><input type="radio" name="way" value="bank" checked>Bank</label>
            <label><input type="radio" name="way" value="card">Card</label>
            <label><input type="checkbox" name="news" checked>News</label>
            <label><input type="checkbox" name="adult" value="yes">Adult</label>
            <select name="town"><option>Banjul<option value="la">Lagos</select>
            <input type="submit" name="go" value="Send"></form>
            """);
        Hand.Fill("name", "Amié & Ba");
        foreach (var what in (string[])["Card", "News", "Adult", "town", "Lagos", "Send"]) Hand.Tap(what);

        Assert.Equal(["name=Ami%C3%A9%20%26%20Ba&note=as%20it%20was&way=card&adult=yes&town=la&go=Send"], bench.Posted);
    }

    /// <summary>
    /// An empty amount fails "required" and 9 fails the minimum of 10. The field at fault also
    /// takes the focus, so the player can correct it at once.
    /// </summary>
    [Theory]
    [InlineData("", "Please fill this in.")]
    [InlineData("9", "This is below the minimum.")]
    public void A_wrong_field_holds_the_form_back_but_not_its_Cancel(string amount, string complaint)
    {
        bench.Open(PayForm);
        Hand.Fill("amount", amount);
        Hand.Tap("Pay");
        Assert.Contains(complaint, Words);
        Assert.Empty(bench.Posted);
        Assert.True(Find.Active("amount")!.GetBelow<InputField>()!.IsFocused);

        Hand.Tap("Cancel");
        // Exactly one POST in all: the one from Cancel, which goes out although the amount is
        // still wrong.
        Assert.EndsWith("do=stop", Assert.Single(bench.Posted));
    }

    /// <summary>
    /// A payment may have gone through even when no reply arrives, so the form must not be posted
    /// twice.
    /// </summary>
    [Fact]
    public void A_form_without_an_answer_is_never_sent_again_by_itself()
    {
        bench.Pages["POST /pay"] = () => null;
        bench.Open(PayForm);
        Hand.Fill("pin", "1234");
        Hand.Fill("amount", "50");
        // Enter in a field sends the form as if its first button had been pressed, hence do=pay
        // below.
        Hand.Press(Key.Enter);
        // While the answer is awaited Pay cannot be tapped, and the Back that follows does not
        // give up the wait.
        Assert.False(Hand.Try(() => Hand.Tap("Pay")));
        Hand.Back();
        Hand.WaitFor("No answer came back", 25);

        Hand.Tap("Retry");
        Hand.WaitFor("Pay");
        // Retry brings the form back without a second POST. The amount is still there, but the PIN
        // has to be typed again.
        Assert.Equal(["key=k1&amount=50&pin=1234&do=pay"], bench.Posted);
        Assert.Equal(["50", ""], Find.All<InputField>().Select(field => field.Text));
    }

    /// <summary>
    /// A 400 leaves the form reachable by Back, with its amount: the second Pay passes the required
    /// check without a new entry. After the redirect to a receipt the form is gone from the way
    /// back, so Back closes the view and the count stays at two posts.
    /// </summary>
    [Fact]
    public void Back_leads_from_a_refusal_to_its_form_but_not_from_a_receipt()
    {
        bench.Pages["POST /pay"] = () => Page("<h1>Refused</h1>", 400);
        bench.Pages["GET /done"] = () => Page("<h1>Paid</h1>");
        bench.Open(PayForm);
        Hand.Fill("amount", "50");
        Hand.Tap("Pay");
        Hand.WaitFor("Refused");
        Hand.Back();
        Hand.WaitFor("Pay");

        bench.Pages["POST /pay"] = () => Redirect("/done");
        Hand.Tap("Pay");
        Hand.WaitFor("Paid");
        Hand.Back();
        Assert.Null(PageView.Current);
        Assert.Equal(2, bench.Posted.Length);
    }

    /// <summary>
    /// Status 410 differs from the 400 of a refusal: the form is no longer worth returning to, so
    /// Back closes the view.
    /// </summary>
    [Fact]
    public void Back_does_not_return_to_a_form_that_has_expired()
    {
        bench.Pages["POST /pay"] = () => Page("<h1>Expired</h1>", 410);
        bench.Open(PayForm);
        Hand.Fill("amount", "50");
        Hand.Tap("Pay");
        Hand.WaitFor("Expired");
        Hand.Back();
        Assert.Null(PageView.Current);
    }

    /// <summary>
    /// The first half is the control: with no change of sign-in the page stays open. In the second,
    /// clearing the credentials must close a page that was opened under them.
    /// </summary>
    [Fact]
    public void A_page_goes_with_the_session_in_which_it_was_opened()
    {
        bench.Open(PayForm);
        Hand.Wait(0.1);
        Assert.NotNull(PageView.Current);
        PageView.Current.Close();

        AuthService.SaveAuthCredentials("token", "1", "", needsProfileSetup: false, "");
        bench.Open(PayForm);
        AuthService.ClearAuthState();
        Hand.Wait(0.1);
        Assert.Null(PageView.Current);
    }

    [Fact]
    public void Back_returns_to_where_the_reader_was_and_then_closes()
    {
        bench.Pages["GET /next"] = () => Page("<h1>Next</h1>");
        // The long page gives the reader a place to return to at its end. The relative link "next"
        // resolves against /start and so asks for /next.
        bench.Open(string.Concat(Enumerable.Repeat("<p>Line</p>", 80)) + """<p>Read <a href="next">on</a>.</p>""");
        TapLinkIn("Read on.");
        Hand.WaitFor("Next");

        Hand.Tap("PageBackButton");
        Hand.WaitFor("Read on.");
        Hand.Back();
        Assert.Null(PageView.Current);
    }

    /// <summary>
    /// One list collects both links and focus changes, so their order can be compared. The app's
    /// own focus events, lost and regained while the page is open, add nothing to it. The link is
    /// heard with a slash after its host.
    /// </summary>
    [Fact]
    public void The_app_hears_the_link_first_and_has_no_focus_until_then()
    {
        var heard = new Node("Listener").Add<Listener>().Heard;
        bench.Open("""<a class="button" href="ludomivel://auth?code=1">Done</a>""");
        App.Frame.TellFocus(false);
        App.Frame.TellFocus(true);
        Hand.Tap("Done");
        Hand.Frame();

        Assert.Equal(["focus False", "ludomivel://auth/?code=1", "focus True"], heard);
    }

    /// <summary>
    /// An exception from the backend plays a lost connection. Both the words and the request's
    /// Accept-Language must follow the chosen language, and the token in the query must not reach
    /// the log.
    /// </summary>
    [Fact]
    public void A_page_that_could_not_be_reached_comes_with_Retry_in_the_players_language()
    {
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        bench.Pages["GET /start"] = () => throw new HttpRequestException();
        bench.OpenPath("/start?token=secret");
        Assert.Contains("Pas de connexion", Words);

        bench.Pages["GET /start"] = () => Page("<p>Close");
        Hand.Tap("Réessayer");
        Hand.Wait(0.1);
        Assert.Contains("Close", Words);
        Assert.Equal("fr", bench.Requests[^1].Headers["Accept-Language"]);
        Assert.DoesNotContain(bench.Phone.Log.Lines, line => line.Text.Contains("secret"));
    }

    [Theory]
    [InlineData("/start", "This page does not open")]
    [InlineData("http://pay.ludomivel.example/plain", "This address was blocked")]
    [InlineData("file:///etc/passwd", "This address was blocked")]
    [InlineData("javascript:alert(1)", "This address was blocked")]
    [InlineData("https://[", "Nothing to show")]
    [InlineData("/nowhere", "Page not found")]
    public void A_redirect_that_leads_nowhere_good_is_told(string to, string told)
    {
        bench.Pages["GET /start"] = () => Redirect(to);
        bench.OpenPath("/start");

        Assert.Contains(told, Words);
        Assert.Empty(Browser.Opened);
        // A blocked address is neither requested nor passed to the browser instead.
        Assert.All(bench.Requests, sent => Assert.StartsWith(Site, sent.Url));
    }

    /// <summary>
    /// The second form starts at our own address, but the 307 would carry its method and body to
    /// the other site. The target must therefore be checked again after each redirect, not just
    /// when the form is sent.
    /// </summary>
    [Theory]
    [InlineData("https://thief.example/")]
    [InlineData("/moved")]
    public void A_form_never_leaves_our_sites(string action)
    {
        bench.Pages["POST /moved"] = () => Redirect("https://thief.example/", 307);
        bench.Open($"""<form method="post" action="{action}"><button>Send</button></form>""");
        Hand.Tap("Send");
        Hand.WaitFor("This address was blocked");

        Assert.Empty(Browser.Opened);
        Assert.All(bench.Requests, sent => Assert.StartsWith(Site, sent.Url));
    }

    /// <summary>
    /// An outside link opens in the browser and leaves the page standing, while a page with scripts
    /// goes there itself and closes the view. When the browser fails, the view stays to say so.
    /// </summary>
    [Fact]
    public void An_outside_link_and_a_page_with_scripts_go_to_the_browser()
    {
        bench.Open("""<a class="button" href="https://elsewhere.example/a">Out</a>""");
        Hand.Tap("Out");
        Assert.True(Hand.Sees("Out"));

        bench.Open("<script>pay()</script>");
        Assert.Null(PageView.Current);
        Assert.Equal(["https://elsewhere.example/a", Site + "/start"], Browser.Opened);

        Browser.Works = false;
        bench.OpenPath("/start");
        Assert.Contains("This page needs a browser", Words);
    }

    /// <summary>
    /// Stray closing tags are skipped and a new paragraph ends the last. Runs of white space shrink
    /// to one space, hidden content and styles vanish, and an image without a source leaves its alt
    /// text. Escaped tags such as size=900 must appear as words, not act as markup in the label.
    /// </summary>
    [Theory]
    [InlineData("<p>one <b>two<p>three</i></div><li>four", "one two\nthree\nfour")]
    [InlineData("<p>  a <em> b </em>\n c<br> d", "a b c\nd")]
    [InlineData("<p>&lt;size=900&gt;x&lt;/size&gt; &lt;link=0&gt;y", "<size=900>x</size> <link=0>y")]
    [InlineData("<style>p{}</style><p hidden>no</p><table><tr><td>a<td>b<tr><td>c</table>", "a\nb\nc")]
    [InlineData("<select></select><dl><dd>v</dl><ul></ul><table></table><header></header><img alt=lost>", "v\nlost")]
    public void Broken_or_sly_HTML_reads_as_its_words(string html, string words)
    {
        bench.Open(html);
        // Looks below the ScrollView alone, so the words of the view's own frame do not count.
        var shown = Find.First<ScrollView>()!.Node.AllBelow<Label>().Select(label => label.Typeset.Text);

        Assert.Equal(words, string.Join('\n', shown.Where(text => text != "")));
        Assert.False(bench.Phone.Log.Has(LogLevel.Error, ""));
    }

    /// <summary>
    /// Thousands of unclosed tags must neither overflow the stack nor lose the text inside them. At
    /// 40000 the page, 200,000 characters of tags, is refused with a message.
    /// </summary>
    [Theory]
    [InlineData("<div>", 5000, "deep")]
    [InlineData("<b>", 5000, "deep")]
    [InlineData("<table><td>", 2500, "deep")]
    [InlineData("<div>", 40000, "This page is too large")]
    public void Endless_nesting_ends_in_words(string opening, int times, string words)
    {
        bench.Open(string.Concat(Enumerable.Repeat(opening, times)) + "deep");
        Assert.Contains(words, Words);
    }

    [Fact]
    public void Pictures_come_from_our_sites_only()
    {
        var png = Texture.FromPixels(1, 1, [Color.White]).ToPng();
        bench.Pages["GET /a.png"] = () => new(200, png);
        bench.Pages["GET /broken.png"] = () => new(200, "no picture");
        bench.Open("""
            <img src="/a.png" alt="ours"><img src="/broken.png" alt="broken">
            <img src="https://tracker.example/a.png" alt="theirs"><img src="/art/Brand/mivel.svg" alt="art">
            """);

        // Seeing an image's alt text means that its picture did not show.
        Assert.Equal([false, true, true, false], ((string[])["ours", "broken", "theirs", "art"]).Select(Hand.Sees));
        // The three are the page, a.png and broken.png: the tracker is never asked, and the art
        // picture shows without a request.
        Assert.Equal(3, bench.Requests.Count);
    }

    sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        protected override void OnWake() => App.Device.Links.Arrived += Heard.Add;

        protected override void OnAppFocus(bool focused) => Heard.Add($"focus {focused}");
    }
}
