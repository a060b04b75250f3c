using LudoMivel.Operator;
using static LudoMivel.Game.Tests.NoticeApp;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class PushTests : IDisposable
{
    const string Register = "notifications/register-token.php";

    readonly NoticeApp app = new();

    static string? Banner => Find.Active("Banner")?.FindBelow("TitleText")!.Get<Label>()!.Text;

    int Registrations => app.Whole.Http.Sent.Count(path => path.Contains(Register));

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_deposit_shows_a_banner_over_any_screen_and_View_leads_to_its_record()
    {
        app.Home("device");
        Hand.WaitUntil(() => Registrations == 1);
        OpenCentre();
        var ear = new Ear();
        app.Whole.Get<Wallets>().Give(new("deposit", "DEP-77", "Card"), app.Whole.Player, 200);
        Hand.WaitUntil(() => Banner == "Deposit received");
        Hand.Wait(0.3);
        Assert.Equal(("Deposit received", "1"), (Titles.Single(), Badge));
        Assert.Equal(["notification"], ear.Heard());
        Hand.Tap(Find.Active("Banner")!.Child("ViewButton")!);
        Hand.WaitFor("HistoryDetailTitle");
        Hand.WaitUntil(() => Banner is null, 1);

        app.Tell(Notice.System, "No action");
        Hand.WaitUntil(() => Banner == "No action");
        Hand.Wait(0.3);
        Tap("BodyText");
        Hand.WaitFor("NotificationTab_All");
        Assert.Equal(1, Registrations);
        Assert.Empty(app.Whole.Errors);
    }

    [Theory]
    [InlineData("ReferenceSettings", "duel", "DuelPanelBackButton")]
    [InlineData("ReferenceSettings", "inbox", "NotificationTab_Wallet")]
    [InlineData("ADD MONEY", "duel", "DuelPanelBackButton")]
    [InlineData("ADD MONEY", "settings", "SettingsSoundSwitch")]
    public void What_View_opens_lies_over_the_screen_that_was_open(string from, string action, string reached)
    {
        app.Home();
        Tap(from);
        Push.Deliver(Message(("action", action)));
        Hand.Wait(0.3);
        Tap("BodyText");
        Hand.Wait(0.3);
        Hand.Tap(reached);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_prize_is_told_by_the_result_that_follows_or_else_by_a_banner(bool isPlaying)
    {
        app.Home();
        if (isPlaying) GameplayResumeState.MarkPending(SceneNames.Gameplay, "7", 1, 100);
        Push.Deliver(Message(("action", "match_result"), ("match_id", "7")));
        Hand.Wait(0.3);
        Assert.Equal(isPlaying, Banner is null);
    }

    [Fact]
    public void The_operator_s_page_sends_a_whole_deposit_offer_as_if_it_was_tapped_outside_the_app()
    {
        App.Settings.SetInt("LudoMivel.NotificationPreference.NotificationPreference_Offers", 1);
        app.Home("device");
        Hand.WaitUntil(() => Registrations == 1);
        app.SendFromPage(new()
        {
            ["title"] = "Bonus",
            ["message"] = "For you.",
            ["leads_to"] = "deposit_offer",
            ["detail"] = "12 200 GMD",
            ["tapped"] = "1",
        });
        Hand.WaitFor("Top up your play balance");
        Hand.WaitUntil(() => Find.All<InputField>().Exists(field => field.Text == "200"));
        Assert.Null(Banner);
    }

    [Fact]
    public void The_settings_switch_silences_banners_but_not_the_badge()
    {
        app.Home("device");
        Tap("ReferenceSettings", "SettingsNotificationsSwitch", "SettingsPanelBackButton");
        Hand.WaitUntil(() => Registrations == 1);
        app.Tell(Notice.System, "Hello");
        Hand.WaitUntil(() => Badge == "1", 2);
        Assert.Null(Banner);
    }

    [Fact]
    public void What_is_switched_off_in_the_preferences_is_listed_but_brings_no_banner()
    {
        app.Home("device");
        Hand.WaitUntil(() => Registrations == 1);
        OpenCentre();
        Tap("NotificationsPanelSettingsButton", "NotificationPreference_Wallet",
            "NotificationCenterV3SettingsSaveButton");
        Hand.WaitUntil(() => Registrations == 2, 15);
        Hand.Wait(0.1);
        app.Tell(Notice.Wallet, "Money");
        app.Tell(Notice.System, "Hello");
        Hand.WaitUntil(() => Banner is not null);
        Assert.Equal("Hello", Banner);
        Hand.WaitUntil(() => Titles.Contains("Money"));

        LudoMivelOnboardingPrefs.SetLanguage("fr");
        Hand.WaitUntil(() => app.Whole.Get<Players>().WithId(app.Whole.Player.Id).Language == "fr", 15);
    }

    [Theory, InlineData(Notice.Nowhere, true), InlineData("responsible_play", false)]
    public void Only_news_of_limits_and_breaks_goes_by_their_switch(string action, bool comes)
    {
        App.Settings.SetInt("LudoMivel.NotificationPreference.NotificationPreference_Offers", 1);
        app.Home("device");
        Hand.WaitUntil(() => Registrations == 1);
        app.Tell(Notice.System, "All is on", "responsible_play");
        Hand.WaitUntil(() => Banner == "All is on");

        App.Settings.SetInt("LudoMivel.NotificationPreference.NotificationPreference_ResponsiblePlay", 0);
        Hand.WaitUntil(() => Registrations == 2, 15);
        Hand.WaitUntil(() => Banner is null, 10);
        app.Tell(Notice.System, "One is off", action);
        Hand.Wait(3);
        Assert.Equal(comes ? "One is off" : null, Banner);
    }

    [Fact]
    public void Banners_take_turns_without_repeats_and_only_the_five_newest_wait()
    {
        app.Home();
        foreach (var id in "1123456788") Push.Deliver(Message(("Title", $"{id}"), ("ID", $"{id}")));
        var seen = "";
        for (var second = 0; second < 40; second++)
        {
            App.Clock.Advance(1);
            Hand.Wait(0.05);
            if (Banner is { } title && !seen.EndsWith(title)) seen += title;
        }
        Assert.Equal("145678", seen);
    }

    [Fact]
    public void A_failed_registration_is_tried_again_and_the_device_follows_the_next_player()
    {
        var amie = app.Whole.Player;
        app.Whole.Http.FaultOf = path => path.Contains(Register) ? HttpFault.Conflict : HttpFault.None;
        app.Home("device");
        Hand.Wait(4);
        Assert.Equal(1, Registrations);
        app.Whole.Http.FaultOf = _ => HttpFault.None;
        app.Whole.Skip(TimeSpan.FromSeconds(10));
        Hand.WaitUntil(() => Registrations == 2, 3);
        Hand.Wait(0.1);

        app.Whole.SignIn("Ba");
        app.Whole.Skip(TimeSpan.FromSeconds(10));
        Hand.WaitUntil(() => Registrations == 3, 3);
        app.Operator.Tell(amie, new(Notice.System, "For Amie", ""));
        app.Tell(Notice.System, "For Ba");
        Hand.WaitUntil(() => Banner is not null);
        Assert.Equal("For Ba", Banner);
    }

    [Fact]
    public void A_tap_outside_the_app_waits_for_the_lobby_and_is_followed_once()
    {
        var tap = Push.Tapped = Message(("notification_id", "55"));
        app.Whole.Open();
        Hand.WaitFor("NotificationTab_All", 30);
        Hand.Wait(0.3);
        Tap("NotificationsPanelBackButton");
        Push.Tapped = tap;
        Hand.Wait(2);
        Assert.False(Hand.Sees("NotificationTab_All"));
    }

    static PushMessage Message(params (string, string)[] data) => new("", "", data.ToDictionary());
}
