namespace LudoMivel.Game;

/// <summary>Offered: what one mode costs in one country, and from which wallet. Nothing here reads it.</summary>
public sealed record ModeEntryDto(string? mode_id, string? country_code, string? entry_label, string? wallet_type);
