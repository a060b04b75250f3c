/*
 * Opens three overlays from home on a screen 2160 high whose safe area ends at 2010. The ground of
 * each must reach the top edge of the screen, while its button stays below the notch.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class NotchTests : IDisposable
{
    readonly WholeApp app = new() { ScreenSize = new(1080, 2160) };

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("ReferenceProfile", "ProfilePanel", "ProfileV3BackButton")]
    [InlineData("ReferenceNotification", "NotificationsPanel", "NotificationsPanelBackButton")]
    [InlineData("ReferenceMenu", LudoMivelAAAHomeDrawerLayout.ShadeName, "HomeDrawerCloseButton")]
    public void What_lies_over_home_reaches_under_the_notch_and_its_buttons_do_not(
        string entry, string ground, string button)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        // The notch comes only after home is open, so the layout has to follow a change.
        App.Screen.SafeArea = new(0, 0, 1080, 2010);
        Hand.Wait(1);
        Hand.Tap(entry);
        Hand.WaitFor(button);
        Hand.Wait(1);
        Assert.True(Top(ground) >= 2160 && Top(button) <= 2010);

        // The added 0.1 forgives rounding for the ground, but makes the button's limit stricter:
        // its top may be at most 2009.9.
        static float Top(string name) => Find.Active(name)!.Box is var box ? box.ToScreen(box.Rect.Max).Y + 0.1f : 0;
    }
}
