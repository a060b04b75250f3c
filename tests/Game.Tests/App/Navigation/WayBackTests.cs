/*
 * Checks that Back returns to the page from which another was opened, with an app driven by a
 * Visitor. A test visits a page by its LiveScreens name, goes on by buttons or by a notice,
 * presses Back and looks at which screen shows. Each test also calls GoHome, so that a way back
 * that ends nowhere is noticed too. OpenNotices and Follow serve the tests that begin at a notice
 * and must be called in that order.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AppArea;

/// <summary>Where one page leads to another, Back leads to the page before.</summary>
public sealed class WayBackTests
{
    /// <summary>
    /// Names in taps are parted by spaces and tapped in turn, as Fee5 and then EliteAddFundsButton.
    /// The third value is given where Back should show another screen than the one visited: the
    /// shop offer leads back to "Shop offers".
    /// </summary>
    [Theory]
    [InlineData("Duel", "Fee5 EliteAddFundsButton")]
    [InlineData("Arena", "Fee5 EliteAddFundsButton")]
    [InlineData("Local Cup", "CupViewWalletButton")]
    [InlineData("Global Combat", "CombatMivelShopButton")]
    [InlineData("MivelPay", "MivelPayViewWalletButton")]
    [InlineData("Shop offer", "MivelShopOfferActionButton", "Shop offers")]
    [InlineData("More", "SettingsLegalRow")]
    [InlineData("Support", "SupportCenterV3ResponsiblePlayButton")]
    public void Back_leads_to_the_page_before(string page, string taps, string? before = null)
    {
        using var visitor = new Visitor();
        visitor.Visit(LiveScreens.Named(page));
        var way = taps.Split(' ');
        foreach (var tap in way) Hand.Tap(tap);
        Hand.Wait(1.5);
        // Shows that the taps really led away; if they had not, the check after Back would prove
        // nothing about the way back.
        Assert.False(LiveScreens.Named(page).Shows);
        Hand.Back();
        Hand.Wait(0.5);
        // A page that is as it was left may be scrolled down to what was tapped.
        Assert.True(LiveScreens.Named(before ?? page).Shows || Hand.SeesUncovered(way[^1]));
        Assert.True(visitor.GoHome());
        Assert.Empty(visitor.App.Errors);
    }

    [Theory, InlineData("wallet", "Wallet"), InlineData("deposit", "Deposit"), InlineData("mivelshop", "Shop")]
    [InlineData("local_cup", "Local Cup"), InlineData("profile", "Profile")]
    public void Back_leads_from_where_a_notice_points_to_the_notices(string action, string page)
    {
        using var visitor = new Visitor();
        OpenNotices(visitor, action);
        Follow();
        Hand.WaitUntil(() => LiveScreens.Named(page).Shows, what: page);
        Hand.Wait(0.5);
        Hand.Back();
        Hand.Wait(0.5);
        Assert.True(LiveScreens.Named("Notifications").Shows);
        Assert.True(visitor.GoHome());
    }

    [Fact]
    public void A_page_over_the_wallet_leads_back_to_it_whatever_led_there_before()
    {
        using var visitor = new Visitor();
        OpenNotices(visitor, "airtime_data");
        Follow();
        // The pay page is reached twice, first from the notice and then from the wallet. The last
        // tap is made in the wallet, so Back must lead there and not to the notices that opened
        // the pay page the first time.
        string[] taps = ["MivelPayPanelBackButton", "MivelPayViewWalletButton", "WalletListMivelPayButton"];
        foreach (var tap in taps)
        {
            Hand.Tap(tap);
            Hand.Wait(0.5);
        }
        Hand.Back();
        Hand.Wait(0.5);
        Assert.True(LiveScreens.Named("Wallet").Shows);
        Assert.True(visitor.GoHome());
    }

    [Fact]
    public void A_page_given_up_on_its_way_leads_nowhere_back_the_next_time()
    {
        using var visitor = new Visitor();
        OpenNotices(visitor, "wallet");
        // Long enough that Back comes while the wallet is still loading. The second round would
        // show a way back left over from the first.
        App.Scenes.Delays[SceneNames.Wallet] = 5;
        for (var time = 0; time < 2; time++)
        {
            Follow();
            Hand.Back();
            Hand.Wait(0.5);
            Assert.True(LiveScreens.Named("Notifications").Shows);
        }
        Assert.True(visitor.GoHome());
        // Lets the delay of the abandoned loads run out. The wallet is then opened from home, so
        // Back must lead home and not to the notices from which it was tried before.
        Hand.Wait(5);
        App.Scenes.Delays.Clear();
        visitor.Visit(LiveScreens.Named("Wallet"));
        Hand.Back();
        Hand.Wait(0.5);
        Assert.True(LiveScreens.Named("Home").Shows);
    }

    static void OpenNotices(Visitor visitor, string action)
    {
        visitor.Visit(LiveScreens.Named("Home"));
        // Told before the notices are opened, so the page has it when it comes up. The action
        // decides where the notice's button leads.
        visitor.App.Get<Notifications>().Tell(visitor.App.Player, new(Notice.System, "Look here", "", action));
        visitor.Visit(LiveScreens.Named("Notifications"));
    }

    static void Follow()
    {
        Hand.Tap("Look here");
        Hand.Wait(0.5);
        // The button belongs to the opened notice, so the notice is tapped first. The target may
        // still be loading on return; callers wait for it or press Back into the load.
        Hand.Tap("NotificationsDetailActionButton");
        Hand.Wait(0.5);
    }
}
