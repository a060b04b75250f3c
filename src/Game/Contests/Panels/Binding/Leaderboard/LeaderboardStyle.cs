namespace LudoMivel.Game;

/// <summary>What the readers of one and the same leaderboard do differently.</summary>
/// <param name="RenewsInitials">A row that takes its profile's name gets that name's initials too.</param>
public sealed record LeaderboardStyle(int MostRows, bool RenewsInitials, Func<ContestReply, string> ScoreOf)
{
    public static readonly LeaderboardStyle Usual = new(LeaderboardReading.MostRows, true, LeaderboardReading.ScoreOf);
}
