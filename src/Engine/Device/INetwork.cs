namespace LudoMivel.Engine;

/// <summary>Whether the app can reach its backend, and by which way. Cheap enough to ask every frame.</summary>
public interface INetwork
{
    Reachability Reach { get; }
}
