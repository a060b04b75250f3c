/*
 * Compares what the main button of each contest says, and whether it can be pressed, with a table
 * of event records. Event completes a row's fields to a full record and reads it as the app's own
 * type; the button is then built from that record and the player's funds, without any scene. The
 * results are joined with bars into one text, so a row shows the whole button at once.
 */
namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>The tables of both main buttons, over records written as JSON with single quotes.</summary>
public sealed class ContestButtonTests
{
    /// <summary>
    /// Fields of a player who has used up both free attempts; with nothing else added, the button
    /// is closed.
    /// </summary>
    const string FreeOnesUsed = "'has_global_launch_referral_attempt_state':true,'attempts_used':2";
    /// <summary>
    /// The same player where attempts can be earned by inviting friends. The rows append the cap
    /// and the number of attempts available.
    /// </summary>
    const string Friends = FreeOnesUsed + ",'global_referral_attempts_enabled':true";

    /// <summary>
    /// Expected are label, line below, icon and whether the button is open. A price of D 50 can be
    /// paid from 50 and D 50.01 can't, while a free entry opens the button even at D 1,250. The
    /// entry limit closes join_again but not play, since that entry is already held. Without the
    /// player's state no joining is offered, though results stay open.
    /// </summary>
    [Theory]
    [InlineData("'primary_action':'play'", "Play|Your joined entry is ready|Play|True")]
    [InlineData("'primary_action':'join'", "Join Now|Entry D 50 · One player entry|+|True")]
    [InlineData("'primary_action':'join','entry_label':'D 50.01'",
        "Insufficient Balance|Entry D 50.01 · Add funds to continue|!|False")]
    [InlineData("'primary_action':'join','entry_label':'D 1,250','entry_payment_source':'launch_free_entry'",
        "Join Free|Launch Free Attempt|+|True")]
    [InlineData("'primary_action':'join_again'", "Play Again · D 50|Entry D 50 · Best score counts|Again|True")]
    [InlineData("'primary_action':'join_again','entry_label':'pending'", "Loading...|Best score counts|Go|False")]
    [InlineData("'primary_action':'join_again','entry_limit_reached':true",
        "Entry Limit Reached|Your current best score remains on the leaderboard|X|False")]
    [InlineData("'primary_action':'play','entry_limit_reached':true", "Play|Your joined entry is ready|Play|True")]
    [InlineData("'status':'upcoming','user_joined':true", "Upcoming|Best score counts|Go|False")]
    [InlineData("'status':'upcoming','primary_action':'joined'",
        "Joined / Waiting|Entry D 50 · One player entry|OK|False")]
    [InlineData("'status':'ended'", "Results|Final ranking available · Settlement pending|Win|True")]
    [InlineData("'status':'settled','has_player_state':false", "Results|Final leaderboard and payout tiers|Win|True")]
    [InlineData("'primary_action':'join','has_player_state':false", "Unavailable|Best score counts|Go|False")]
    public void The_cups_button_with_a_balance_of_50(string record, string expected)
    {
        var button = new CupMainButton(Event(record, "D 50"), 50, mustRejoin: false, hasSettled: false);
        Assert.Equal(expected, $"{button.Label}|{button.SubText}|{button.Icon}|{button.IsEnabled}");
    }

    /// <summary>
    /// The order of the cases shows in the rows with friends: with nothing available the player is
    /// asked to invite, with 3 of 3 used the button closes, and one available attempt opens it
    /// although 99 MVC is more than the 50 coins held. Without friends, used-up attempts close it
    /// at once.
    /// </summary>
    [Theory]
    [InlineData("'primary_action':'register'", "Join Now|Entry 50 MVC · One player entry|True")]
    [InlineData("'status':'open','has_unused_entry':true", "Play|Your joined entry is ready|True")]
    [InlineData("'primary_action':'join','best_score':9", "Play Again|Entry 50 MVC · Best score counts|True")]
    [InlineData("'primary_action':'join','entry_label':'51 MVC'",
        "Insufficient Mivel Coins|Entry 51 MVC · Buy Mivel Coins to continue|False")]
    [InlineData(Friends, "INVITE A FRIEND|1 qualified referral = +1 attempt|True")]
    [InlineData(Friends + ",'global_referral_attempts_cap':3,'global_referral_attempts_used_this_event':3",
        "NO ATTEMPTS LEFT|Your best score remains on the leaderboard|False")]
    [InlineData(Friends + ",'global_referral_attempts_available':1,'entry_label':'99 MVC'",
        "Play Again|Entry 99 MVC · Best score counts|True")]
    [InlineData(FreeOnesUsed, "NO ATTEMPTS LEFT|Your best score remains on the leaderboard|False")]
    [InlineData("'status':'upcoming','primary_action':'joined'",
        "Joined / Waiting|Entry 50 MVC · One player entry|False")]
    [InlineData("'status':'ended'", "View Full Results|Final ranking available · Settlement pending|True")]
    public void Combats_button_with_50_coins(string record, string expected)
    {
        var combat = Event(record, "50 MVC");
        var button = new CombatMainButton(combat, 50, holdsEntry: false, hasSettled: false);
        // The texts on screen are not those of the button itself: Lines turns its label into the
        // two lines of the designed sheet, so the test has to go through it.
        var (text, subText) = CombatMainButton.Lines(button.Label, combat, isDesigned: true);
        Assert.Equal(expected, $"{text}|{subText}|{button.IsEnabled}");
    }

    /// <summary>
    /// The row's fields come last and so override the defaults, as 'status':'ended' does with live.
    /// Each single quote becomes a double one, so no text in a row may hold an apostrophe.
    /// </summary>
    static LocalCupEventDto Event(string record, string entry) => Json.Read<LocalCupEventDto>(
        $"{{'event_id':'7','status':'live','has_player_state':true,'entry_label':'{entry}',{record}}}"
            .Replace('\'', '"'))!;
}
