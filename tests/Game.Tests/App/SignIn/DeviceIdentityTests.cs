/*
 * Checks the order of the ids by which a device is known: the id seen first keeps the front place
 * over a restart, adopted ones follow in order, and a changed device id comes last.
 */
using static LudoMivel.Game.LudoMivelDeviceIdentity;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class DeviceIdentityTests : IDisposable
{
    readonly TestApp app = new();

    static DeviceIdsStandIn Ids => (DeviceIdsStandIn)App.Device.Ids;

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_first_id_stays_and_later_ones_follow_it_as_aliases()
    {
        Ids.Device = "first";
        Assert.Equal(["first"], GetDeviceIdCandidates(null));
        AdoptCanonicalDeviceId("older", null);
        AdoptCanonicalDeviceId("newer", null);

        app.Restart();
        Ids.Device = "changed";
        Assert.Equal(["first", "older", "newer", "changed"], GetDeviceIdCandidates(null));
    }

    [Fact]
    public void An_id_that_many_phones_share_is_never_used()
    {
        // With this id left out, the install id is the one candidate that remains.
        Ids.Device = "9774d56d682e549c";
        Assert.Equal([App.Device.Ids.Install], GetDeviceIdCandidates(null));
    }
}
