/*
 * Takes one phone through a match that waits, runs, loses the window's focus and ends, counting
 * the heartbeat requests in each stretch while the request log carries over.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class HeartbeatTests : IDisposable
{
    const string Beat = "match/connectivity-heartbeat.php";

    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    [Fact]
    public void The_backend_hears_of_a_player_who_looks_at_a_running_match()
    {
        phone.Matched();
        phone.Answer(Beat, 200, null);
        phone.Open(Phone.Board);
        phone.Connect();
        phone.Pass(6);
        Assert.Empty(phone.Sent(Beat));

        // One that nobody answers delays the next by its patience.
        phone.StartMatch();
        phone.Pass(19);
        Assert.Equal(2, phone.Sent(Beat).Length);
        // A raw string cannot end in a quote right before its closing marks, so a space parts them
        // and TrimEnd drops it.
        Assert.StartsWith("""{"match_id":77,"connection_epoch":" """.TrimEnd(), Phone.TextOf(phone.Sent(Beat)[0]));
        Assert.Equal(Phone.TextOf(phone.Sent(Beat)[0]), Phone.TextOf(phone.Sent(Beat)[1]));

        phone.Answer(Beat, 200, "");
        App.Frame.TellFocus(false);
        // Ten seconds for a heartbeat already under way to go out before the log is emptied.
        phone.Pass(10);
        phone.Requests.Clear();
        phone.Pass(20);
        Assert.Empty(phone.Sent(Beat));
        App.Frame.TellFocus(true);
        phone.Pass(6);
        Assert.Single(phone.Sent(Beat));
        phone.FinishMatch();
        phone.Pass(20);
        Assert.Single(phone.Sent(Beat));
    }
}
