namespace LudoMivel.Game.Legacy;

/// <summary>The badge that the connectivity pill replaced. Whatever still carries it goes away.</summary>
public sealed class NetworkStatusIndicator : Component
{
    protected override void OnWake() => Node.Destroy();
}
