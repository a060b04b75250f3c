namespace LudoMivel.Game.Legacy;

/// <summary>Offered: the live figures of an earlier home. The lobby now reads the backend's own records.</summary>
public sealed record HomeCountsUiModel(
    int OnlineNow, int DuelLive, int ArenaLive, int CombatLive, string PaidTodayAmount, int PaidTodayCount);
