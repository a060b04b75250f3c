namespace LudoMivel.Game.Legacy;

/// <summary>Folds the assistant's card of the older support centre to its header. Not built yet.</summary>
[Single]
public sealed class LudoMivelSupportMivelBotDropdownV1 : Component;
