namespace LudoMivel.Engine;

public enum Reachability
{
    None,
    Carrier,
    LocalNetwork,
}
