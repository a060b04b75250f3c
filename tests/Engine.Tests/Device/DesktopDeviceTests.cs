/*
 * Checks the desktop versions of device services: links and push messages sent over a local line,
 * whether the backend can be reached, ids kept in a folder, and which addresses the browser opens.
 * Calls and network answers may come late, so those tests poll for up to five seconds instead of
 * asserting at once. Files live in a temporary folder that goes with the test.
 */
namespace LudoMivel.Engine.Tests;

public sealed class DesktopDeviceTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Links_and_push_messages_come_over_the_local_line()
    {
        using var app = new RunningApps(folder.File("running")).Start(folder.File("anna"))!;
        var device = DesktopDevice.Make(app, folder.File("anna"), "ludomivel://start", new("http://127.0.0.1:9"), new(),
            Clock.Real(), run => run(), () => { });
        Assert.Equal("ludomivel://start", device.Links.Latest);

        PushMessage? message = null;
        device.Push.Arrived += arrived => message = arrived;
        RunningApp.Call(device.Push.Token, """{"title":"Your turn","body":"Roll","data":{"match_id":7}}""");
        RunningApp.Call(device.Push.Token, """{"title":"Tapped","tapped":true}""");
        // A text that is no link must leave Latest alone. The real link is sent last, and its
        // arrival is the sign that the calls before it are through.
        RunningApp.Call(app.Address, "no link");
        RunningApp.Call(app.Address, "ludomivel://auth?x=1");
        Assert.True(SpinWait.SpinUntil(() => device.Links.Latest != "ludomivel://start", 5000));

        Assert.Equal("ludomivel://auth?x=1", device.Links.Latest);
        // The message marked as tapped did not raise Arrived, or its title would stand here. It
        // waits in TakeTapped instead, which hands it out once and then gives null. The number 7
        // arrives as text.
        Assert.Equal(("Your turn", "7"), (message?.Title, message?.Data["match_id"]));
        Assert.Equal("Tapped", device.Push.TakeTapped()?.Title);
        Assert.Null(device.Push.TakeTapped());
    }

    [Fact]
    public void Reachable_means_that_the_backend_answers()
    {
        var clock = Clock.Held();
        var server = new WireServer(_ => "");
        var hosts = new HostMap();
        hosts.Add("api.ludomivel.test", server.Address);
        var network = new DesktopNetwork(new("https://api.ludomivel.test"), hosts, clock);
        Assert.Equal(Reachability.LocalNetwork, network.Reach);
        server.Dispose();
        // The held clock moves only here, six seconds at each try, until a new check has found the
        // closed server.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            clock.Advance(6);
            return network.Reach == Reachability.None;
        }, 5000));
    }

    [Fact]
    public void Ids_stay_over_a_restart()
    {
        // The second instance stands for the next start: it reads the same folder and must find
        // the same two ids.
        var ids = new DesktopDeviceIds(folder.Path);
        var later = new DesktopDeviceIds(folder.Path);
        Assert.Equal((ids.Device, ids.Install), (later.Device, later.Install));
        Assert.NotEqual(ids.Device, ids.Install);
    }

    /// <summary>
    /// Only http and https are opened, in upper or lower case. Files, scripts, bare paths and the
    /// empty text are refused.
    /// </summary>
    [Theory]
    [InlineData("https://ludomivel.test/a b", true)]
    [InlineData("HTTP://ludomivel.test", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("", false)]
    public void Only_web_pages_leave_the_app(string address, bool opens) =>
        Assert.Equal(opens, new BrowserStandIn().Open(address));
}
