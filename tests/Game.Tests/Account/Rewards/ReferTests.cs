/*
 * Plays through the refer page: copying and sharing one's own code, applying a friend's, and
 * recovering when the page or a reply fails. Open signs in and reaches the page from Home, whereas
 * the test of the older cards opens a gallery scene instead. Expected codes come from the
 * operator's Referrals, so what the page shows is compared with what the operator holds. Faults
 * and fixed answers are set on app.Http before the step that is to meet them.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class ReferTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_friend_s_code_is_applied_once_and_one_s_own_is_refused()
    {
        var friendsCode = app.Get<Referrals>().CodeOf(app.Get<Players>().Named("Ba", "GM"));
        Open();
        Hand.WaitFor("Ready to share");
        Hand.Tap("ReferEarnCopyCodeButton");
        Assert.Equal(app.Get<Referrals>().CodeOf(app.Player), App.Device.Clipboard.Text);

        Hand.Tap("ReferEarnApplyCodeEntryButton");
        // The clipboard still holds the player's own code from the copy above, which makes this
        // the refused case.
        Hand.Fill("ReferralCodeInput", App.Device.Clipboard.Text);
        Hand.Tap("APPLY CODE");
        Hand.WaitFor("You cannot apply your own code.");

        Hand.Fill("ReferralCodeInput", friendsCode.ToLowerInvariant());
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("APPLY CODE");
        // The button becomes usable again only when the app has given up on the lost reply;
        // tapping sooner would not test a second attempt.
        Hand.WaitUntil(() => Find.First<LudoMivelAAAReferralApplyCodeSheet>()!.applyButton.Interactable, 90);
        app.Http.Fault = HttpFault.None;
        Hand.Tap("APPLY CODE");
        // Refreshes while the second attempt is under way, so a reloaded summary may not swallow
        // the message of success.
        Find.First<LudoMivelAAAReferEarnPanelBackendBinder>()!.Refresh();
        Hand.WaitFor("Referral code applied. Finish a paid match to earn your coins.");
        Hand.Wait(1);
        Assert.False(Hand.Sees("ReferralCodeInput") || Hand.Sees("ReferEarnApplyCodeEntryButton"));

        Hand.Back();
        Hand.Wait(0.2);
        Assert.False(LudoMivelUtilitySceneCache.OwnsBack);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Without_a_share_sheet_the_invite_is_copied_and_the_player_is_told_so()
    {
        Open();
        ((ShareSheetStandIn)App.Device.ShareSheet).Works = false;
        Hand.WaitFor("Ready to share");
        Hand.Tap("Share invite");
        Hand.WaitFor("Invite copied. Paste it anywhere.");
        Assert.EndsWith("/?ref=" + app.Get<Referrals>().CodeOf(app.Player), App.Device.Clipboard.Text);
    }

    [Fact]
    public void The_campaign_s_invitation_outlasts_a_summary_without_words()
    {
        // The space after MV1 keeps its closing quote apart from the three that end the raw
        // string; JSON ignores it.
        const string Summary = """{"success":true,"summary":{"referral_enabled":true,"referral_code":"MV1" """;
        app.Http.Answers["referrals/get-center.php"] = (200, Summary + ""","share_message":"Come and play!"}}""");
        // This summary has no share_message. If it replaced the first one whole, the campaign's
        // words would be gone by the time of sharing.
        app.Http.Answers["referrals/track-share.php"] = (200, Summary + "}}");
        Open();
        Hand.WaitFor("Ready to share");
        Hand.Tap("ReferEarnCopyCodeButton");
        Hand.Wait(3);
        Hand.Tap("Share invite");
        Assert.StartsWith("Come and play!", App.Device.Clipboard.Text);
    }

    [Fact]
    public void A_centre_that_cannot_be_loaded_says_so_and_is_asked_again_by_a_tap()
    {
        app.Http.Fault = HttpFault.LostReply;
        Open();
        Hand.WaitFor("Could not load", 90);
        app.Http.Fault = HttpFault.None;
        // After a failed load the same button asks for the page again instead of copying.
        Hand.Tap("ReferEarnCopyCodeButton");
        Hand.WaitFor("Ready to share");
    }

    [Fact]
    public void The_older_cards_build_their_own_form_and_are_filled_by_the_binder()
    {
        var friendsCode = app.Get<Referrals>().CodeOf(app.Get<Players>().Named("Ba", "GM"));
        app.SignIn("Amie");
        App.Scenes.Register(ReferGallery.Entries);
        app.Open("Legacy.Refer.Cards");
        Hand.WaitFor("Your personal invite is ready to share.");
        Assert.True(Hand.Sees("EARNED") && Hand.Sees("0 MVC"));
        Hand.Tap("ReferEarnApplyCodeEntryButton");
        Hand.Fill("ReferralCodeInput", friendsCode);
        Hand.Tap("APPLY CODE");
        Hand.WaitUntil(() => !Hand.Sees("ReferralCodeInput"));
        // Asks the operator too, since a form that closes does not by itself prove that the code
        // was applied.
        Assert.Equal(friendsCode, app.Get<Referrals>().AppliedBy(app.Player));
    }

    void Open()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        LudoMivelAAAHomeController.Instance!.OpenReferEarn();
    }
}
