namespace LudoMivel.Game;

/// <summary>What one mode costs in one country, and from which wallet.</summary>
public sealed record ModeEntryDto(string? mode_id, string? country_code, string? entry_label, string? wallet_type);
