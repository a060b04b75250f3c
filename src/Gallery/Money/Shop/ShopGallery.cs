/*
 * Lists the scenes that show older coin shops. Most go through AsHomesShop, which pairs a panel
 * builder with a callback that turns the newer ways into the shop off; the first entry sets up a
 * bare canvas with the same switch, and the standalone one builds on the shop's own scene. The
 * switches are static and outlive a scene, so ShopAsPanel ties them to its lifetime.
 */
using static LudoMivel.Gallery.OlderWalletWords;
using static LudoMivel.Gallery.RealHome;
using static LudoMivel.Gallery.WalletGallery;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the coin shop.</summary>
public static class ShopGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Shop.InHome", _ => Oldest(Bare().Carrying<WithoutHomeSystem>().Carrying<ShopAsPanel>())),
        AsHomesShop("Legacy.Shop.Tabs", layer => OlderShopPanels.Tabbed(layer, "MivelShopPanel")
            .Carrying<LudoMivelAAAMivelShopPanelController>()),
        AsHomesShop("Legacy.Shop.Repaired", OlderShopPanels.WithShortcuts, () =>
            new Node(LudoMivelAAAMivelShopHighVisRuntimeFix.ServiceName).Carrying<WithoutHomeSystem>()
                .Add<LudoMivelAAAMivelShopHighVisRuntimeFix>()),
        AsHomesShop("Legacy.Shop.OnePage", OlderShopPanels.OnePage),
        AsHomesShop("Legacy.Shop.V2", OlderShopPanels.Dashboard),
        AsHomesShop("Legacy.Shop.Grid", OlderShopPanels.DarkGrid),
        new("Legacy.Shop.Standalone", scene =>
        {
            // The scene is built before the opener is added, whose Show then runs the bootstrap on
            // that same scene.
            MivelShopScene.Entry.Build(scene);
            new Node("Opener").Carrying<LudoMivelMivelShopStandalonePlayPreview>().Add<Opener>().Show =
                _ => LudoMivelMivelShopStandaloneRuntimeBootstrap.EnsureStandaloneRuntimeForScene(scene);
        }),
    ];

    /// <summary>After Back, home's ways into the shop lead to this panel.</summary>
    static SceneEntry AsHomesShop(string name, Func<Node, Node> build, Action? opened = null) =>
        WithPanel(name, build, (_, _) =>
        {
            // The switches go off before the extra step runs, so the repair service starts with
            // them already off. Entries that pass no step skip it.
            new Node("Switches").Add<ShopAsPanel>();
            opened?.Invoke();
        });

    /// <summary>A lobby of two ways into a panel that has nothing but its close button.</summary>
    static void Oldest(Node canvas)
    {
        var lobby = canvas.Filled("Lobby", 70, 70, 70, 70).Column(24, Alignment.Center);
        Chip(lobby, "CoinWalletCard", "Your coins");
        Chip(lobby, "ShopButton", "MivelShop", gold: true);
        canvas.Filled("OverlayDimmer").Hidden().Tint(Color.Black.WithAlpha(0.6f));
        var panel = canvas.Filled("PanelLayer").Filled("MivelShopHighVisPanel").Tint(Plate, takesHits: true).Node;
        // Hung from the top right corner, hence the negative offsets: 40 to the left and 56 down.
        var close = panel.Hung("MivelShopCloseButton", Anchor.TopRight, new(-40, -56), new(90));
        close.Button(SurfaceLook.NavyButton, "×").Node.Add<BackCloses>();
        // The binder and the connector come last, when the buttons, the dimmer and the panel
        // already stand under their names.
        canvas.Carrying<LudoMivelCoinWalletCardShopBinder>().Add<LudoMivelMivelShopRuntimeConnector>();
    }

    /// <summary>Switches off the two newer ways into the shop.</summary>
    sealed class ShopAsPanel : Component
    {
        /// <summary>
        /// Off while this component lives and on once it is destroyed, whatever the two switches
        /// held before.
        /// </summary>
        protected override void OnWake() => UseNewer(false);

        protected override void OnDestroy() => UseNewer(true);

        static void UseNewer(bool on) =>
            LudoMivelWebMivelShopLauncher.Enabled = LudoMivelMivelShopNavigationConfig.UseMivelShopAdditiveScene = on;
    }
}
