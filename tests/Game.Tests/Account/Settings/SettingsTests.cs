/*
 * Drives the settings screens by simulated taps and typing, then checks what the player sees
 * against what the operator's own services hold. Open signs in Amie, enters the home scene and
 * taps through to the settings; one test skips it and opens the support settings scene directly.
 * Taps name either a visible text or a node. A fault set on app.Http lasts until the test sets it
 * back, so each test that goes on afterwards resets it. Visit plays the browser's half of linking,
 * with the cookie as the browser's identity.
 */
using System.Text.RegularExpressions;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The settings by taps from home, against the real operator.</summary>
public sealed class SettingsTests : IDisposable
{
    readonly WholeApp app = new();

    /// <summary>
    /// Looked up again at each use and read without a null check, so it may be used only while the
    /// confirm panel is active. Both steps of deleting an account have their main button under this
    /// name.
    /// </summary>
    static Button Primary => Find.Active("SettingsDeleteConfirmPanel")!.FindBelow("PrimaryButton")!.Get<Button>()!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void Sound_notifications_and_language_take_effect_at_once_and_outlast_a_restart()
    {
        Open();
        Hand.Tap("Sound effects");
        Hand.Tap("SettingsNotificationsSwitch");
        Assert.False(AudioManager.Instance!.IsSoundEnabled());
        Hand.Tap("SettingsLanguageRow");
        Hand.Tap("Français");
        // The French title has to appear before the restart below, which is the "at once" half of
        // the test.
        Hand.WaitFor("Paramètres");

        // Opening the app again is the restart. Home must come up without another sign-in, so the
        // session has to be kept as well as the three settings.
        app.Open();
        app.WaitForScene(SceneNames.Home, 30);
        Hand.Wait(1);
        Hand.Tap("ReferenceSettings");
        Hand.WaitFor("Paramètres");
        var stored = Find.First<LudoMivelAAASettingsPanelPreferencesBinder>()!;
        // The switches that are off must be these two in this order; a third one turned off by
        // accident, or one of these back on, fails here.
        Assert.Equal(["SettingsNotificationsSwitch", "SettingsSoundSwitch"],
            stored.GetSwitchNames().Where(name => !stored.GetSwitch(name)));
        Assert.False(AudioManager.Instance!.IsSoundEnabled());
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Back_leaves_each_page_and_card_in_turn_and_at_last_the_settings()
    {
        Open();
        // Each round starts and ends on the main settings page: one Back must bring "Sound
        // effects" into sight again and take the page's own text away. The row's name is passed as
        // the message, so a failure tells which round it was.
        foreach (var (way, sight) in ((string, string)[])
            [("Linked browsers", "Link a browser"), ("Log out", "Log out?"),
                ("SettingsHelpButton", "How can we help?")])
        {
            Hand.Tap(way);
            Hand.WaitFor(sight);
            Hand.Wait(0.2);
            Back();
            Assert.True(Hand.Sees("Sound effects") && !Hand.Sees(sight), way);
        }
        // These two lie one layer deeper, so Back from them must stop at the More page, and only
        // the next Back reaches the main page.
        Hand.Tap("SettingsMoreRow");
        foreach (var (way, sight) in ((string, string)[])
            [("About LudoMivel", "Corvanel"), ("Delete account", "Cancel")])
        {
            Hand.Tap(way);
            Hand.WaitFor(sight);
            Hand.Wait(0.2);
            Back();
            Assert.True(Hand.Sees("Information & account") && !Hand.Sees(sight), way);
        }
        Back();
        Assert.True(Hand.Sees("Sound effects"));
        Hand.Tap("SettingsPanelBackButton");
        Assert.False(SettingsQuickCache.IsVisible);

        // From the navigation bar, More is no page of the settings; and other screens lead back to it.
        foreach (var (way, sight) in ((string, string)[])
            [("Information & account", "More"), ("Legal Center", "LegalSearch"),
                ("Responsible Play", "Keep it a game")])
        {
            Hand.Tap("ReferenceNavMivel");
            Hand.Wait(0.3);
            Hand.Tap(way);
            Hand.WaitFor(sight);
            Hand.Wait(0.2);
            Back();
            // "Information & account" opens More itself, which a single Back must leave. The other
            // two lie above More, so their first Back must uncover it and a second one leaves it.
            if (sight != "More")
            {
                Assert.True(Hand.SeesUncovered("Information & account") && !Hand.Sees(sight), way);
                Back();
            }
            Assert.False(SettingsQuickCache.UtilityOwnsBack, way);
        }
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Signing_out_leaves_nothing_of_one_player_for_the_next()
    {
        Open();
        // Taken before signing out, since the token and the address can no longer be read from
        // AuthService afterwards.
        string[] traces = ["Amie", app.Player.Email, AuthService.GetAuthToken()];
        Hand.Tap("Authorized device");
        // A pending request is made first, so that the device page has something of this player
        // that could be left behind.
        Hand.Tap("Request device change");
        Hand.WaitFor("REQUEST PENDING");
        Back();
        Hand.Tap("Log out");
        Hand.Tap("LogoutButton");
        app.WaitForScene(SceneNames.Login);
        // Written out before the files are read, so that they hold the present settings.
        App.Settings.Save();
        var left = Directory.GetFiles(App.DataFolder, "*.json").SelectMany(File.ReadLines).ToArray();
        // The next check would pass on an empty list, so there must be lines to search.
        Assert.NotEmpty(left);
        Assert.DoesNotContain(left, line => traces.Any(line.Contains));
        Assert.Equal("", AuthService.GetAuthToken() + AuthService.GetPlayerEmail());

        app.SignIn("Lamin J");
        App.Scenes.Load(SceneNames.Home);
        Hand.Wait(1);
        Hand.Tap("ReferenceSettings");
        Hand.Wait(0.3);
        Hand.Tap("Authorized device");
        Assert.True(Hand.Sees("Request device change"));
        // Hidden labels are searched too, because a closed panel that kept the first player's
        // name, address or token could show it again later.
        Assert.DoesNotContain(Find.All<Label>(inactive: true), label => traces.Any(label.Text.Contains));
    }

    [Fact]
    public void A_device_change_is_asked_for_once_and_frees_the_account_when_approved()
    {
        Open();
        var (player, requests) = (app.Player, app.Get<DeviceRequests>());
        // Binds the account to another device, so that the approval at the end has a binding to
        // remove.
        app.Get<Devices>().Bind(player, "old-phone");
        Hand.Tap("Authorized device");
        Assert.True(Find.Active("SettingsV3DeviceEmailInput")!.Get<InputField>()!.ReadOnly);
        // The first tap gets no reply and the player is told that nothing was sent. The single
        // pending request found below shows that two taps still make one request.
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("Request device change");
        Hand.WaitFor(DeviceChangeResponse.NotSent, 30);
        app.Http.Fault = HttpFault.None;
        Hand.Tap("Request device change");
        Hand.WaitFor("REQUEST PENDING");

        // An address other than the player's also gets a success, yet adds nothing to the pending
        // requests counted below.
        var form = DeviceChangeForm.Send("somebody@else.example")!;
        Hand.WaitUntil(() => form.Done);
        Assert.True(form.Success);
        var request = Assert.Single(requests.Pending);
        app.Get<Desk>().Answer(player, DeviceRequests.DecidePath,
            new() { ["request_id"] = request.Id, ["decision"] = "approve" });
        // Approval must clear both: the device binding, so another device can be bound, and the
        // sessions that were open.
        Assert.Null(app.Get<Devices>().Of(player));
        Assert.Empty(app.Get<Sessions>().Of(player));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_account_is_deleted_once_nothing_blocks_it_even_when_the_reply_is_lost(bool isLost)
    {
        // The run with the lost reply is also the French one, so the two runs cover both
        // confirmation words.
        Open(isLost ? "fr" : "en");
        var player = app.Player;
        var (ledger, won) = (app.Get<Ledger>(), Account.Withdrawable(player));
        app.Get<Wallets>().Give(new("deposit", "1", "Deposit"), player, 250);
        // The player now holds a deposit of 250 and a prize of 95. Only the prize counts as
        // withdrawable, so the blocking message names D 95, while the later confirmation names D
        // 250.
        ledger.Move(new("match", "1", "Prize"), Account.House("GMD"), won, 95);
        Hand.Tap("SettingsMoreRow");
        BeginDeleting();
        Hand.WaitFor("• Withdraw your D 95 first.");
        Hand.Tap("Close");

        // Paying out the 95 brings the withdrawable account to zero and leaves the deposit of 250
        // alone, so the second attempt reaches the confirmation.
        ledger.Move(new("withdrawal", "1", "Paid out"), won, Account.Bank("GMD"), 95);
        BeginDeleting();
        Hand.WaitFor("Confirm account deletion");
        // The English word in lower case is not enough, and the button must stay off.
        Hand.Fill("ConfirmInput", "delete");
        Assert.False(Primary.Interactable);
        if (isLost)
        {
            app.Http.Fault = HttpFault.LostReply;
            Hand.Fill("ConfirmInput", "DELETE");
            Hand.Tap("PrimaryButton");
            // After the lost reply the input has to be there for another attempt, which must end
            // in success whatever the first one did at the operator.
            Hand.WaitFor("ConfirmInput", 90);
            app.Http.Fault = HttpFault.None;
        }
        Assert.Contains("D 250", Find.Active("SettingsDeleteConfirmPanel")!.Find("Card/Body")!.Get<Label>()!.Text);
        // Blanks around the word are ignored, and the French word is accepted in lower case.
        Hand.Fill("ConfirmInput", isLost ? " supprimer " : " DELETE ");
        Hand.Tap("PrimaryButton");
        app.WaitForScene(SceneNames.Login);
        Hand.WaitFor(LudoMivelAAASettingsDeleteAccountFlow.SuccessLogoutMessage);
        Assert.True(app.Get<Players>().WithId(player.Id).IsDeleted);
        Assert.Equal("", DeviceBinding.UserId);
    }

    [Theory, InlineData("en"), InlineData("fr")]
    public void A_browser_is_linked_from_a_picture_of_its_code_only_after_approval_and_is_disconnected(string language)
    {
        Open(language);
        var cookie = app.Get<BrowserLinks>().Begin("Firefox · Linux");
        var file = Path.Combine(App.DataFolder, "code.png");
        // The page carries the code as an embedded picture. The pattern takes the base64 text up
        // to the closing quote, and the decoded file is what the photo picker hands over later.
        var picture = Regex.Match(Visit(cookie), "base64,([^\"]+)").Groups[1].Value;
        File.WriteAllBytes(file, Convert.FromBase64String(picture));
        ((PhotoPickerStandIn)App.Device.Photos).Next = new(file);
        Hand.Tap("SettingsBrowsersRow");
        Hand.WaitFor("READY TO LINK");

        Hand.Tap("ScanButton");
        // Path and code are written as in a linking address and only the host is foreign, so the
        // refusal has to come from the host.
        Hand.Fill("ScanAddressInput", "https://elsewhere.example/play/link-game/scan/#code=" + new string('A', 20));
        Hand.Tap("Use address");
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith("This is not a LudoMivel browser-link"));
        Hand.Tap("ScanButton");
        Hand.Tap("Open a picture");
        Hand.WaitFor("Review this browser");
        // Reviewing alone must not tell the browser whose account it is; the name may appear only
        // after the approval, and must be gone again after disconnecting.
        Assert.DoesNotContain("Amie", Visit(cookie));
        Hand.Tap("ApproveButton");
        Hand.WaitFor("Approved. Return to your browser to finish linking.");
        Hand.WaitFor("Button_Disconnect this browser");
        // The linked browser has been listed by now, and drawing that list must not have wiped the
        // approval note.
        Assert.True(Hand.Sees("Approved. Return to your browser to finish linking."));
        Assert.Contains("Linked to Amie", Visit(cookie));

        // The input still holds the code that was just approved. A code works once, so a second
        // review is refused.
        Hand.Tap("ReviewButton");
        Hand.WaitFor("This code expired or was already used. Generate a new code in your browser.");
        Hand.Tap("RefreshButton");
        Hand.WaitFor("Button_Disconnect this browser");
        Hand.Tap("Button_Disconnect this browser");
        Hand.WaitFor("No browsers linked yet.");
        // Only texts on the settings panel count, hidden ones included; missing French elsewhere
        // in the app does not fail this test.
        if (language == "fr")
            Assert.Empty(French.Missing("Amie").Intersect(
                Find.Active("SettingsPanel")!.AllBelow<TextGraphic>(inactive: true).Select(label => label.Text)));
        Assert.DoesNotContain("Amie", Visit(cookie));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Editing_a_reviewed_code_takes_the_decision_away_and_a_scan_ends_by_Back_or_by_time()
    {
        Open();
        var links = app.Get<BrowserLinks>();
        var cookie = links.Begin("Chrome");
        Hand.Tap("Linked browsers");
        Hand.WaitFor("READY TO LINK");
        Hand.Tap("ScanButton");
        Back();
        Assert.True(Hand.Sees("Scan cancelled."));
        Hand.Tap("ScanButton");
        // Moves the clock instead of waiting; the scan must end by itself within these 96 seconds.
        app.Skip(TimeSpan.FromSeconds(96));
        Hand.WaitFor("Scanner timed out. Try again or enter the code manually.");

        // The order matters: the first round edits the code and loses the decision buttons, the
        // second leaves it alone, so that DenyButton is still there to be tapped after the loop.
        foreach (var edits in (bool[])[true, false])
        {
            // Typed in lower case on purpose; the code must be recognised all the same.
            Hand.Fill("PairingCodeInput", links.Of(cookie)!.Code.ToLowerInvariant());
            Hand.Tap("ReviewButton");
            Hand.WaitFor("DenyButton");
            if (edits) Hand.Fill("PairingCodeInput", "A");
            Assert.Equal(!edits, Hand.Sees("DenyButton"));
        }
        Hand.Tap("DenyButton");
        Hand.WaitFor("Request denied.");
        Assert.Contains("The request was denied.", Visit(cookie));
    }

    [Fact]
    public void A_scan_ends_with_its_page()
    {
        Open();
        Hand.Tap("Linked browsers");
        Hand.WaitFor("READY TO LINK");
        Hand.Tap("ScanButton");
        Hand.WaitFor("Use address");
        // Following a link leaves the page while the scanner is still open, without Back or a
        // cancel, and the scanner must go with it.
        App.Device.Links.Follow("ludomivel://wallet");
        Hand.WaitFor("TOTAL BALANCE");
        Hand.Wait(0.3);
        Assert.False(Hand.Sees("Use address"));
    }

    [Fact]
    public void Left_alone_the_page_is_not_drawn_again()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.SettingsSupport);
        Hand.Wait(2);
        // Draws once to use up what opening the page asked for. If drawing is needed again a
        // second later, something on the idle page is still changing.
        Hand.Draw();
        Hand.Wait(1);
        Assert.False(App.Frame.NeedsDrawing);
    }

    static void Back()
    {
        Hand.Back();
        // Gives the app time to act on Back before the caller looks at the screen.
        Hand.Wait(0.3);
    }

    /// <summary>
    /// Goes through the first step of deleting, where the button must be off until the row is
    /// ticked. It returns straight after the tap, so the caller waits for either the blocking
    /// message or the confirmation.
    /// </summary>
    static void BeginDeleting()
    {
        Hand.Tap("SettingsDeleteAccountButton");
        Assert.False(Primary.Interactable);
        Hand.Tap("ConfirmToggleRow");
        Hand.Tap("PrimaryButton");
    }

    /// <summary>The linking page as a browser gets it.</summary>
    static string Visit(string cookie)
    {
        var request = HttpRequest.Get($"https://{Sites.Local.web}/play/link-game/");
        request.Headers["Cookie"] = "ludomivel_browser=" + cookie;
        // Fixed to English, so that the texts checked on the page do not depend on the game's
        // language.
        request.Headers["Accept-Language"] = "en";
        var call = App.Http.Send(request);
        Hand.WaitUntil(() => call.Done);
        return call.Text;
    }

    void Open(string language = "en")
    {
        app.SignIn("Amie", language: language);
        // Stored by hand so that the address is on the device; the test of signing out relies on
        // that to show it is removed.
        AuthService.SavePlayerEmail(app.Player.Email);
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        Hand.Tap("ReferenceSettings");
        Hand.WaitFor("SettingsSoundSwitch");
        Hand.Wait(0.1);
    }
}
