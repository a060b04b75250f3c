/*
 * Opens single gallery pieces in a whole app and drives them by hand, to check that they can be
 * left and that buttons which are only a look say so. The tests about leaving sign in first and
 * end at home or on the panel beneath. Waits between the steps let a screen settle before the next
 * tap or Back.
 */
namespace LudoMivel.Game.Tests.ScenesArea;

public sealed class GalleryWaysTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    /// <param name="scene">One that has no home under it.</param>
    /// <param name="arrow">None to press Back.</param>
    [Theory]
    [InlineData("Legacy.Settings.About", null)]
    [InlineData("Legacy.Settings.About", "SettingsV3AboutBackButton")]
    [InlineData("Legacy.Wallet.MoneyPages", "WalletDepositBackButton")]
    [InlineData("Legacy.Wallet.Frame", "WalletDepositBackButton")]
    [InlineData("Legacy.Match.Sync", null)]
    [InlineData("Legacy.Country.Exact", "BackButton")]
    [InlineData("Legacy.Responsible.Redesign", "ResponsiblePlayPanelBackButton")]
    [InlineData("Legacy.History.Tabs", "HistoryCenterPanelBackButton")]
    [InlineData("Legacy.Rewards.DirectTabs", "RewardsCenterPanelBackButton")]
    [InlineData("Entry.Cup", "PageBackButton")]
    [InlineData("Panels.Controls", "ControlsPanelBackButton")]
    public void A_piece_is_left_for_home(string scene, string? arrow)
    {
        app.SignIn("Amie");
        app.OpenGallery(scene);
        Hand.Wait(1);
        // Without an arrow the way out is Hand.Back, otherwise a tap on the arrow of that name.
        if (arrow is null) Hand.Back();
        else Hand.Tap(arrow);
        app.WaitForScene(SceneNames.Home);
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData("Entry.Duel", "PageInfoButton")]
    [InlineData("Entry.Cup", "PrizeButton")]
    [InlineData("Legacy.Rewards.DirectTabs", "RewardsCenterCopyCodeButton")]
    public void What_is_only_a_look_says_so(string scene, string button)
    {
        app.OpenGallery(scene);
        Hand.Wait(1);
        Hand.Tap(button);
        Hand.WaitFor("This is only the look of the button.", seconds: 1);
    }

    [Fact]
    public void What_a_row_opens_lies_over_the_older_settings_and_Back_returns_to_it()
    {
        app.SignIn("Amie");
        app.OpenGallery("Legacy.Settings.Sheet");
        Hand.Wait(1);
        Hand.Tap("SettingsAccountRow");
        Hand.Tap("SettingsV3AccountProfileButton");
        // The button is expected to stay in place under the screen it opens, so its being covered
        // is the sign that the screen is up. Only then does Back test the upper screen.
        Hand.WaitUntil(() => !Hand.SeesUncovered("SettingsV3AccountProfileButton"));
        Hand.Wait(1);
        Hand.Back();
        Hand.WaitUntil(() => Hand.SeesUncovered("SettingsV3AccountProfileButton"));
    }

    [Fact]
    public void A_screen_that_was_left_over_an_older_panel_hears_no_more_of_Back()
    {
        app.SignIn("Amie");
        app.OpenGallery("Legacy.Settings.Panel");
        Hand.Wait(1);
        // The order matters: two taps go in, to responsible play and on to support, and two go out
        // again, so both screens have been opened and left.
        foreach (var name in (string[])["SettingsResponsiblePlayRow", "ResponsiblePlayV3SupportButton",
            "SupportPanelBackButton", "ResponsiblePlayPanelBackButton"])
        {
            Hand.WaitFor(name);
            Hand.Tap(name);
            Hand.Wait(1);
        }
        // This Back must lead home. If a closed screen still listened and took it, ADD MONEY would
        // not show.
        Hand.Back();
        Hand.WaitFor("ADD MONEY");
        Assert.Empty(app.Errors);
    }
}
