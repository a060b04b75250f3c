/*
 * Holds the ordered key lists that TemplateReader passes to its number and text lookups, so that
 * one template can be read from replies that name its values differently. Order is the rule: in a
 * listed record the first key with a usable value wins, so a general name such as "id" or "type"
 * stands behind the specific ones. The arrays are built once and shared, so a caller must not
 * write to them.
 */
using static LudoMivel.Game.ReplyObjects;

namespace LudoMivel.Game;

/// <summary>The names under which a backend may send the values of a template, the preferred one first.</summary>
static class TemplateKeys
{
    public static readonly string[] EntryFeeId = Spellings("entry_fee_id", "game_entry_fee_id");
    public static readonly string[] TemplateId = ["template_id", .. Spellings("match_template_id"), "id"];
    public static readonly string[] AnyTemplateId = Spellings("template_id", "match_template_id", "id");
    public static readonly string[] Mode = ["mode", "game_mode", "match_mode", .. Spellings("contest_type"), "type"];
    public static readonly string[] Seats = Spellings("max_players", "players", "player_count");
    public static readonly string[] Subtitle = ["subtitle", "label", "title", "description"];

    public static readonly string[] Fee =
        Spellings("entry_fee", "entry_amount", "fee_amount", "amount", "fee", "stake", "buy_in", "price");

    /// <summary>
    /// "winner_prize" stands last, so in a listed record it counts as the pool only when no other
    /// key gives a number above zero.
    /// </summary>
    public static readonly string[] Pool = Spellings("local_prize_pool", "local_prize_pool_amount", "prize_pool",
        "net_prize_pool", "pool", "total_prize", "winner_prize");

    public static readonly string[] PlatformFee =
        Spellings("platform_fee_percent", "platform_fee_pct", "platform_fee", "fee_percent");

    public static readonly string[] MatchSeconds =
        [.. Spellings("match_time_seconds"), "match_seconds", .. Spellings("duration_seconds")];

    public static readonly string[] TurnSeconds =
        [.. Spellings("turn_time_seconds"), "turn_seconds", .. Spellings("turn_duration_seconds")];

    public static readonly string[] FirstShare = Share("first", 1), SecondShare = Share("second", 2);

    /// <summary>
    /// The place goes into the worded names and the rank into the numbered ones: ("second", 2)
    /// gives "second_prize_percent" as well as "winner_2_percent".
    /// </summary>
    static string[] Share(string place, int rank) =>
    [
        .. Spellings($"{place}_prize_percent", $"{place}_prize_share_percent", $"{place}_percent",
            $"{place}_place_percent", $"winner{rank}_percent"),
        $"winner_{rank}_percent", $"winner_{rank}_prize_percent", $"rank{rank}_percent", $"rank_{rank}_percent",
        $"prize{rank}_percent", $"prize_{rank}_percent",
    ];
}
