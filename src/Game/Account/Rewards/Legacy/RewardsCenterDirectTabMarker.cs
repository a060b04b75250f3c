namespace LudoMivel.Game.Legacy;

/// <summary>Marks a tab that the <see cref="LudoMivelAAARewardsCenterDirectTabBinder"/> has bound.</summary>
public sealed class RewardsCenterDirectTabMarker : Component
{
    public string key = "";
}
