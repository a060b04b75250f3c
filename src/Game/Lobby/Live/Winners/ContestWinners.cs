/*
 * Turns a spotlight response into announcements for the winner pop-up, and gives the two winner
 * slides of the home hero their keys and actions. Both contests pass the same filter and the same
 * fallbacks before they are enqueued. The pop-up drops repeats, so the same response may be handed
 * in again.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Hands the champions of settled events to the pop-up, which shows each of them once.</summary>
static class ContestWinners
{
    public const string LocalCupWinnerSlideName = "HeroSlide_1_LocalCupWinners";
    public const string GlobalCombatWinnerSlideName = "HeroSlide_2_GlobalCombatWinners";

    /// <summary>
    /// Counts the ellipsis too.
    /// </summary>
    const int LongestName = 22;

    public static void QueuePublicWinnerAnnouncements(ContestSpotlightResponse? spotlights)
    {
        Announce(spotlights?.local_cup, "local_cup", "LOCAL CUP CHAMPION", "Local Cup");
        Announce(spotlights?.global_combat, "global_combat", "GLOBAL COMBAT CHAMPION", "Global Combat");
    }

    public static void EnsureWinnerShowcaseCards(Node? hero)
    {
        var host = LudoMivelAAAHomeHeroAuthoredSlidesHost.FindHost(hero);
        Prepare(LocalCupWinnerSlideName, "LocalCupWinner", "cup_results");
        Prepare(GlobalCombatWinnerSlideName, "GlobalCombatWinner", "combat_results");

        void Prepare(string name, string key, string action) => host?.MaybeChild(name)
            ?.Get<LudoMivelAAAHomeHeroAuthoredSlide>()
            ?.Take(key, new("", "", "", "View Results", "Leaderboard", action, action));
    }

    static void Announce(ContestSpotlight? spotlight, string modeKey, string label, string title)
    {
        // Nothing is announced before the event is settled and its winner available; a missing
        // spotlight or winner ends here as well.
        if (spotlight is not { winner: { available: true } winner } || spotlight.state.Word() != "settled") return;
        // A score of 12500 becomes "12,500" on any device; zero or less falls back to the score's
        // label.
        LudoMivelPublicWinnerAnnouncementPopup.Enqueue(modeKey, spotlight.event_id, spotlight.event_title.Or(title),
            label, Shortened(winner.player_name.Or("Champion")),
            winner.score > 0 ? winner.score.ToString("N0", CultureInfo.InvariantCulture) : winner.score_label.Or("0"),
            Words.FirstNonEmpty(winner.reward_label, winner.reward_amount, "Prize awarded"),
            Words.FirstNonEmpty(winner.avatar_url, winner.avatarUrl, winner.profile_photo_url,
                winner.profilePhotoUrl, winner.photo_url, winner.photoUrl, winner.picture, winner.image_url,
                winner.imageUrl, winner.avatar),
            winner.country_code, "");
    }

    /// <summary>
    /// Counts text elements, so an emoji or accented letter is not cut in half. 22 elements stay as
    /// they are; of 23, the first 21 are kept and the ellipsis added.
    /// </summary>
    static string Shortened(string name) => new StringInfo(name) is { LengthInTextElements: > LongestName } letters
        ? letters.SubstringByTextElements(0, LongestName - 1).TrimEnd() + "…"
        : name;
}
