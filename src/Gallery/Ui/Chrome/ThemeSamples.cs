/*
 * Builds grey wallet, deposit and withdrawal panels and has the home theme applier dress them.
 * Each panel is complete before its theme method gets it, because With fills it while the argument
 * is being worked out. The node names are the only hints that the panels give, so renaming one can
 * change how it is dressed. Panel, Card and Part make the pieces, and Face gives cards and parts
 * their undressed look.
 */
namespace LudoMivel.Gallery;

/// <summary>Grey panels that have nothing but their names, dressed by home's three themes.</summary>
static class ThemeSamples
{
    /// <summary>
    /// A plain grey, so a piece that the theme has not reached is easy to spot.
    /// </summary>
    static readonly Color Undressed = new(0.3f, 0.3f, 0.3f);

    public static void Build(Node wall)
    {
        // Card returns the card itself, so the empty mascot stage is added to the hero beside its
        // texts.
        LudoMivelAAAHomeThemeApplier.ApplyWalletPanelTheme(Panel(wall, "WalletPanel").With(panel =>
            Card(panel, "WalletBalanceHero", 240, ("WalletTotalBalanceLabel", "TOTAL BALANCE"),
                ("BalanceValue", "D 1,250"), ("BalanceSub", "Ready to play")).Item("WalletMascotStage")));

        LudoMivelAAAHomeThemeApplier.ApplyDepositPanelTheme(Panel(wall, "DepositPanel").With(panel =>
        {
            Card(panel, "DepositPanelHead", 190, ("Title", "Deposit"), ("Subtitle", "Add money to play"));
            Card(panel, "DepositBackendNote", 90, ("Text", "It arrives within a minute."));
        }));

        LudoMivelAAAHomeThemeApplier.ApplyMoneyPanelTheme(Panel(wall, "WithdrawPanel").With(panel =>
        {
            Card(panel, "WithdrawPanelHead", 190, ("Eyebrow", "WALLET"), ("Title", "Withdraw"),
                ("Subtitle", "To your own account"));
            var chips = panel.Item("Chips").High(100).Row(spacing: 16, expand: true);
            // Face has already put an Outline on the chip, so Get finds one. The golden rim sets
            // the 100 chip apart from the 500 chip, which keeps its clear one.
            Part(chips, "AmountChip_100", "D 100").Tappable().Get<Outline>()!.Color = AppVisualPalette.GoldRim;
            Part(chips, "AmountChip_500", "D 500").Tappable();
            Card(panel, "WithdrawSavedAccount_1", 130, ("Title", "Mobile money"), ("Subtitle", "Ends in 4821"));
            Part(panel, "WithdrawDangerNote", "Check the number first.").High(90);
            Part(panel, "WithdrawSubmitButton", "Withdraw").High(110).Tappable();
        }));
    }

    static Node Panel(Node wall, string name) =>
        wall.Item(name).Tint(AppVisualPalette.NavyBottom, corner: 30).Node.Column(spacing: 16).Padded(30);

    static Node Face(Node node)
    {
        // The outline starts clear: it is there to be coloured but does not show until then.
        node.Tint(Undressed, corner: 24).Node.Add<Outline>().Color = Color.Clear;
        return node;
    }

    /// <summary>
    /// The width share divides a row evenly, as with the two amount chips; the parts placed
    /// straight in a panel are given a height by the caller.
    /// </summary>
    static Node Part(Node parent, string name, string text) => Face(parent.Item(name).Share(width: 1))
        .With(part => part.Filled("Text").Write(text, 34, Font.SemiBold, Color.White));

    static Node Card(Node panel, string name, float height, params (string Name, string Text)[] lines) =>
        Face(panel.Item(name).High(height)).With(card =>
        {
            // The texts sit in an inner column with 36 free at each side, and each bears the name
            // from its tuple.
            var inner = card.Filled("Inner").Column(align: Alignment.Center).Padded(left: 36, right: 36);
            foreach (var (line, text) in lines)
                inner.Item(line).Write(text, 32, Font.SemiBold, Color.White, TextAlign.Left);
        });
}
