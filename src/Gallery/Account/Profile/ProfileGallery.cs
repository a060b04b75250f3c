/*
 * Lists the profile scenes: the history sheet, opened by its route inside the home, and three
 * older pages. The older ones go through Show, which builds the page on a canvas, sets up a
 * refresh of its binder and turns the panel on. Menu is built here, while the other two come from
 * OlderProfilePages. Its menu rows and edit button use actions that lead out of the gallery into
 * the app's scenes.
 */
using static LudoMivel.Gallery.RealHome;
using static LudoMivel.Game.AppVisualPalette;
using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneState;

namespace LudoMivel.Gallery;

/// <summary>The older forms of the profile, on its binder, and a sheet of today's that only a route opens.</summary>
public static class ProfileGallery
{
    public static readonly SceneEntry[] Entries =
    [
        InHome("Profile.History", _ =>
        {
            // The page is chosen before the scene is opened, so the choice is already in place
            // when the profile comes up.
            OpenProfile("history");
            LudoMivelUtilitySceneCache.Open(SceneNames.Profile);
        }),
        new("Legacy.Profile.Menu", _ => Show(Menu)),
        new("Legacy.Profile.Anchored", _ => Show(OlderProfilePages.Anchored)),
        new("Legacy.Profile.Polished", _ => Show(OlderProfilePages.Polished)),
    ];

    /// <summary>They lead into the live app.</summary>
    static readonly (string Name, string Glyph, string Title, string Line, Action Open)[] Rows =
    [
        ("GameHistory", "G", "Game History", "Recent results", To(SceneNames.History, () => OpenHistory("games"))),
        ("WalletHistory", "W", "Wallet History", "Deposits, withdrawals and refunds",
            To(SceneNames.History, () => OpenHistory("transactions"))),
        ("ReferShare", "R", "Refer & Earn", "", To(SceneNames.RewardsRefer, () => OpenRewardsRefer("refer"))),
        ("Support", "?", "Support Center", "Answers to your tickets", () => NativeSupportRoute.Open()),
    ];

    /// <summary>
    /// Returns an action and runs nothing yet. On a tap it picks the page and then loads the scene:
    /// the Game History row calls OpenHistory("games") first and then loads the history scene.
    /// Swapping the two would load the scene before its page is chosen.
    /// </summary>
    static Action To(string scene, Action choosePage) => () =>
    {
        choosePage();
        LudoMivelStandaloneHomePanelSceneController.LoadSceneIfAvailable(scene);
    };

    static void Show(Func<Node, Node> build)
    {
        var panel = build(OnlineStage.Canvas("ProfileCanvas"));
        // The callback uses the panel's binder without a null check, so the panel must carry one
        // by the time it runs. It is set before the panel is turned on.
        panel.Add<Opener>().Show = node => node.Get<LudoMivelAAAProfilePanelBackendBinder>()!.Refresh();
        panel.Active = true;
    }

    static Node Menu(Node canvas)
    {
        const string Header = "ProfilePanelHeader";
        var panel = canvas.Panel("ProfilePanel", "Profile").Holding(Blocks).Carrying<SelfStyled>();
        // The title block that came with the panel is destroyed at once, and a column with a
        // kicker and a title takes its place in the header.
        panel.FindBelow("ProfilePanelTitleWrap")!.DestroyNow();
        var titles = panel.FindBelow(Header)!.Item(Header + "TitleWrap").Column();
        Line(titles.Item(Header + "Kicker"), "YOUR LUDOMIVEL IDENTITY", 26, GoldRim);
        Line(titles.Item(Header + "TitleText").High(70), "Profile", 58, Text);
        // The binder and the layout driver are attached last, when the named nodes already exist.
        return panel.Carrying<LudoMivelAAAProfilePanelBackendBinder>().Carrying<LudoMivelAAAProfilePanelLayoutDriver>();
    }

    /// <summary>
    /// Fills the page from top to bottom: identity card, edit button, four figures and the menu.
    /// The player's name and line start empty.
    /// </summary>
    static void Blocks(Node page)
    {
        page.Item("ProfileFunctionalRoot").Hidden();
        var top = page.Card("ProfileWideIdentityCard").Item("ProfileTop").EnsureRow(32);
        top.Item("ProfileAvatar").FixedSize(180, 180).Tint(GoldRim, corner: 48).Node.Filled("ProfileAvatarText")
            .Write("P", 80, Font.Bold, AppVisualPalette.Ink).Verbatim = true;
        var copy = top.Item("Copy").Column(8);
        Line(copy.Item("ProfilePlayerName").High(70), "", 56, Text).Verbatim = true;
        Line(copy.Item("ProfilePlayerSub").High(80), "", 30, Muted);
        page.Item("ProfileEditButton").Tint(Color.White, corner: 32).Node.Tappable()
            .Calling(To(SceneNames.Profile, () => OpenProfile("edit"))).Node.Item("Text")
            .Write("Edit profile", 40, Font.Bold, AppVisualPalette.Ink);
        var stats = page.Item("ProfileMiniStats").Row(16);
        // The first word ends the node name and the second is shown, as in ProfileStat_WinRate
        // with "Win rate".
        foreach (var (name, caption) in new[]
            { ("Games", "Games"), ("Rank", "Rank"), ("Wins", "Wins"), ("WinRate", "Win rate") })
            ComfortHistory.Figure(stats, "ProfileStat_" + name, caption, "Value").High(180);
        var list = page.Card("ProfileMenuCard").Padded(36, 64, 36, 64).Item("ProfileMenuList").Column();
        foreach (var (name, glyph, title, line, open) in Rows)
        {
            // The name from Rows becomes part of the node name: "Support" gives
            // ProfileSupportButton.
            var row = list.Item($"Profile{name}Button").Row(24).Padded(24).Tint(NavyBottom, corner: 28).Node;
            // The tap is on the row itself, so the whole width opens the entry and not only its
            // arrow.
            row.Tappable().Calling(open);
            row.Item("LiIcon").FixedSize(90, 90).Filled("Glyph").Write(glyph, 56, Font.Bold, GoldRim);
            var main = row.Item("LiMain").Column(8);
            Line(main.Item("LiTitle").High(50), title, 38, Text);
            // The line may be empty, as it is for Refer & Earn; the node is still made.
            Line(main.Item("LiSub"), line, 28, Muted);
            row.Item("LiSide").Write(">", 40, Font.Bold, Muted, TextAlign.Right);
        }
    }

    /// <summary>
    /// Writes bold text aligned left and returns the label, which lets a caller set Verbatim on it.
    /// </summary>
    static Label Line(Node node, string text, float size, Color color) =>
        node.Write(text, size, Font.Bold, color, TextAlign.Left);
}
