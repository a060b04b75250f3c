/*
 * Builds a home lobby under the live controller: glows and particles at the back, a header, a
 * scrolling stack with name, wallets, promo card and game cards, and a navigation bar at the foot.
 * Build is the only way in and calls the other methods, each of which dresses one node it is
 * given. The controller is added to the root first, because the header and the overlay layer are
 * handed a reference to it. The panels, the shade, the menu and the overlays are then put on the
 * root after the content.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>
/// A lobby under today's controller, with what home has no more: the promo card, the bottom navigation, a header that
/// pins itself, breathing glows and particles.
/// </summary>
static class PromoLobby
{
    /// <summary>
    /// Name becomes the node's name, as "ClassicCardButton", and Picture completes a path under
    /// "Modes/". Name and Title may differ: "Dalasi" is shown as "Local Cup". The order here is the
    /// order on the screen.
    /// </summary>
    static readonly (string Name, string Title, string Picture)[] Games =
    [
        ("Classic", "Classic", "classic"), ("Elite", "Elite", "elite"),
        ("Dalasi", "Local Cup", "localCup"), ("GlobalCombat", "Global Combat", "globalCombat"),
    ];

    public static void Build()
    {
        var root = Page().Filled(LudoMivelHomeSystem.HomeRootName).Carrying<FadeGroup>()
            .Carrying<LudoMivelHomeSnapshotService>().Carrying<LudoMivelHomeBackendBinder>();
        var home = root.Add<LudoMivelAAAHomeController>();
        var content = root.Filled(HomeNames.Content).Carrying<FadeGroup>();
        Decorate(content);
        Header(content, home);
        // The 150 among the margins equals the height given to the navigation bar below, so a
        // taller bar needs a larger margin here as well.
        content.Filled("Scroll", 0, 150, 0, 170).Scrolling(spacing: 32).Padded(46, 40, 46, 30).With(stack =>
        {
            stack.Name = HomeNames.Stack;
            // Verbatim because a player's name is no phrase of the app. It starts empty.
            stack.Item("PlayerNameText").High(64).Write("", 50, Font.Bold, Text, TextAlign.Left).Verbatim = true;
            stack.Item("WalletRow").High(150).Row(24).With(row =>
            {
                Wallet(row.Item("CashWalletButton"), "CASH BALANCE");
                Wallet(row.Item("CoinWalletButton"), "COINS");
            });
            Promo(stack.Item("PromoSlider").High(470));
            // Four games give two rows, Classic with Elite and Local Cup with Global Combat. A
            // fifth would stand in a third row by itself.
            foreach (var row in Games.Chunk(2))
                stack.Item("GameRow").High(270).Row(24).With(cards =>
                {
                    foreach (var (name, title, picture) in row)
                        Game(cards.Item(name + "CardButton"), title, picture);
                });
        });
        // The bar belongs to the content but not to the scroll, so it stays in place while the
        // stack moves.
        Navigation(content.Footed("Navigation", 150));
        RewardsCentre.Build(root.Filled(HomeNames.PanelLayer));
        ModalSheet.Shade(root, HomeNames.Dim);
        HomeMenu.Build(root.Filled(HomeNames.Chrome));
        HomeOverlayLayer.Build(root, home);
    }

    /// <summary>The controller stills the glows and puts the particles away.</summary>
    static void Decorate(Node content)
    {
        foreach (var (name, anchor) in new[] { ("ArtboardTopGlow", Anchor.Top), ("ArtboardBottomGlow", Anchor.Bottom) })
        {
            var glow = content.Hung(name, anchor, Vector2.Zero, new(1400, 900), Anchor.Middle).Tint(GoldTop);
            glow.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
            glow.Node.Add<LudoMivelAAAPulseGraphic>();
        }
        // Spreads six dots over three heights: x grows by 170 from 90 to 940, while y runs through
        // 300, 430 and 560 and starts again. The fifth, with i = 4, stands at 770, 430.
        for (var i = 0; i < 6; i++)
            content.Placed($"GoldParticle_{i}", 90 + 170 * i, 300 + 130 * (i % 3), 14, 14).Tint(GoldTop, corner: 7).Node
                .Carrying<LudoMivelAAAPulseGraphic>().Add<LudoMivelAAAHomeParticleDrift>();
        content.Filled("ParticleLayer").Tint(GoldTop.WithAlpha(0.2f)).Node.Add<LudoMivelAAAHomeParticleLayer>();
    }

    static void Header(Node content, LudoMivelAAAHomeController home)
    {
        var header = content.Filled("LobbyHeader");
        // The component's references are filled in by the callback as it is added, from parts that
        // are made on the spot. Each is a box or node, not the button itself.
        header.Add<HomeLobbyHeaderPresentation>(look =>
        {
            look.Wordmark = header.Item("Wordmark").Show("Brand/wordmark").Box;
            look.Notification = Sign(header.Item("NotificationButton"), HomeIcon.Kind.Bell).Box;
            look.Settings = Sign(header.Item("SettingsButton"), HomeIcon.Kind.Gear).Calling(home.OpenSettings).Box;
            look.BalanceBreakdown = header.Topped("BalanceBreakdown", 40, down: 170)
                .Write("Play and withdrawable balance", 30, Font.Regular, Muted).Node;
        });
    }

    static Button Sign(Node node, HomeIcon.Kind kind)
    {
        // The icon takes no hits, so that a tap on it reaches the button on the node behind. The
        // button is returned for the caller to attach an action.
        node.Filled("Icon", 12, 12, 12, 12).Add<HomeLobbyIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (kind, GoldRim, false));
        return node.Button(SurfaceLook.NavyButton);
    }

    static void Wallet(Node card, string caption)
    {
        // An equal share for each card makes the two wallets divide the row evenly. The value
        // shows "..." until a figure is written over it.
        card.Share(1).Button(SurfaceLook.NavyButton);
        card.Filled("Label", 36, 84, 20, 24).Lettered(caption, 27, Muted, TextAlign.Left);
        card.Filled("Value", 36, 22, 20, 62).Lettered("...", 48, Text, TextAlign.Left);
    }

    static void Promo(Node card)
    {
        card.Tint(Yellow, corner: 44);
        // The sheen is 700 across in a card 470 high and is pushed beyond the corner, so the card
        // must clip it or it would shine over its neighbours.
        var sheen = card.Clipped().Hung("SlideSheen", Anchor.TopRight, new(120, 200), new(700), Anchor.TopRight);
        sheen.Tint(Color.White.WithAlpha(0.5f)).Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        sheen.Add<LudoMivelAAAPulseGraphic>();
        Line("PromoKickerText", 50, 40, 30, Font.Bold);
        Line("PromoTitleText", 90, 96, 76, Font.Black);
        Line("PromoSubtitleText", 60, 200, 36, Font.Regular);
        card.Hung("PromoIcon", Anchor.TopRight, new(-44, -44), new(190, 84)).Tint(Night, corner: 42).Node
            .Filled("PromoIconText").Write("", 34, Font.Bold, Yellow);
        var action = card.Hung("PromoActionButton", Anchor.BottomLeft, new(48, 44), new(420, 116));
        action.Tint(Night, corner: 34, takesHits: true);
        action.Filled("PromoActionButtonText", 20, 10, 20, 10).Say("", 40, Font.Bold, Yellow);

        // Sets one line of the promo text across the card, 48 in from the sides. Heights and
        // distances are tuned together: the kicker ends at 40 + 50 = 90, the title runs from 96 to
        // 186 and the subtitle starts at 200. The texts begin empty.
        void Line(string name, float height, float down, float size, Font font) =>
            card.Topped(name, height, down, sides: 48).Say("", size, font, Night, TextAlign.Left);
    }

    static void Game(Node card, string title, string picture)
    {
        card.Share(1).Button(SurfaceLook.Navy);
        card.Hung("Picture", Anchor.Top, new(0, -24), new(190)).Show("Modes/" + picture);
        card.Footed("Title", 60, up: 24, sides: 32).Say(title, 44, Font.Bold, Text);
    }

    static void Navigation(Node bar)
    {
        // The bar itself takes hits, so that a tap between two entries ends here and does not go
        // through to what lies behind.
        bar.Tint(Night, takesHits: true);
        bar.Filled("Entries", 20, 20, 20, 20).Row(8).With(row =>
        {
            // One word serves as both name and caption: "Home" gives the node "NavHomeButton" with
            // the text "Home". Changing a caption therefore renames its node too.
            foreach (var name in (string[])["Home", "Wallet", "Profile", "Support", "Settings"])
                row.Item($"Nav{name}Button").Share(1).Tint(Color.Clear, corner: 30).Node
                    .Filled("Caption", 6, 0, 6).Say(name, 34, Font.Bold, Text);
        });
    }
}
