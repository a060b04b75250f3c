namespace LudoMivel.Gallery;

/// <summary>Does what a player's tap would do, once its scene is there.</summary>
sealed class Opener : Component
{
    public Action<Node> Show { get; set; } = null!;

    protected override void OnStart() => Show(Node);
}
