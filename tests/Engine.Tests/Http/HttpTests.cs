/*
 * Checks how Http reports the end of a call, with a scripted backend and a held clock so that
 * neither a network nor real time plays a part. Send attaches a receiver that adds one line to
 * results, and Deliver hands over what has ended, so each test decides when that happens.
 */
namespace LudoMivel.Engine.Tests;

public class HttpTests
{
    readonly HttpStandIn backend = new();
    readonly Clock clock = Clock.Held();
    readonly Http http;
    readonly List<string> results = [];

    public HttpTests() => http = new(backend, clock);

    HttpCall Send(float timeout = 0) => http.Send(HttpRequest.Get("https://a.test/x", timeout),
        call => results.Add($"{call.Outcome} {call.Status} {call.Error}"));

    [Fact]
    public void Results_arrive_once_and_only_when_delivered()
    {
        backend.Answer = _ => new(200, "ok");
        var call = Send();
        Assert.False(call.Done);
        http.Deliver();
        http.Deliver();
        call.Abort();
        Assert.Equal(["Success 200 "], results);
    }

    [Fact]
    public void A_timeout_follows_the_clock_and_a_late_answer_changes_nothing()
    {
        backend.Answer = _ => null;
        var call = Send(timeout: 20);
        clock.Advance(19.9);
        http.Deliver();
        Assert.False(call.Done);
        // 19.9 leaves the call open and the further 0.1 reaches the limit of 20. The second
        // Deliver shows that the end is told once.
        clock.Advance(0.1);
        http.Deliver();
        http.Deliver();
        Assert.Equal(["NoAnswer 0 Request timeout"], results);
    }

    [Fact]
    public void An_abort_ends_the_call_at_once()
    {
        backend.Answer = _ => null;
        // There is no Deliver here, because Abort itself runs the receiver.
        Send().Abort();
        Assert.Equal(["NoAnswer 0 Request aborted"], results);
    }

    [Fact]
    public void A_failing_receiver_stops_no_other()
    {
        backend.Answer = _ => throw new HttpRequestException("down");
        // This receiver throws during Deliver. The call sent after it must still be told, and the
        // log must hold the exception but not the "s3" from the query.
        http.Send(HttpRequest.Get("https://a.test/x?token=s3"), _ => throw new InvalidOperationException("oops"));
        Send();
        using var log = new LogRecorder();
        http.Deliver();
        Assert.Equal(["NoAnswer 0 Network error: no connection"], results);
        Assert.True(log.Has(LogLevel.Error, "oops"));
        Assert.DoesNotContain(log.Lines, line => line.Text.Contains("s3"));
    }
}
