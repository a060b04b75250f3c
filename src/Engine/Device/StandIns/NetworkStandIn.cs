namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="INetwork"/>.</summary>
public sealed class NetworkStandIn : INetwork
{
    public Reachability Reach { get; set; } = Reachability.LocalNetwork;
}
