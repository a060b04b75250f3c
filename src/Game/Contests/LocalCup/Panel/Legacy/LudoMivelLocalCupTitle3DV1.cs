namespace LudoMivel.Game.Legacy;

/// <summary>
/// A raised title whose copy the scene brings.
/// <see cref="LudoMivelLocalCupTitleExactClassicMatchV1"/> replaced it; shown in "Legacy.Cup.Titles".
/// </summary>
[Single, Order(25900)]
public sealed class LudoMivelLocalCupTitle3DV1() : RaisedTitle("#A84B00", "#6F2C00", new(1.5f, -5));
