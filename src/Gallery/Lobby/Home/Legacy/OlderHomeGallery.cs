/*
 * Entries lists the older scenes, each with a function that builds it when it is called. Some
 * stand on a bare Page, while those made with InHome get a home controller and add their panels or
 * overlays to it. The private methods below build the scenes that need more than one call, and the
 * duel overlay serves both its separate moments and the repaired scene.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Gallery.RealHome;

namespace LudoMivel.Gallery;

/// <summary>The lobbies before today's, and the panels and overlays that today's home no longer opens.</summary>
public static class OlderHomeGallery
{
    /// <summary>
    /// Has to stay above Entries: static fields are initialised in textual order, and Entries reads
    /// this list at once. Each word also names a panel, so "Sync" needs a MatchSyncPanel in the
    /// overlay.
    /// </summary>
    static readonly string[] Moments = ["Finding", "Found", "Sync", "Starting"];

    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Home.Router", _ => OlderLobbies.Routed()),
        new("Legacy.Home.Controller", _ => OlderLobbies.Controlled()),
        new("Legacy.Home.Navigator", _ => OlderLobbies.Navigated()),
        new("Legacy.Home.Repaired", _ => StackLobbies.Worn().Add<Opener>().Show = StackLobbies.Repair),
        new("Legacy.Home.Approved", _ => StackLobbies.Approved()),
        new("Legacy.Home.Promo", _ => PromoLobby.Build()),
        InHome("Legacy.Home.Profile", HomeProfilePanels.ShowPage),
        InHome("Legacy.Home.EditProfile", HomeProfilePanels.ShowForm),
        InHome("Legacy.Home.ModeEntry", _ => OlderModePanels.Entry()),
        InHome("Legacy.Home.Leaderboard", Leaderboard),
        InHome("Legacy.Home.Overlays", UnseenOverlays),
        InHome("Legacy.Home.Cinematic", Moved),
        new("Legacy.Duel.Polished", _ => OlderModePanels.Polished(Page())),
        .. Moments.Select(moment => new SceneEntry($"Legacy.DuelOverlay.{moment}", _ => DuelOverlay(moment))),
        new("Legacy.DuelOverlay.Repaired", _ => Repair(DuelOverlay("Sync"))),
        new("Legacy.Cup.Card", _ => OlderCupCards.Card(Page())),
        new("Legacy.Cup.Leaderboard", _ => OlderCupCards.Leaderboard(Page())),
    ];

    /// <summary>
    /// Shows one moment of the match flow and hides the other three. Its buttons are given the
    /// closing of the overlay, including those in the hidden panels, which is why inactive ones are
    /// searched too.
    /// </summary>
    static Node DuelOverlay(string shown)
    {
        var page = Page().With(made => made.Filled(HomeNames.OverlayLayer));
        var overlay = LudoMivelAAADuelMatchFlowRuntimeBootstrap.Ensure(page)!.Node;
        foreach (var moment in Moments) overlay.FindBelow($"Match{moment}Panel")!.Active = moment == shown;
        foreach (var close in overlay.AllBelow<Button>(inactive: true)) close.Calling(() => overlay.Active = false);
        return Reopenable(overlay);
    }

    /// <summary>An overlay whose rows hold only their titles, and whose faces have lost their colours.</summary>
    static void Repair(Node overlay)
    {
        // The damage is done first, white faces and rows stripped to a bare title, so that the
        // layout applier at the end has something to restore.
        foreach (var face in overlay.EachBelow<Picture>(inactive: true)) face.Color = Color.White;
        for (var row = 1; row <= 4; row++)
        {
            var item = overlay.FindBelow($"DuelMatchSyncItem{row}")!;
            // Copied to an array because destroying a child changes the collection being walked.
            foreach (var child in item.Children.ToArray()) child.DestroyNow();
            item.Item("Title").Add<Label>();
        }
        LudoMivelAAADuelMatchFlowLayoutApplier.Apply(overlay);
    }

    static void Leaderboard(LudoMivelAAAHomeController home)
    {
        var overlay = home.Objects.Find(HomeNames.OverlayLayer)!.Filled("LeaderboardOverlay").Hidden();
        var card = Dialog(overlay, "LeaderboardOverlay", "", "Best score ranking");
        foreach (var row in (string[])["1. Awa · 412", "2. Omar · 388", "3. Kwame · 351"])
            card.Paragraph("Row", row, 44).Verbatim = true;
        card.MainButton("LeaderboardCloseButton", "Got it").Calling(home.HideAllOverlays);
        overlay.ButtonAt("LeaderboardOverlayDimButton").Calling(home.HideAllOverlays);
        // The overlay was added just now, so the object cache is filled again before home is asked
        // to open it.
        home.Objects.PrimeObjectCache();
        home.OpenLeaderboard();
    }

    /// <summary>With the movements that fast navigation leaves out.</summary>
    static void Moved(LudoMivelAAAHomeController home)
    {
        // Switched off before the cinema starts. It is a static setting, so it stays off after
        // this method until something sets it again.
        FastNavigationMode.IsOn = false;
        var cinema = home.Node.Add<LudoMivelAAAHomeCinematicController>();
        Find.First<LobbyPages>()!.ShowCards();
        cinema.Initialize(home.Node);
        cinema.PlayHomeIntroOnce();
        var (rules, duel) = (home.Objects.Find("RulesOverlay")!, home.Objects.Find("DuelPanel")!);
        // Two buttons of the home page are borrowed to start the movements: this one opens the
        // rules and the profile chip opens the duel sheet. Each opens its target first and then
        // plays the movement on it.
        home.Objects.Find("NotificationButton")!.Bind(() =>
        {
            home.OpenRulesForDuel();
            cinema.PlayOverlayOpen(rules);
        });
        // HideAllOverlays is handed over as a callback instead of being called here, which would
        // hide the rules before their closing movement.
        rules.FindBelow("RulesCloseButton")!.Bind(() => cinema.PlayOverlayClose(rules, home.HideAllOverlays));
        var (group, sheet) = (duel.GetOrAdd<FadeGroup>(), duel.FindBelow("SheetCard")!.Box);
        home.Objects.Find("ProfileChipButton")!.Bind(() =>
        {
            home.OpenDuel();
            cinema.PlaySheetOpen(duel, group, sheet);
            // The back button is bound anew each time the sheet opens, after a delay of 4. A press
            // before then does whatever was bound earlier.
            home.After(4, () => duel.FindBelow("DuelPanelBackButton")!
                .Bind(() => cinema.PlaySheetClose(duel, group, sheet, home.ShowHome)));
        });
    }

    /// <summary>These two start and stop a search, and stay unseen behind the match-flow sheet.</summary>
    static void UnseenOverlays(LudoMivelAAAHomeController home)
    {
        var layer = home.Objects.Find(HomeNames.OverlayLayer)!;
        var duel = LudoMivelAAADuelMatchFlowRuntimeBootstrap.Ensure(home.Node)!;
        var arena = LudoMivelAAAArenaMatchFlowRuntimeBootstrap.Ensure(layer);
        HeadToHeadBinder.OnHost(HeadToHeadMode.Duel).Refresh();
        HeadToHeadBinder.OnHost(HeadToHeadMode.Arena).Refresh();
        // The menu has its own canvas under the match-flow sheet, so a flow started from it can
        // cover it.
        var menu = Sheet(Over(), "OverlayMenu").Carrying<BackCloses>().Column(28, Alignment.Center).Padded(90);
        menu.Offer("StartDuelButton", "Find Duel Match", () => duel.StartFlow(null));
        menu.Offer("StartArenaButton", "Find Arena Match", () => arena.StartFlow(null));
        menu.Offer("OverlayMenuBackButton", "Back", () => menu.Active = false);
    }
}
