namespace LudoMivel.Engine;

public sealed class NetworkStandIn : INetwork
{
    public Reachability Reach { get; set; } = Reachability.LocalNetwork;
}
