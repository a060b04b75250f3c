/*
 * Asks the backend how many people play a mode and hands the wording to a callback. A missing
 * client, a missing sign-in and a failed or blank reply all give a dash, so the callback need not
 * handle errors.
 */
namespace LudoMivel.Game;

/// <summary>How many play a mode right now, as its pill says it.</summary>
static class LiveCount
{
    public static void Ask(LudoMivelBackendClient? client, HeadToHeadMode mode, Action<string> answered)
    {
        var country = Uri.EscapeDataString(LudoMivelSession.CountryCode.Trim().ToUpperInvariant());
        if (client is null || !LudoMivelSession.HasAuthToken) answered("—");
        else
            client.Get("home/get-live-player-counts.php" + (country == "" ? "" : $"?country_code={country}"),
                result => answered(result.Success && !result.Body.IsBlank() ? Read(result.Body, mode.Word) : "—"));
    }

    public static string Read(string reply, string mode)
    {
        var count = ReplyObjects.Whole(reply,
            $"{mode}_live", $"{mode}Live", $"{mode}_online", $"{mode}_players_online");
        // A mode count of 0 is treated like a missing one and gives way to the general online
        // count.
        if (count < 1) count = ReplyObjects.Whole(reply, "online_now", "online_players", "players_online");
        return $"{FormatLiveCount(count)} Online Now";
    }

    /// <summary>
    /// 9999 stays whole, 12345 becomes 12.3K and 2500000 becomes 2.5M.
    /// </summary>
    static string FormatLiveCount(int count) => FormattableString.Invariant(count switch
    {
        < 10_000 => $"{Math.Max(0, count)}",
        < 1_000_000 => $"{count / 1000f:0.#}K",
        _ => (FormattableString)$"{count / 1_000_000f:0.#}M",
    });
}
