namespace LudoMivel.Game;

/// <summary>What a Global Combat record says of the player's action and free attempts.</summary>
static class CombatFacts
{
    extension(LocalCupEventDto combat)
    {
        public bool IsCombatJoinAction => combat.ActionWord is "join" or "join_now" or "register" or "enter";

        public bool IsCombatPlayAction =>
            combat.ActionWord is "play" or "start" or "start_session" or "resume"
            || combat.ActionWord.Contains("play_now");

        public bool IsCombatJoinAgainAction =>
            combat.ActionWord.HoldsAny("join_again", "play_again", "new_entry", "rejoin", "buy_entry", "pay_again");

        public bool HasPlayedWithoutPlayableEntry => combat.HasPlayed && !combat.has_unused_entry;

        public bool HasGlobalReferralAttemptReady =>
            NeedsReferral(combat) && combat.global_referral_attempts_available > 0;

        public bool ShouldInviteFriend =>
            NeedsReferral(combat) && combat.global_referral_attempts_available < 1 && TakesReferrals(combat);

        public bool HasNoMoreGlobalAttempts =>
            NeedsReferral(combat) && combat.global_referral_attempts_available < 1 && !TakesReferrals(combat);

        /// <summary>The attempts that cost nothing more; only where the event has free ones.</summary>
        public int GlobalPlayableAttempts =>
            (combat.global_launch_attempts_remaining, combat.global_referral_attempts_available) switch
            {
                var (launch, referral) when combat.has_unused_entry => Math.Max(Math.Max(launch, referral), 1),
                var (launch, referral) => launch > 0 ? launch : Math.Max(referral, 0),
            };
    }

    static bool NeedsReferral(LocalCupEventDto combat) =>
        combat is { has_global_launch_referral_attempt_state: true, has_unused_entry: false }
        && combat.global_launch_attempts_remaining < 1 && combat.StatusWord.HoldsAny("live", "active");

    static bool TakesReferrals(LocalCupEventDto combat) => combat.global_referral_attempts_enabled
        && (combat.global_referral_attempts_cap < 1
            || combat.global_referral_attempts_used_this_event < combat.global_referral_attempts_cap);
}
