namespace LudoMivel.Game.Legacy;

/// <summary>Only opens and closes its panel; shown in "Legacy.Support.Bare".</summary>
public sealed class LudoMivelSupportPrefabController : OfflineChatPanel;
