namespace LudoMivel.Game.Legacy;

/// <summary>Offered: an event's card on an earlier home. The contests now read the backend's own records.</summary>
public sealed record EventUiModel(
    string Id, string Title, string Subtitle, string Status, string TimerLabel, string EntryLabel,
    string PrizePoolLabel, string JoinedLabel, string SpotsLeftLabel, string RunsLabel, string SponsorName,
    string SponsorLogoUrl, string ButtonLabel, bool CanJoin, bool CanPlay, bool CanViewResults);
