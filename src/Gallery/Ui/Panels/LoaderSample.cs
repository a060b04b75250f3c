/*
 * Builds a menu of two buttons, each of which opens a panel that was built beforehand under the
 * loader's host. On a press the finder looks the panel up by name, the initializer adds the shared
 * glow, and only then does home's loader open it. A Moments component on each panel reports
 * opening and closing to the label above the buttons.
 */
namespace LudoMivel.Gallery;

/// <summary>
/// Panels that are found by their names, made ready with a glow behind their cards, and opened by home's loader.
/// </summary>
static class LoaderSample
{
    public static void Build(Node root)
    {
        var menu = root.Filled("Menu", 90, 90, 90, 90).Column(28, Alignment.Center);
        var told = menu.Paragraph("Told", "Nothing is open", 44);
        var loader = root.Add<HomePanelLoader>(added => added.panelHost = root.Filled("Panels"));
        var finder = root.Add<LudoMivelAAAPanelPrefabLoader>(added =>
            added.SharedGoldGlowPrefab = Glow(root.Filled("Templates").Hidden().Item("Glow")));

        Offer(HomePanelId.ResponsiblePlay, "Responsible Play", "", "The glow came as the panel was made ready.");
        Offer(HomePanelId.Legal, "Legal", "_SceneBackup", "Only a backup copy of this panel is left. It will do.");

        void Offer(HomePanelId id, string title, string ending, string body)
        {
            // Only the node's name gets the ending. For Legal the node is LegalPanel_SceneBackup,
            // while a press asks the finder for LegalPanel.
            var panel = loader.PanelHost!.Panel($"{id}Panel{ending}", title, back: loader.GoBack)
                .Holding(page => page.Card("Card").Paragraph("Body", body));
            panel.Add<Moments>().Told = moment => told.Text = $"{title}: {moment}";
            loader.Add(id, panel);
            menu.Offer($"{id}Button", title, () =>
            {
                var name = $"{id}Panel";
                // Making ready comes before opening, and is skipped once the loader counts the
                // panel as loaded.
                if (!loader.IsLoaded(id))
                    LudoMivelAAAPanelPrefabInitializer.Initialize(name, finder.OpenPanel(name, null), null,
                        finder.SharedGoldGlowPrefab, attachSharedGlow: true);
                loader.OpenPanel(id);
            });
        }
    }

    /// <summary>
    /// Returns the template and not the light: the light is its child, so Parent leads back up to
    /// it.
    /// </summary>
    static Node Glow(Node template)
    {
        template.Add<Picture>();
        var light = template.Centred("Light", 1500, 1500).Show("LudoMivel/AAAHomeUI/aaa_radial_128");
        light.Color = AppVisualPalette.GoldRim.WithAlpha(0.5f);
        return light.Node.Carrying<LudoMivelAAAPulseGraphic>().Parent!;
    }

    sealed class Moments : HomePanelBase
    {
        /// <summary>
        /// Starts as null, so it has to be set before the panel is first opened or closed.
        /// </summary>
        public Action<string> Told { get; set; } = null!;

        public override void OnPanelOpened() => Told("open");

        public override void OnPanelClosed() => Told("closed");
    }
}
