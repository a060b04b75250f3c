using System.Net;
using System.Text.RegularExpressions;
using LudoMivel.Game;

namespace LudoMivel.Operator.Tests;

public sealed class PageTests : IAsyncLifetime
{
    readonly Town town = new();
    readonly HttpClient browser;

    public PageTests()
    {
        browser = new(town.Host.CreateHandler()) { BaseAddress = new($"http://{Sites.Local.payment}/") };
        var (desk, handOffs) = (town.Host.Backend.Desk, town.Host.Backend.Get<HandOffs>());
        desk.Post("hand-off", ask => new { url = handOffs.Issue(ask, Sites.Local.payment, "/pay/", ask.Text("for")) });
        foreach (var path in (string[])["/pay/", "/other/"])
            handOffs.MapPage(desk, path, visit => Reply.Page($"{visit.Player.Name} {visit.Subject}"));
    }

    public Task InitializeAsync() => Task.CompletedTask;

    public Task DisposeAsync() => town.DisposeAsync().AsTask();

    [Fact]
    public void Every_value_is_escaped_and_no_piece_twice()
    {
        const string sly = "\"'><script>&";
        Html inner = $"<b>{sly}</b>";
        Html page = $"""<p title="{sly}">{inner}{Html.Each([1.5m], n => $"<i>{n:0.00}</i>")}{new[] { sly }[0]}</p>""";

        const string tame = "&quot;&#39;&gt;&lt;script&gt;&amp;";
        Assert.Equal($"""<p title="{tame}"><b>{tame}</b><i>1.50</i>{tame}</p>""", page.ToString());
    }

    [Fact]
    public async Task An_address_works_once_for_its_own_page_and_its_cookie_for_its_own_visit()
    {
        var amie = await town.SignIn("Amie");
        var (first, second) = (await Issue(amie, "first"), await Issue(amie, "second"));
        Assert.Equal("410", await Read(first.Replace("/pay/", "/other/")));

        var (one, two) = (await Enter(first), await Enter(second));
        Assert.Equal("Amie first", await Read(one.Page, $"{two.Cookie}; {one.Cookie}"));
        Assert.Equal("410", await Read(first));
        Assert.Equal("410", await Read(one.Page));
        Assert.Equal("410", await Read(one.Page, two.Cookie));
        Assert.Equal("410", await Read(one.Page.Replace("/pay/", "/other/"), one.Cookie));
        Assert.Equal("410", await Read("/pay/?token=" + one.Cookie.Split('=')[1]));
    }

    [Fact]
    public async Task Addresses_and_visits_end_with_their_time_and_with_the_session()
    {
        var (amie, ba) = (await town.SignIn("Amie"), await town.SignIn("Ba"));
        var (late, hers, his) = (await Issue(amie), await Enter(await Issue(amie)), await Enter(await Issue(ba)));

        town.Pass(HandOffs.AddressSeconds);
        town.Host.Backend.Get<Sessions>().EndAll(town.Host.Backend.Players.WithId(ba.Id));
        Assert.Equal("410", await Read(late));
        Assert.Equal("410", await Read(his.Page, his.Cookie));
        Assert.Equal("Amie ", await Read(hers.Page, hers.Cookie));

        town.Pass(HandOffs.VisitLife.TotalSeconds);
        Assert.Equal("410", await Read(hers.Page, hers.Cookie));
    }

    [Fact]
    public async Task Every_legal_page_and_all_it_names_exists_in_both_languages()
    {
        var home = await Read("/app-legal/?page=unknown");
        var keys = Regex.Matches(home, @"\?page=([a-z-]+)").Select(match => match.Groups[1].Value).ToArray();
        Assert.Equal(14, keys.Length);
        foreach (var key in keys.Append("home"))
        {
            var english = await Read($"/app-legal/?page={key}");
            var french = await Read($"/app-legal/?page={key}", language: "fr");
            Assert.Contains(" the ", english);
            Assert.DoesNotContain(" the ", french);
            var addresses = Regex.Matches(english + french, "(?:href|src)=\"([^\"]+)");
            foreach (var named in addresses.Select(match => match.Groups[1].Value))
                if (named.Split("?page=") is [_, var other]) Assert.Contains(other, keys.Append("home"));
                else Assert.Equal(HttpStatusCode.OK, (await browser.GetAsync(named)).StatusCode);
        }
    }

    // In memory there is no app to carry the https address.
    static async Task<string> Issue(Person person, string subject = "") =>
        new Uri((string)(await person.Post("hand-off", new { @for = subject }))["url"]!).PathAndQuery;

    async Task<(string Page, string Cookie)> Enter(string address)
    {
        var headers = (await browser.GetAsync(address)).Headers;
        return (headers.Location!.ToString(), headers.GetValues("Set-Cookie").Single().Split(';')[0]);
    }

    /// <summary>The page, or the status that refused it.</summary>
    async Task<string> Read(string address, string cookie = "", string language = "en")
    {
        var request = new HttpRequestMessage(HttpMethod.Get, address) { Headers = { { "Accept-Language", language } } };
        if (cookie != "") request.Headers.Add("Cookie", cookie);
        var reply = await browser.SendAsync(request);
        return reply.IsSuccessStatusCode ? await reply.Content.ReadAsStringAsync() : $"{(int)reply.StatusCode}";
    }
}
