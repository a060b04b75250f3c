namespace LudoMivel.Game.Legacy;

/// <summary>Marks the home of the bare support panel, and binds nothing; shown in "Legacy.Support.Bare".</summary>
public sealed class LudoMivelSupportPrefabHomeBinder : Component;
