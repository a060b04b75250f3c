/*
 * Builds small panels in code, runs the shared layout and repair helpers on them, and checks the
 * resulting nodes, texts and offsets. Most footer tests go through Shown, which builds and
 * activates a panel, then Repair, which runs the generic scroll repair, then Docked, which reads
 * the button name back out of the footer. Tests that set PanelHooks.Current do so after the canvas
 * has started the app and before the call under test. Where a test expects a node to be gone, it
 * lets the app take a step before it looks.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class PanelLayoutTests : PanelKitTest
{
    /// <summary>
    /// Position alone doesn't pick the button: the last one wins in "ASubmitButton BSaveButton",
    /// the first in "CombatPlayButton CupPlayButton" and the middle one in the Cup row. Names and
    /// the panel decide too, as a lone PlayFreeStartButton stays undocked in PlayFreePanel. In
    /// MivelPayPanel the mere presence of giftCardService moves the choice from the airtime button
    /// to the gift card button.
    /// </summary>
    [Theory]
    [InlineData("AnyPanel", "ASubmitButton BSaveButton", "BSaveButton")]
    [InlineData("AnyPanel", "ContinueButton WalletDepositButton PayCardButton", null)]
    [InlineData("AnyPanel", "CupPlayButton CupMainButton ZSubmitButton", "CupMainButton")]
    [InlineData("AnyPanel", "ArenaFindMatchButton DuelFindMatchButton", "DuelFindMatchButton")]
    [InlineData("AnyPanel", "CombatPlayButton CupPlayButton", "CombatPlayButton")]
    [InlineData("PlayFreePanel", "PlayFreeStartButton", null)]
    [InlineData("EditProfilePanel", "OtherSaveButton", null)]
    [InlineData("MivelPayPanel", "AirtimeSubmitButton GiftCardSubmitButton", "AirtimeSubmitButton")]
    [InlineData("MivelPayPanel", "giftCardService AirtimeSubmitButton GiftCardSubmitButton", "GiftCardSubmitButton")]
    public void The_footer_holds_the_one_main_button_however_often_the_panel_opens(
        string name, string buttons, string? docked)
    {
        var panel = Shown(name, page => Array.ForEach(buttons.Split(' '), button => page.MainButton(button, "Go")));
        // Repeats the repair on the same panel, since a second pass starts with the button already
        // in the footer. It must neither swap the button nor add the footer's height to the scroll
        // offset again.
        for (var opening = 0; opening < 3; opening++)
        {
            Repair(panel);
            Assert.Equal(docked, Docked(panel));
            // With nothing docked the scroll reaches down to PadBottom; with a docked button its
            // lower edge rises by the footer's height and gap.
            var footer = docked is null ? 0 : 32 + DefaultFooterButtonHeight + ChromeScrollGap;
            Assert.Equal(PadBottom + footer, ResolveOuterPanelScroll(panel)!.Box.OffsetMin.Y, 0.01);
        }
    }

    [Fact]
    public void A_button_that_leaves_the_footer_goes_back_to_where_it_stood()
    {
        // The first button is the sole child of Form and the second starts hidden, so the first
        // repair has just one visible candidate.
        var panel = Shown("AnyPanel", page =>
        {
            page.Item("Form").Column().MainButton("FirstSubmitButton", "One");
            page.MainButton("SecondSubmitButton", "Two").Node.Hidden();
        });
        Repair(panel);
        // Docking took Form's last child away, and an emptied holder is switched off so that it
        // leaves no gap in the column.
        Assert.False(Named("Form").Active);

        // Once visible, the second button wins the footer. The first must then return to Form, and
        // Form must be switched on again or the button would stay unseen.
        Named("SecondSubmitButton").Active = true;
        Repair(panel);
        Assert.Equal("SecondSubmitButton", Docked(panel));
        Assert.True(Named("FirstSubmitButton") is { IsActive: true, Parent.Name: "Form" });
    }

    /// <summary>
    /// WalletWithdrawRequestButton wins over WithdrawSubmitButton, and the overview tab docks
    /// nothing although it holds a WalletDepositButton.
    /// </summary>
    [Fact]
    public void The_wallet_docks_the_button_of_its_open_tab()
    {
        (string Tab, string[] Buttons, string? Docked)[] tabs =
        [
            ("WalletDepositSubPanel", ["WalletDepositContinueButton"], "WalletDepositContinueButton"),
            ("WalletWithdrawSubPanel", ["WithdrawSubmitButton", "WalletWithdrawRequestButton"],
                "WalletWithdrawRequestButton"),
            ("WalletOverviewSubPanel", ["WalletDepositButton"], null),
        ];
        var panel = Shown("WalletPanel", page =>
        {
            // Filler gives every card a button that is not expected in the footer, so a card still
            // has a child after its main button has moved out.
            foreach (var (tab, buttons, _) in tabs)
                page.Card(tab).With(card => Array.ForEach(["Filler", .. buttons], name => card.MainButton(name, "Go")));
        });

        // Goes through the tabs twice, so that each is also opened after the others have docked
        // and given back their buttons. The overview tab must clear the footer that the withdraw
        // tab filled just before.
        foreach (var open in tabs.Concat(tabs))
        {
            foreach (var (tab, _, _) in tabs) Named(tab).Active = tab == open.Tab;
            Repair(panel);
            Assert.Equal(open.Docked, Docked(panel));
        }
    }

    /// <summary>
    /// Save starts outside the card and Cancel stands before NameField; the repair has to bring
    /// both to the end of the card, in that order.
    /// </summary>
    [Fact]
    public void The_profile_editor_ends_its_card_with_save_and_cancel()
    {
        var panel = Shown("EditProfilePanel", page =>
        {
            page.MainButton("EditProfileSaveButton", "Save");
            page.Card("EditProfileDetailsCard").With(card => card.Item("EditProfileCancelButton")).Item("NameField");
        });
        // Makes a footer beforehand, so that the last assertion shows an existing footer being
        // removed and not merely none being created.
        GetOrCreatePanelFooter(FindPanelShellInner(panel));
        Repair(panel);
        app.Step();

        Assert.Equal(["NameField", "EditProfileSaveButton", "EditProfileCancelButton"],
            Named("NameField").Parent!.Children.Select(child => child.Name));
        Assert.Null(Find.Any(PanelFooterName));
    }

    /// <summary>
    /// The rows cover the choices in turn: the panel's own layout when When holds, else Otherwise
    /// if there is one, else the generic layout, which docks OwnSubmitButton. Afterwards runs last
    /// in all of them. MatchFlowPanel reaches the generic case too, yet docks nothing.
    /// </summary>
    [Theory]
    [InlineData("OwnPanel", true, false, "own after", null)]
    [InlineData("OwnPanel", false, false, "after", "OwnSubmitButton")]
    [InlineData("OwnPanel", false, true, "otherwise after", null)]
    [InlineData("MatchFlowPanel", false, false, "after", null)]
    public void A_panel_gets_its_own_layout_when_it_has_the_parts(
        string name, bool hasParts, bool hasOtherwise, string ran, string? docked)
    {
        var panel = Shown(name, page => page.MainButton("OwnSubmitButton", "Go"));
        // The steps are joined in the order they ran, so "own after" fails if Afterwards comes
        // first or a step runs twice.
        var steps = new List<string>();
        PanelHooks.Current.Layouts[name] = new((_, _) => steps.Add("own"))
        {
            When = _ => hasParts,
            Otherwise = hasOtherwise ? _ => steps.Add("otherwise") : null,
            Afterwards = _ => steps.Add("after"),
        };
        LudoMivelAAAHomePanelLayoutRuntime.RefreshOnOpen(panel, name);
        Assert.Equal((ran, docked), (string.Join(' ', steps), Docked(panel)));
    }

    [Fact]
    public void A_page_scrolls_by_wheel_and_drag_to_its_end_while_the_footer_stays()
    {
        OpenGallery("Panels.Mode");
        var scroll = ResolveOuterPanelScroll(Named("SamplePanel"))!;
        // Taken before any scrolling, to be compared after the page has reached its end.
        var button = Named("CupMainButton").Box.ScreenPosition;
        Hand.Scroll("EntryFeeCard", -1);
        Hand.Wait(0.5);
        // Position 0 is the end of the page, so a value below 0.99 shows that the wheel has moved
        // it away from the top.
        Assert.InRange(scroll.VerticalPosition, 0, 0.99f);
        Hand.DragFrom(new(540, 600), new(0, 1000));
        Hand.Wait(0.5);

        Assert.Equal(0, scroll.VerticalPosition, 0.01);
        Assert.Equal(button, Named("CupMainButton").Box.ScreenPosition);
    }

    /// <summary>
    /// Sign and fill are chosen separately: Card in SupportPanel and in SupportRewardPanel share a
    /// fill but differ in sign, while DailyCard changes both within SupportPanel.
    /// </summary>
    [Theory]
    [InlineData("ReferEarnPanel", "Card", "R", "#142A1CFF")]
    [InlineData("SupportPanel", "Card", "H", "#193353FF")]
    [InlineData("SupportPanel", "DailyCard", "G", "#2A2414FF")]
    [InlineData("SupportRewardPanel", "Card", "G", "#193353FF")]
    public void A_short_hero_takes_the_colour_and_sign_of_its_screen(
        string panel, string card, string sign, string fill)
    {
        var hero = Canvas().Item(panel).Item(card).Item("Hero").Tint(Color.White);
        hero.Node.Item("TopGlow");
        hero.Node.Item("PanelSummaryRow").Item("PanelSummaryIcon");
        RepairHeroSummaryRow(hero.Node);
        app.Step();
        Assert.Equal((sign, fill, null), (TextOf("Glyph"), hero.Color.ToHex(), Find.Any("TopGlow")));
    }

    [Fact]
    public void Dressing_heroes_twice_adds_nothing_twice()
    {
        var root = Canvas();
        root.Item("CupModeHero").Tint(Color.Black);
        root.Item("CupPrizeTiersHero").Tint(Color.Black);
        root.Item("MivelPayHero");
        for (var pass = 0; pass < 2; pass++)
        {
            // The counts are the same on both passes, so they don't tell whether something was
            // added. The child lists checked after the loop do that.
            Assert.Equal(2, LudoMivelAAAHomePanelHeroChromeUtility.ApplyUnderRoot(root));
            Assert.Equal(1, LudoMivelAAAModeHeroSideIconUtility.EnsureUnderRoot(root));
        }
        Assert.Equal(["ModeHeroSheen", "CupHeroSideIcon"], Named("CupModeHero").Children.Select(child => child.Name));
        // This hero is tinted like CupModeHero but gets neither sheen nor icon.
        Assert.Equal(0, Named("CupPrizeTiersHero").ChildCount);
    }

    [Fact]
    public void An_overlay_cuts_its_lines_but_wraps_its_body()
    {
        var overlay = Canvas().Filled("ConfirmOverlay").Column();
        // The cross text has a leading space and sits under CloseButton, while the title is a
        // plain "X". Only the former may become "×", so the text alone can't decide.
        var cross = overlay.Item("CloseButton").Item("Text").Write(" X", 30, Font.Bold, Color.White);
        var (title, body) = (overlay.Paragraph("Title", "X"), overlay.Paragraph("ConfirmBodyText", "Sure?"));
        LudoMivelAAAOverlayLayoutUtility.ApplyOnOpen(overlay);
        Assert.Equal(("×", "X", false, true), (cross.Text, title.Text, title.Wrap, body.Wrap));
    }

    [Fact]
    public void The_loader_finds_a_panel_or_its_backup_unless_it_is_blocked()
    {
        var root = Canvas();
        var backup = root.Item("SupportPanel_SceneBackup");
        root.Item("WalletPanel");
        // WalletPanel exists in the scene but is blocked, which sets it apart from Lost, which
        // doesn't exist.
        PanelHooks.Current.Navigation = new NavigationStandIn("WalletPanel");
        var loader = root.Add<LudoMivelAAAPanelPrefabLoader>();

        Assert.Same(backup, loader.OpenPanel("SupportPanel", null));
        // The second call runs only if the first gave null, so one assertion covers both. The log
        // then shows that a blocked panel is refused without an error.
        Assert.Null(loader.OpenPanel("WalletPanel", null) ?? loader.OpenPanel("Lost", null));
        Assert.Equal(["[NativeSceneUI] Missing authored panel: Lost"], Logged(LogLevel.Error));
    }

    [Fact]
    public void A_prepared_panel_is_themed_checked_and_hidden()
    {
        // The panel is left empty on purpose: the missing AirtimeSubmitButton must bring one
        // warning, yet not stop the theming and hiding.
        var panel = Shown("AirtimeDataPanel", _ => { });
        PanelHooks.Current.MoneyTheme = themed => themed.Item("Themed");
        LudoMivelAAAPanelPrefabInitializer.Initialize(panel.Name, panel, null, null, attachSharedGlow: false);

        Assert.True(!panel.Active && panel.Child("Themed") is not null);
        Assert.Equal("[HighRiskPanelValidator] Missing AirtimeDataPanel child: AirtimeSubmitButton",
            Assert.Single(Logged(LogLevel.Warning), line => line.StartsWith("[HighRisk")));
    }

    /// <summary>
    /// Case is ignored in both scene and panel names, and endings such as " (1)" and "_Legacy2"
    /// still match. WalletPanelFrame is a longer name, not a copy, and stays.
    /// </summary>
    [Theory]
    [InlineData("homescene", "WalletPanel (1)", false)]
    [InlineData("homescene", "elitepanel_Legacy2", false)]
    [InlineData("homescene", "WalletPanelFrame", true)]
    [InlineData("Elsewhere", "WalletPanel", true)]
    public void Stale_panels_in_home_are_switched_off(string scene, string name, bool stays)
    {
        // Starts the app with its load hooks, which must be in place before the scene below is
        // shown.
        Canvas();
        App.Scenes.Show(scene, _ => new Node("Root").Item("PanelHost").Item("Layer").Item(name));
        Assert.Equal(stays, Named(name).Active);
    }

    [Theory]
    [InlineData("a → b — c", "a -> b - c")]
    [InlineData("a â†’ b â€“ c", "a -> b - c")]
    [InlineData(null, null)]
    public void Toasts_get_plain_arrows_and_dashes(string? message, string? plain) =>
        Assert.Equal(plain, SanitizeToastText(message));

    static Node Shown(string name, Action<Node> page)
    {
        var panel = Canvas().Panel(name, "Title").Holding(page);
        panel.Active = true;
        return panel;
    }

    static void Repair(Node panel) => ApplyGenericPanelScrollRepair(panel, panel.Name, scrollToTop: true);

    /// <summary>
    /// Gives null both for no footer and for a footer without buttons. SingleOrDefault throws on
    /// two buttons, so each call also checks that at most one is docked.
    /// </summary>
    static string? Docked(Node panel) =>
        panel.FindBelow(PanelFooterName)?.AllBelow<Button>().SingleOrDefault()?.Node.Name;
}
