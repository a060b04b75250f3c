namespace LudoMivel.Game.Legacy;

/// <summary>Offered: an entry fee as an earlier home knew it. The modes now read the backend's own records.</summary>
public sealed record ContestEntryTier(
    string Id, string Label, decimal EntryAmount, string Currency, int PlayerCount, decimal PlatformFeePercent,
    string PrizeSplit, string Status);
