/*
 * Runs NetworkTransport against a WireServer on this machine, so that a test can check both the
 * finished call and the raw request text. Fetch sends through a real Http and pumps Deliver until
 * the call is done. Tests that need a named host point it at the local server with a HostMap. The
 * multipart test needs no server and looks only at the bytes that were built.
 */
namespace LudoMivel.Engine.Tests;

public class NetworkTransportTests
{
    static HttpCall Fetch(HttpRequest request, HostMap? hosts = null)
    {
        using var transport = new NetworkTransport(hosts ?? new());
        var http = new Http(transport, Clock.Real());
        var call = http.Send(request);
        // The answer reaches the call through Deliver, so the wait has to keep calling it. After
        // 10,000 ms the assertion fails instead of hanging the run.
        Assert.True(SpinWait.SpinUntil(() => { http.Deliver(); return call.Done; }, 10_000));
        return call;
    }

    [Fact]
    public void A_post_carries_its_own_headers_and_nothing_else()
    {
        using var server = new WireServer(_ => WireServer.Reply(200, "é", "X-Reply: yes\r\n"));
        var call = Fetch(new("POST", $"{server.Address}a?b=c%20d")
        {
            Headers = { ["Accept"] = "application/json", ["X-Long"] = new('x', 6000) },
            Body = HttpBody.Form(new("z", "1 & 2"), new("a", "é")),
        });
        Assert.Equal((HttpOutcome.Success, 200, "é", "yes", ""),
            (call.Outcome, call.Status, call.Text, call.Header("x-reply"), call.Error));
        // The pieces are the request line, the headers, an empty line and the body. So lines[^1]
        // is the body, and lines[1..^2] is the headers alone.
        var lines = server.Requests[0].Split("\r\n");
        Assert.Equal("POST /a?b=c%20d HTTP/1.1", lines[0]);
        // Fields keep the order in which they were given, z before a. A space becomes %20, &
        // becomes %26, and é becomes its two UTF-8 bytes, %C3%A9.
        Assert.Equal("z=1%20%26%202&a=%C3%A9", lines[^1]);
        // Sorting makes the order on the wire irrelevant, while an extra or missing header still
        // fails the comparison.
        Assert.Equal(["Accept", "Content-Length", "Content-Type", "Host", "X-Long"],
            lines[1..^2].Select(line => line.Split(':')[0]).Order());
        Assert.Contains("Content-Type: application/x-www-form-urlencoded; charset=UTF-8", lines);
    }

    [Fact]
    public void A_post_without_a_body_says_so()
    {
        using var server = new WireServer(_ => WireServer.Reply(200, ""));
        Fetch(HttpRequest.Post($"{server.Address}a"));
        Assert.Contains("Content-Length: 0\r\n", server.Requests[0]);
        Assert.DoesNotContain("Content-Type", server.Requests[0]);
    }

    [Fact]
    public void An_error_status_keeps_its_body()
    {
        using var server = new WireServer(_ => WireServer.Reply(409, """{"code":"TAKEN"}"""));
        var call = Fetch(HttpRequest.Get($"{server.Address}"));
        Assert.Equal((HttpOutcome.ErrorStatus, 409, """{"code":"TAKEN"}"""), (call.Outcome, call.Status, call.Text));
    }

    [Theory]
    [InlineData(100, "")]
    [InlineData(101, "Reply too large")]
    public void A_reply_may_be_as_large_as_the_request_allows(int bytes, string error)
    {
        using var server = new WireServer(_ => WireServer.Reply(200, new('x', bytes)));
        // The limit is inclusive: 100 bytes pass with LargestReply at 100, and 101 end in an
        // error.
        Assert.Equal(error, Fetch(new("GET", $"{server.Address}") { LargestReply = 100 }).Error);
    }

    [Fact]
    public void Nobody_there_is_a_network_error()
    {
        Uri address;
        // The server is opened only to get a free port. It is disposed before the fetch, so
        // nothing listens at that address any more.
        using (var server = new WireServer(_ => "")) address = server.Address;
        var call = Fetch(HttpRequest.Get($"{address}"));
        Assert.Equal((HttpOutcome.NoAnswer, 0, ""), (call.Outcome, call.Status, call.Text));
        Assert.Contains("network", call.Error, StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void Only_a_get_follows_redirects_and_a_mapped_host_stays_itself()
    {
        // The spaces around /start make it match the whole path of the request line, so the
        // request for /end gets the second answer.
        using var server = new WireServer(request => request.Contains(" /start ")
            ? WireServer.Reply(302, "moved", "Location: https://api.ludomivel.test/end\r\n")
            : WireServer.Reply(200, "end"));
        var hosts = new HostMap();
        hosts.Add("api.ludomivel.test", server.Address);

        Assert.Equal("end", Fetch(HttpRequest.Get("https://api.ludomivel.test/start"), hosts).Text);
        // This covers both requests, before and after the redirect: the map changes where the
        // connection goes, not the host name that is sent.
        Assert.All(server.Requests, request => Assert.Contains("Host: api.ludomivel.test\r\n", request));
        // The post gets the 302 and its body as the final result instead of the "end" behind it.
        var post = Fetch(HttpRequest.Post("https://api.ludomivel.test/start"), hosts);
        Assert.Equal((302, "moved"), (post.Status, post.Text));
    }

    [Theory]
    [InlineData("http://pictures.test/x")]
    [InlineData("the same host by another port")]
    public void A_redirect_takes_no_secrets_to_another_program(string location)
    {
        using var other = new WireServer(_ => WireServer.Reply(200, "end"));
        if (!location.StartsWith("http")) location = $"{other.Address}";
        using var server = new WireServer(_ => WireServer.Reply(302, "", $"Location: {location}\r\n"));
        var hosts = new HostMap();
        hosts.Add("pictures.test", other.Address);
        Fetch(new("GET", $"{server.Address}")
        {
            Headers = { ["Authorization"] = "Bearer t", ["Accept"] = "image/png" },
        }, hosts);
        // The first server gets the Authorization header. After the redirect only that header is
        // dropped, and Accept still arrives.
        Assert.Contains("Bearer t", server.Requests[0]);
        Assert.Contains("image/png", other.Requests[0]);
        Assert.DoesNotContain("Bearer", other.Requests[0]);
    }

    [Fact]
    public void Multipart_holds_its_parts_in_order()
    {
        var body = HttpBody.Multipart(
            new HttpPart("user_id", [(byte)'7']), new HttpPart("photo", [1, 2], "image/png", "a\"b.png"));
        // The boundary is chosen by the body itself, so the expected text has to be built from the
        // one in its content type.
        var boundary = body.ContentType.Split("boundary=")[1];
        Assert.Equal($"--{boundary}\r\nContent-Disposition: form-data; name=\"user_id\"\r\n\r\n7\r\n"
            + $"--{boundary}\r\nContent-Disposition: form-data; name=\"photo\"; filename=\"a%22b.png\"\r\n"
            + $"Content-Type: image/png\r\n\r\n\u0001\u0002\r\n--{boundary}--\r\n",
            System.Text.Encoding.UTF8.GetString(body.Content));
    }
}
