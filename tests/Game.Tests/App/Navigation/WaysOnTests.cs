/*
 * Checks that banners and links lead on from many pages and that Back returns to the page that was
 * left. One Visitor serves a whole case, which goes through the nine entries of Ways, going home
 * after each, so something left over from one way can upset the next. Follow turns an entry into a
 * link or a push message, and Shows tells whether its screen has come up.
 */
namespace LudoMivel.Game.Tests.AppArea;

/// <summary>Wherever the player is, what a notice or a link names comes up, and Back leads to the page that was left.</summary>
public sealed class WaysOnTests
{
    /// <summary>A banner's way by its name, a link by its address; the screen it leads to.</summary>
    static readonly (string Way, string Screen)[] Ways =
    [
        ("wallet", "Wallet"), ("mivelshop", "Shop"), ("local_cup", "Local Cup"), ("rewards", "Rewards"),
        ("arena", "Find Arena Match"), ("profile", "Profile"), ("ludomivel://deposit", "Deposit"),
        ("ludomivel://classic", "Classic"), ("ludomivel://profile", "Profile"),
    ];

    [Theory]
    [InlineData("Duel"), InlineData("Arena"), InlineData("MivelCup"), InlineData("Game cards")]
    [InlineData("Responsible play"), InlineData("Settings"), InlineData("More"), InlineData("Support")]
    [InlineData("Legal centre"), InlineData("Notifications"), InlineData("Global Combat")]
    [InlineData("New ticket"), InlineData("Ticket"), InlineData("MivelBot"), InlineData("Settings language")]
    [InlineData("Global Combat rules")]
    public void Back_leads_to_the_page_that_was_left(string page)
    {
        using var visitor = new Visitor();
        var left = LiveScreens.Named(page);
        foreach (var (way, screen) in Ways)
        {
            // Visited anew in each round, because the round before ended at home.
            visitor.Visit(left);
            Follow(way);
            Hand.WaitUntil(() => Shows(screen), what: $"{screen} from {page}");
            Hand.Wait(0.5);
            Hand.Back();
            Hand.Wait(0.5);
            Assert.True(left.Shows, $"{page}, {way}, Back");
            Assert.True(visitor.GoHome());
        }
        // These two are kept apart from Ways because their target is home itself, so no Back to
        // the page that was left is expected.
        foreach (var way in (string[])["home", "ludomivel://home"])
        {
            visitor.Visit(left);
            Follow(way);
            Hand.WaitUntil(() => LiveScreens.Named("Home").Shows, what: $"home from {page}");
            Assert.True(visitor.GoHome());
        }
        Assert.Empty(visitor.App.Errors);
    }

    /// <summary>
    /// The wallet and deposit ways stay within the wallet, so Back does not return to Withdraw but
    /// goes home. The cup is a page outside it, so there Back leads to Withdraw.
    /// </summary>
    [Theory, InlineData("wallet", "Wallet"), InlineData("ludomivel://wallet", "Wallet")]
    [InlineData("deposit", "Deposit"), InlineData("local_cup", "Local Cup", "Withdraw")]
    public void From_a_page_of_the_wallet_too_each_way_leads_on(string way, string screen, string back = "Home")
    {
        using var visitor = new Visitor();
        visitor.Visit(LiveScreens.Named("Withdraw"));
        Follow(way);
        Hand.WaitUntil(() => Shows(screen), what: screen);
        Hand.Wait(0.5);
        Hand.Back();
        Hand.Wait(0.5);
        Assert.True(LiveScreens.Named(back).Shows);
        Assert.True(visitor.GoHome());
    }

    [Fact]
    public void Behind_a_result_support_offers_no_page_that_needs_home()
    {
        using var visitor = new Visitor();
        visitor.Visit(LiveScreens.Named("Victory"));
        // Searched below the root of the result, so that another node named Support cannot be
        // tapped by mistake.
        Hand.Tap(Find.First<ResultReferenceView>()!.Node.Root.FindBelow("Support")!);
        Hand.WaitUntil(() => LiveScreens.Named("Support").Shows);
        Hand.Wait(0.5);
        // The page behind this button needs home, which is not there behind a result, so the
        // button must not be active.
        Assert.Null(Find.Active("SupportCenterV3ResponsiblePlayButton"));
        Hand.Back();
        Hand.Wait(0.5);
        Assert.True(LiveScreens.Named("Victory").Shows);
    }

    /// <summary>
    /// Falls back to looking for the name on the screen just when LiveScreens does not know it; a
    /// known screen that is not showing gives false.
    /// </summary>
    static bool Shows(string screen) =>
        LiveScreens.All.FirstOrDefault(known => known.Name == screen)?.Shows ?? Hand.SeesUncovered(screen);

    static void Follow(string way)
    {
        // A colon marks a link, which goes straight to the device's links. Any other name is
        // delivered as a push message, whose banner has to be tapped as well.
        if (way.Contains(':'))
        {
            ((AppLinksStandIn)App.Device.Links).Follow(way);
            return;
        }
        // The frame number gives messages sent in different frames different ids, so a repeated
        // way is not taken for the same notice.
        var data = new Dictionary<string, string> { ["action"] = way, ["notification_id"] = $"{App.Clock.Frame}" };
        ((PushMessagesStandIn)App.Device.Push).Deliver(new("News", way, data));
        // Gives the banner time to appear; the ! on the next line relies on it being active.
        Hand.Wait(0.3);
        Hand.Tap(Find.Active("Banner")!.Child("ViewButton")!);
    }
}
