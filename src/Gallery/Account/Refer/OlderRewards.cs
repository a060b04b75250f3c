/*
 * Builds a refer-and-earn page of three cards, a state line and an empty slot, on a canvas of its
 * own. Cards gets a hidden panel from Panel, fills it with the help of Figure, and hands the
 * labels and card boxes to a ReferCardsView. OlderSettingsWords.Still switches the column's own
 * layout off, so the column does not place the cards. The panel is shown last, once its
 * controller, view and back handler are in place.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>Refer-and-earn as cards, and the rewards centre with its two tabs.</summary>
static class OlderRewards
{
    public static void Cards()
    {
        var panel = Panel("ReferEarnPanel", "Refer & Earn");
        var content = OlderSettingsWords.Still(panel.Filled("ReferScroll").Scrolling());
        Node Card(string name) => content.Item(name).Surface(SurfaceLook.Navy).Node;
        var (code, figures, counts) = (Card("CodeCard"), Card("Summary").Row(), Card("Counts").Row());
        code.Between("ReferEarnReferCodeText", 0, 0.65f, 1, 0.95f).Write("—", 80, Font.Bold, GoldRim);
        code.Between("ReferEarnCodeNote", 0.05f, 0.35f, 0.95f, 0.65f).Say("", 36, Font.Regular, Muted);
        code.Between("ReferEarnCopyCodeButton", 0.25f, 0.08f, 0.75f, 0.3f).Button(SurfaceLook.GoldButton, "Copy");
        // The string is walked letter by letter, which gives ReferEarnSummaryRow_A to
        // ReferEarnSummaryRow_D, with empty captions and a dash as the value.
        foreach (var row in "ABCD") Figure(figures.Item("ReferEarnSummaryRow_" + row), "");
        var controller = panel.Add<LudoMivelAAAReferEarnPanelController>();
        panel.Add<ReferCardsView>(view =>
        {
            view.invited = Figure(counts.Item("Invited"), "Invited");
            view.qualified = Figure(counts.Item("Qualified"), "Qualified");
            (view.state, view.applySlot) =
                (content.Item("State").Say("", 36, Font.Regular, Text), content.Item("Slot"));
            // The panel is still hidden here, so the search upwards has to take in inactive nodes.
            view.pageScroll = content.GetAbove<ScrollView>(inactive: true)!;
            view.cards = [(code.Box, 520), (figures.Box, 220), (counts.Box, 220)];
        });
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        panel.Active = true;
    }

    static Node Panel(string name, string title)
    {
        Stage.Input();
        var canvas = Stage.Canvas("RewardsReferCanvas").Carrying<SelfStyled>().Backed();
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        var panel = canvas.Filled(name).Hidden();
        panel.Topped("Title", 110, down: 90).Write(title, 58, Font.Bold, Text);
        return panel;
    }

    /// <summary>
    /// Answers the value label rather than the caption, so that a caller can keep it and write the
    /// number later.
    /// </summary>
    static Label Figure(Node box, string caption)
    {
        box.Share(1).Between("Label", 0, 0.15f, 1, 0.45f).Write(caption, 30, Font.Regular, Muted);
        return box.Between("Value", 0, 0.45f, 1, 0.85f).Write("—", 52, Font.Bold, Text);
    }
}
