namespace LudoMivel.Game;

/// <summary>A paid entry as the player picked it.</summary>
public sealed record ChosenEntry(bool IsElite, bool IsArena, int EntryFeeId, int TemplateId, int EntryFee);
