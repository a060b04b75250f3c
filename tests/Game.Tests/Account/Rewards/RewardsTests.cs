/*
 * Checks the daily reward from the operator's wallet up to the labels on the page, in the live
 * centre as well as in the older ones. The live tests start from Home, and the older ones register
 * the gallery and open a Legacy scene. Some tests claim for real and compare Coins before and
 * after, while others put fixed replies into app.Http.Answers before signing in to see how the
 * binder reads them. Time is moved by hand, through app.Skip or App.Clock, because a claim depends
 * on the day.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class RewardsTests : IDisposable
{
    readonly WholeApp app = new();

    decimal Coins => app.Get<Wallets>().Coins(app.Player);

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_week_of_claims_pays_each_day_once_through_a_lost_reply_and_a_missed_day_begins_anew()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        var before = Coins;
        // Day 3 loses its reply. The sum checked after the loop is exact, so a claim paid twice or
        // not at all would show.
        for (var day = 1; day <= 7; day++) ClaimOn(day, losesReply: day == 3);
        Assert.Equal(before + DailyBonus.Week.Sum(), Coins);

        // The eighth day in a row starts the week over at day 1.
        ClaimOn(1);
        ClaimOn(2);
        // ClaimOn has already moved on by one day, so this second day is the missed one; the
        // streak breaks and day 1 is offered instead of day 3.
        app.Skip(TimeSpan.FromDays(1));
        ClaimOn(1);
        Assert.DoesNotContain(app.Errors, error => error.Contains("Exception"));
    }

    [Fact]
    public void A_graduate_is_not_asked_to_win_a_free_game()
    {
        // With zero games required, the player has graduated from the start, and the missions page
        // must say so.
        using var graduated = new WholeApp(new() { HousePlayers = null, Given = [new AcademyRules { Games = 0 }] });
        graduated.SignIn("Amie");
        graduated.Open(SceneNames.Home);
        Hand.Wait(1);
        Hand.Tap("ReferenceMenu");
        Hand.Wait(0.6);
        Hand.Tap("HomeDrawerRewardsButton");
        Hand.Wait(1);
        Hand.Tap("RewardsCenterV3MissionsButton");
        Hand.WaitFor("You graduated from Practice Academy.");
    }

    [Fact]
    public void The_older_centre_claims_from_its_daily_tab()
    {
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy.Rewards.Tabs");
        var before = Coins;
        Hand.WaitFor("Claim Now");
        Hand.Tap("Claim Now");
        Hand.Tap("Claim reward");
        Hand.WaitFor("Day 1 Claimed");
        Assert.Equal(before + DailyBonus.Week[0], Coins);
        var left = Find.Any("RewardsNextClaimAvailable")!.Child("Value")!.Get<Label>()!;
        var shown = left.Text;
        // Just over a minute, so that a countdown showing no seconds has changed as well.
        Hand.Wait(61);
        Assert.NotEqual(shown, left.Text);
    }

    [Fact]
    public void The_older_centre_shows_the_words_that_only_it_reads()
    {
        app.Http.Answers["rewards/get-center.php"] = (200, """
            {"success":true,"card_sub":"Own line","helper_text":"Own note","practice_reward_label":"D7",
             "last_claim_title":"Own claim","claimed_today":true,"streak_day":3}
            """);
        app.SignIn("Amie");
        app.OpenGallery("Legacy.Rewards.Tabs");
        Hand.Wait(1);
        // Superset takes the expected part first: these words must be among the labels, hidden
        // tabs included, and others may be there too.
        Assert.Superset(new HashSet<string> { "Own line", "Own note", "D7", "Own claim", "Day 2 Bonus" },
            Find.All<Label>(inactive: true).Select(label => label.Text).ToHashSet());
    }

    [Fact]
    public void The_direct_tabs_switch_their_panels()
    {
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy.Rewards.DirectTabs");
        Hand.Wait(1);
        Hand.Tap("RewardsCenterTab_Refer");
        Assert.Equal((true, false), (Hand.Sees("RewardsReferCodeCard"), Hand.Sees("RewardsTodayWideCard")));
    }

    [Fact]
    public void The_centre_s_own_code_serves_when_the_summary_fails()
    {
        // With the summary failing, the code can come only from the referral object nested in the
        // centre's reply.
        app.Http.Answers["referrals/get-summary.php"] = (500, "");
        app.Http.Answers["rewards/get-center.php"] = (200, """{"success":true,"referral":{"referral_code":"MV1"}}""");
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy.Rewards.Tabs");
        Hand.Wait(1);
        Hand.Tap("Copy referral code");
        Assert.Equal("MV1", App.Device.Clipboard.Text);
    }

    /// <summary>
    /// In the first case the summary fails, so the words and the code both come from the centre's
    /// flat fields. In the second the summary answers without words: its code MV1 wins over the
    /// centre's MV0, while the centre's words are kept.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"share_text":"Come and play!","invite_code":"MV1"}""", "")]
    [InlineData("""{"success":true,"referral":{"referral_code":"MV0","share_message":"Come and play!"}}""",
        """{"success":true,"summary":{"referral_code":"MV1"}}""")]
    public void The_invitation_keeps_the_centre_s_words_where_the_summary_has_none(string centre, string summary)
    {
        app.Http.Answers["rewards/get-center.php"] = (200, centre);
        app.Http.Answers["referrals/get-summary.php"] = (summary == "" ? 500 : 200, summary);
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy.Rewards.Tabs");
        Hand.Wait(1);
        Assert.Equal("Come and play! Code: MV1", Find.First<LudoMivelAAARewardsCenterPanelBackendBinder>()!.ShareText);
    }

    [Fact]
    public void The_centre_opens_on_its_overview_also_while_one_of_its_pages_is_up()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        if (Hand.Sees("OfferCard")) Hand.Back();
        LudoMivelAAAHomeController.Instance!.OpenRewardsCenter();
        Hand.Wait(1.5);
        Hand.Tap("RewardsCenterV3MissionsButton");
        Hand.WaitFor("RewardsCenterV3MissionsPanel");
        // Opens the centre again while the missions page is up; it must return to the overview and
        // not stay where it was.
        LudoMivelAAAHomeController.Instance!.OpenRewardsCenter();
        Hand.Wait(0.2);
        Assert.Equal((true, false), (Hand.Sees("RewardsCenterV3Hero"), Hand.Sees("RewardsCenterV3MissionsPanel")));
    }

    [Fact]
    public void A_claim_shows_at_home_too_and_a_page_left_open_offers_the_next_day_s()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        // The card is fetched before the centre covers Home, so the test can follow that same card
        // while it is out of view.
        var card = Find.First<LudoMivelDailyBonusCardBinder>(inactive: true)!;
        LudoMivelAAAHomeController.Instance!.OpenRewardsCenter();
        Hand.WaitFor("Day 1 reward is ready");
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith("Time left today: "));
        Hand.Tap("RewardsCenterClaimButton");
        Hand.Tap("Claim reward");
        Hand.WaitFor("Today's reward is claimed");
        Hand.WaitUntil(() => card.CurrentState == DailyBonusCardState.Share);
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith("Next reward in "));

        // Nothing is tapped from here on: the open page has to notice the new day by itself, and
        // the card at home must follow.
        App.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        app.TurnOperator();
        Hand.WaitFor("Day 2 reward is ready", 30);
        Assert.Equal(DailyBonusCardState.Claim, card.CurrentState);
    }

    [Fact]
    public void A_clock_that_runs_fast_does_not_make_an_open_page_flicker()
    {
        // Five minutes ago by the app's clock, as if that clock ran ahead: the countdown is over,
        // yet the reply still says claimed_today.
        var tomorrow = App.Clock.UtcNow.AddMinutes(-5);
        app.Http.Answers["rewards/get-center.php"] =
            (200, $$"""{"success":true,"claimed_today":true,"streak_day":3,"next_claim_at":"{{tomorrow:O}}"}""");
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(0.5);
        LudoMivelAAAHomeController.Instance!.OpenRewardsCenter();
        Hand.WaitFor("Today's reward is claimed");
        var binder = Find.First<LudoMivelAAARewardsCenterPanelBackendBinder>()!;
        var (states, asked) = (new HashSet<RewardsState>(), Asked());
        // Collects the states announced while the page asks again. A switch to claimable or
        // loading between two replies would add a second entry to the set.
        binder.StateChanged += () => states.Add(binder.State);
        Hand.Wait(40);
        Assert.Equal([RewardsState.Claimed], states);
        // Proves that the page did ask again, so the steady state is not due to its standing idle.
        Assert.True(Asked() > asked);

        int Asked() => app.Http.Sent.Count(path => path == "rewards/get-center.php");
    }

    /// <summary>
    /// A reply without a day number gives day 1, and a streak of 10 is held to day 7. In the third
    /// case claimed_today wins over claimable, although it is the text "1". A success of "0" counts
    /// as failure and, like a body that is not JSON, gives null.
    /// </summary>
    [Theory]
    [InlineData("""{"daily":{"days":[{"state":"claimed"},{"state":"today"}],"claimable":true}}""", "1 claimable")]
    [InlineData("""{"data":{"state":"READY","streak":10,"reward_wyvorn_coins":1250}}""", "7 claimable 1,250 MVC")]
    [InlineData("""{"claimable":true,"claimed_today":"1","cycle_day":2,"reward_label":"Gift"}""", "2 claimed Gift")]
    [InlineData("""{"success":"0","claimable":true}""", null)]
    [InlineData("<html>Bad gateway</html>", null)]
    public void The_card_is_read_from_nested_and_flat_replies(string reply, string? card) => Assert.Equal(card,
        RewardsReply.Read(reply) is not { } read ? null
        : $"{read.CurrentRewardDayNumber} {(read.IsClaimable ? "claimable" : "claimed")} {read.TodayRewardLabel}"
            .TrimEnd(' ', '—'));

    /// <summary>
    /// Claims one day's reward, starting from Home. It ends back at Home with the clock one day
    /// further, so calls in a row claim on consecutive days.
    /// </summary>
    void ClaimOn(int day, bool losesReply = false)
    {
        Hand.Wait(0.5);
        if (Hand.Sees("OfferCard")) Hand.Back();
        Hand.Tap("ReferenceMenu");
        Hand.Wait(0.6);
        Hand.Tap("HomeDrawerRewardsButton");
        Hand.WaitFor($"Day {day} reward is ready");
        Hand.Wait(0.3);
        Hand.Tap("RewardsCenterClaimButton");
        // Set only now, so that the page loads normally and the claim itself is the first request
        // to lose its reply.
        if (losesReply) app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("Claim reward");
        if (losesReply)
        {
            Hand.WaitFor("Checking daily reward...", 60);
            Hand.WaitFor("Rewards could not load", 200);
            app.Http.Fault = HttpFault.None;
            // Only a refresh follows, with no second claim: the page must learn from the operator
            // that the lost claim was paid.
            Hand.Tap("RewardsCenterV3RefreshButton");
        }
        Hand.WaitFor("Today's reward is claimed");
        Hand.Back();
        app.Skip(TimeSpan.FromDays(1));
    }
}
