namespace LudoMivel.Game.Tests;

/// <summary>The device's whole connection: requests, rooms, and what the system says of it.</summary>
sealed class BadLine(WholeApp app)
{
    readonly RoomLine rooms = new(app.Backend);
    DateTime mendedAt;

    public bool IsSpoilt { get; private set; } = app.Http.Fault != HttpFault.None;

    public bool FailedWithin(double seconds) => IsSpoilt || (App.Clock.UtcNow - mendedAt).TotalSeconds < seconds;

    /// <summary>For an app that has just started. The one before it has lost its rooms.</summary>
    public void Connect()
    {
        rooms.Cut();
        RoomRunner.Network = rooms;
        TellDevice();
    }

    public void Spoil(Func<string, HttpFault> faultOf) => (app.Http.FaultOf, IsSpoilt) = (faultOf, true);

    public void Unplug()
    {
        Spoil(_ => HttpFault.NoConnection);
        rooms.IsDown = true;
        TellDevice();
    }

    public void CutRooms()
    {
        rooms.Cut();
        mendedAt = App.Clock.UtcNow;
    }

    public void Mend()
    {
        if (IsSpoilt) mendedAt = App.Clock.UtcNow;
        (app.Http.Fault, app.Http.FaultOf) = (HttpFault.None, _ => HttpFault.None);
        IsSpoilt = rooms.IsDown = false;
        TellDevice();
    }

    void TellDevice() =>
        ((NetworkStandIn)App.Device.Network).Reach = rooms.IsDown ? Reachability.None : Reachability.LocalNetwork;
}
