using System.Text;

namespace LudoMivel.Game.Tests.CoreArea;

public sealed class BackendClientTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<LudoMivelBackendResult> results = [];

    public void Dispose() => app.Dispose();

    static LudoMivelBackendClient Client(bool active = true) => App.Scenes.Show("Client", _ =>
    {
        var node = new Node("Backend") { Active = active };
        node.Add<LudoMivelBackendBridge>(bridge => bridge.config = LudoMivelBackendConfig.Load());
        node.Add<LudoMivelBackendClient>();
    }).Roots[0].Get<LudoMivelBackendClient>()!;

    static void SignIn() => SignedIn.As(42, " t0ken ");

    string Sent(int at = 0) => Encoding.UTF8.GetString(app.Backend.Requests[at].Body!.Content);

    [Theory]
    [InlineData("///wallet/get.php", "https://backend.test/api/wallet/get.php", true)]
    [InlineData("", "https://backend.test/api/", true)]
    [InlineData(" http://x", "https://backend.test/api/ http://x", true)]
    [InlineData("HTTPS://Backend.test/other ", "HTTPS://Backend.test/other", true)]
    [InlineData("https://backend.test:444/x", "https://backend.test:444/x", false)]
    [InlineData("http://backend.test/api/x", "http://backend.test/api/x", false)]
    [InlineData("https://backend.test.evil.test/x", "https://backend.test.evil.test/x", false)]
    [InlineData("https://backend.test@evil.test/x", "https://backend.test@evil.test/x", false)]
    [InlineData("httpfoo", "httpfoo", false)]
    public void Only_the_backend_itself_hears_who_plays(string path, string url, bool trusted)
    {
        SignIn();
        Client().Get(path);
        var request = Assert.Single(app.Backend.Requests);
        Assert.Equal(url, request.Url);
        Assert.Equal(trusted ? "Bearer t0ken" : null, request.Headers["Authorization"]);
        Assert.Equal(trusted ? "42" : null, request.Headers["X-User-Id"]);
        Assert.Equal(trusted ? "GM" : null, request.Headers["X-Country-Code"]);
        Assert.Equal("application/json", request.Headers["Accept"]);
        Assert.Equal("android 1.0.0", $"{request.Headers["X-App-Channel"]} {request.Headers["X-App-Version"]}");
    }

    [Theory]
    [InlineData("http://127.0.0.1:5080", true)]
    [InlineData("http://localhost:5080/", true)]
    [InlineData("http://10.0.0.7:5080", false)]
    [InlineData("", false)]
    public void A_line_that_others_can_read_carries_no_token(string baseUrl, bool trusted)
    {
        SignIn();
        LudoMivelBackendConfig.Load().baseUrl = baseUrl;
        Client().Get("x");
        Assert.Equal(trusted, app.Backend.Requests[0].Headers["Authorization"] is not null);
    }

    [Fact]
    public void Signed_out_requests_name_the_country_only()
    {
        App.Settings.SetText("auth_token", "old");
        App.Settings.SetText("COUNTRY_CODE", "Nigeria");
        Client().PostWithoutBody("x");
        var headers = app.Backend.Requests[0].Headers;
        Assert.Null(headers["Authorization"]);
        Assert.Null(headers["X-User-Id"]);
        Assert.Equal("NG", headers["X-Country-Code"]);
    }

    [Fact]
    public void Bodies_are_written_as_the_backend_reads_them()
    {
        var client = Client();
        Dictionary<string, string> fields = new() { ["a"] = "1\t\"\u0001é/", [" "] = "x", ["b b"] = null! };
        client.PostJson("x", null);
        client.PostJsonFields("x", fields);
        client.PostJsonFields("x", null);
        client.PostForm("x", fields);
        client.PostForm("x", []);
        Assert.Equal(
            ["{}", """{"a":"1\t\"\u0001é/","b b":""}""", "{}", "a=1%09%22%01%C3%A9%2F&b%20b=", ""],
            Enumerable.Range(0, 5).Select(Sent));
    }

    [Theory]
    [InlineData("Request timeout", 0, "", true)]
    [InlineData("Network error: no connection", 0, "", true)]
    [InlineData(" unknown error ", 0, "", true)]
    [InlineData("", 0, "", true)]
    [InlineData("Malformed address", 0, "", false)]
    [InlineData("timeout", 0, "half a body", false)]
    [InlineData("HTTP error 504 timeout", 504, "", false)]
    [InlineData("cannot REWIND the upload", 500, "x", true)]
    public void Only_a_failed_line_is_tried_again(string error, int status, string body, bool again) =>
        Assert.Equal(again, LudoMivelBackendClient.IsRetryableFreshRequestFailure(new(false, status, body, error)));

    [Fact]
    public void A_second_attempt_has_fresh_headers_and_the_same_order_key()
    {
        SignIn();
        app.Backend.Answer = _ => null;
        Client().PostForm("withdraw?key=s3", [new("amount", "5")], results.Add);
        app.Step(seconds: 19.9);
        Assert.Single(app.Backend.Requests);
        app.Step(seconds: 0.2);
        SignedIn.As(42, "newer");
        app.Step(seconds: 0.1);
        Assert.Single(app.Backend.Requests);
        app.Backend.Answer = _ => new(200, "paid");
        app.Step(seconds: 0.1);
        app.Step();

        Assert.Equal([new(true, 200, "paid", "")], results);
        Assert.Equal(["Bearer t0ken", "Bearer newer"], app.Backend.Requests.Select(r => r.Headers["Authorization"]));
        var key = Assert.Single(app.Backend.Requests.Select(r => r.Headers["Idempotency-Key"]).Distinct());
        Assert.Equal(32, key!.Length);
        Assert.DoesNotContain(app.Log.Lines, line => line.Text.Contains("s3"));

        Client().PostForm("withdraw", [new("amount", "5")]);
        Assert.NotEqual(key, app.Backend.Requests[^1].Headers["Idempotency-Key"]);
    }

    [Fact]
    public void Two_failures_are_one_result_and_no_answer_of_the_backend_is_asked_twice()
    {
        app.Backend.Answer = request => request.Url.EndsWith("down")
            ? throw new HttpRequestException("down")
            : new(500, "sorry");
        var client = Client();
        client.Get("down", results.Add);
        client.PostWithoutBody("down", results.Add);
        client.PostJson("broken", "{}", results.Add);
        app.Step(30);
        Assert.Equal(4, app.Backend.Requests.Count);
        Assert.Equal(
            ["0  Network error: no connection", "500 sorry The server has a problem right now (error 500).",
                "0  Network error: no connection"],
            results.Select(result => $"{result.StatusCode} {result.Body} {result.Error}"));
    }

    [Fact]
    public void The_first_step_runs_inside_the_call()
    {
        var client = Client();
        client.Get("x");
        Assert.Single(app.Backend.Requests);
        client.config = null;
        client.Get("x", results.Add);
        Assert.Equal([new(false, 0, "", "Backend config is missing.")], results);
        Assert.Single(app.Backend.Requests);
    }

    [Fact]
    public void Requests_wait_for_their_client_and_die_with_it()
    {
        app.Backend.Answer = request => new(200, request.Url[^1..]);
        var client = Client(active: false);
        client.Get("1", results.Add);
        client.Get("2", results.Add);
        app.Step();
        Assert.Empty(app.Backend.Requests);
        client.Node.Active = true;
        app.Step();
        Assert.Equal(["1", "2"], results.Select(result => result.Body));

        client.Get("3", results.Add);
        client.Node.Active = false;
        client.Get("4", results.Add);
        client.Node.Destroy();
        app.Step(30);
        Assert.Equal(2, results.Count);
        Assert.Equal(3, app.Backend.Requests.Count);
    }

    [Fact]
    public void One_client_serves_until_it_is_gone()
    {
        var first = Client();
        var second = Client();
        app.Step();
        Assert.True(second.IsDestroyed);
        Assert.True(first == LudoMivelBackendClient.Instance);

        first.Enabled = false;
        Assert.True(first == LudoMivelBackendClient.ResolveActive());
        first.Node.Destroy();
        app.Step();
        Assert.True(LudoMivelBackendClient.ResolveActive() == null);
        var third = Client();
        Assert.True(third == LudoMivelBackendClient.Instance);
    }
}
