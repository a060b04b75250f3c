namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The older forms of the profile in the gallery, on the real operator.</summary>
public sealed class OlderProfileTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_binder_lays_the_menu_out_again_when_it_shows_the_profile()
    {
        Show("Menu");
        var card = Find.Active("ProfileMenuCard")!;
        card.High(10);
        Find.First<LudoMivelAAAProfilePanelBackendBinder>()!.Refresh();
        Hand.Wait(0.3);
        Assert.Equal(916.37, card.Box.Height, 1);
        Assert.True(Hand.Sees("Amie"));
    }

    [Theory]
    [InlineData("ProfileEditButton", "ProfileV3DisplayNameInput")]
    [InlineData("ProfileWalletHistoryButton", "Welcome credit")]
    [InlineData("ProfileReferShareButton", "ReferEarnPanel")]
    [InlineData("ProfileSupportButton", "SupportPanel")]
    public void The_menu_leads_on(string button, string sight)
    {
        Show("Menu");
        Hand.Tap(button);
        Hand.WaitFor(sight);
    }

    [Theory]
    [InlineData("Anchored")]
    [InlineData("Polished")]
    public void All_rows_are_on_the_screen_and_a_name_is_saved(string form)
    {
        Show(form);
        var main = Find.Active("ProfileV3MainScreen")!.Box;
        Assert.True(Find.Active("ProfileV3DeviceRow")!.Box.BoundsIn(main).Y >= main.Rect.Y);
        HistoryHand.Tap("ProfileV3EditButton");
        Hand.Fill("ProfileV3DisplayNameInput", "Fatou");
        Hand.Tap("ProfileV3EditSaveButton");
        Hand.Wait(1.2);
        Assert.Equal("Fatou", app.Player.Name);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_polished_sheet_keeps_the_focused_field_above_the_keyboard()
    {
        Show("Polished");
        HistoryHand.Tap("ProfileV3EditButton", "ProfileV3BioInput");
        App.Screen.KeyboardHeight = 0.5f * App.Screen.Height;
        Hand.Wait(0.5);
        var field = Find.Active("ProfileV3BioInput")!.Box;
        Assert.True(field.ToScreen(field.Rect.Min).Y > App.Screen.KeyboardHeight);
    }

    void Show(string form)
    {
        App.Scenes.Register(ProfileGallery.Entries);
        app.Begin(scene: "Legacy.Profile." + form);
    }
}
