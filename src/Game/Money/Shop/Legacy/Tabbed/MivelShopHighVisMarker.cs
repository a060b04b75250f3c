namespace LudoMivel.Game.Legacy;

/// <summary>Marks a button that the <see cref="LudoMivelAAAMivelShopHighVisRuntimeFix"/> has bound.</summary>
[Single]
public sealed class MivelShopHighVisMarker : Component
{
    public string key = "";
}
