using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The champion of one event, as the pop-up shows them.</summary>
public sealed record Announcement(
    string ModeKey, int EventId, string EventTitle, string ChampionLabel, string PlayerName, string Score,
    string Reward, string Avatar, string CountryCode, string CountryName)
{
    /// <summary>Of the player who was signed in when it was queued.</summary>
    public string SeenKey { get; } = FormattableString.Invariant(
        $"LM_PUBLIC_WINNER_SEEN_V1_{LudoMivelSession.UserId}_{ModeKey.ToUpperInvariant()}_{EventId}");

    public bool IsMivelCup => ModeKey.Word() == "mivel_cup";

    public bool IsOfSameContest(Announcement other) => ModeKey.Word() == other.ModeKey.Word();

    /// <summary>Of the name's first and last word.</summary>
    public string MakeInitial() => (PlayerName.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries) switch
    {
        [var first, .., var last] => StringInfo.GetNextTextElement(first) + StringInfo.GetNextTextElement(last),
        [var only] => StringInfo.GetNextTextElement(only),
        _ => "P",
    }).ToUpperInvariant();
}
