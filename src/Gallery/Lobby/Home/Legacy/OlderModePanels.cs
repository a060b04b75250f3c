/*
 * Builds two Duel panels for the gallery. The first stands over the hub: its buttons, labels and
 * rules overlay are handed to a ModeEntryPanelView, and the Duel binder of the host supplies the
 * fees, which become buttons as they arrive. The second is laid out whole with its texts and then
 * goes to the polish step, which must come last because it works on the finished panel. Both show
 * the same rules text.
 */
using static LudoMivel.Gallery.OlderHomeWords;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>Two older panels in front of a Duel.</summary>
static class OlderModePanels
{
    const string Rules = "1 vs 1 quick match. No 6 is required to leave home. Every step gives 1 point. Killed token "
        + "loses its token score. Finish/house doubles that token score.";

    /// <summary>With the fees of home's own Duel binder, which also searches.</summary>
    public static void Entry()
    {
        Hub();
        var panel = Over().Panel("DuelEntryPanel", "Duel", "2 Players").Holding(page =>
        {
            var card = page.Card("FeeCard");
            card.OlderLine("SelectedFee", "", 42, GoldRim);
            card.Item("Fees").Grid(new(240, 130), new(20), columns: 3);
            page.Offer("EntryRulesButton", "Rules");
            page.MainButton("PrimaryButton", "Find Duel Match");
        });
        // The overlay is a child of the panel and not of its page, so that it covers the whole
        // panel and carries its own BackCloses beside the panel's.
        var rules = panel.Filled("EntryRules").Carrying<BackCloses>();
        var gotIt = Dialog(rules, "EntryRules", "", "").MainButton("EntryRulesCloseButton", "Got it");
        var view = panel.Add<ModeEntryPanelView>();
        (view.backButton, view.primaryButton) =
            (panel.ButtonAt("DuelEntryPanelBackButton"), panel.ButtonAt("PrimaryButton"));
        (view.selectedFeeText, view.rulesCardButton) =
            (panel.LabelAt("SelectedFee"), panel.ButtonAt("EntryRulesButton"));
        (view.rulesOverlayRoot, view.rulesOverlayCanvasGroup) = (rules, rules.Get<FadeGroup>());
        (view.rulesOverlayDimButton, view.rulesOverlayCloseButton) = (rules.ButtonAt("EntryRulesDimButton"), gotIt);
        (view.rulesOverlayTitleText, view.rulesOverlayBodyText) =
            (rules.LabelAt("EntryRulesTitleText"), rules.LabelAt("EntryRulesBodyText"));
        // The dialog was built with an empty title and body, so its words come from here, after
        // the view has been given the labels.
        view.SetRuleOverlayText("Duel Rules", Rules);
        view.SetDefaultFee("");
        panel.Carrying<BackCloses>().Active = true;

        var binder = HeadToHeadBinder.OnHost(HeadToHeadMode.Duel);
        binder.EntriesChanged += () =>
        {
            // Skips as many entries as there are buttons, so a repeated event adds only what is
            // new: with 3 buttons and 5 entries, the last two get one. This relies on the list
            // growing at its end.
            foreach (var entry in binder.Entries.Skip(view.feeButtons.Count))
                view.feeButtons.Add(panel.FindBelow("Fees")!
                    .OlderKey($"Fee_{entry.Entry}", HeadToHeadBinder.FormatMoney(entry.EntryAmount)));
            view.BindButtons();
        };
        // Asked for only now, when the handler is attached, so that entries which arrive at once
        // still become buttons.
        binder.Refresh();
    }

    /// <summary>Authored with pale words on yellow and grey ones on navy, then polished.</summary>
    public static void Polished(Node layer)
    {
        var grey = Color.Hex("#96969B");
        var panel = layer.Panel("DuelPanel", "Duel", "2 Players").Holding(page =>
        {
            // The parameter is pointed at the inner column, so every card below lands in that and
            // not directly in the page.
            page = page.Item("DuelFunctionalRoot").Column(32);
            var hero = page.Card("DuelModeHero");
            hero.OlderLine("HeroTitle", "Duel", 110, Color.White);
            hero.Paragraph("HeroSub", HeadToHeadMode.Duel.HeroLine).Color = Color.White;
            var entry = page.Card("DuelChooseEntryCard");
            entry.OlderLine("DuelChooseEntryLabel", "Choose entry fee", 42, grey);
            entry.Paragraph("DuelEntryEmptyText", "No entry fees available.");
            var prizes = page.Card("DuelPrizeCard");
            prizes.OlderLine("PrizePreviewTitle", "Prize Preview", 42, grey);
            prizes.Paragraph("PrizeNote", HeadToHeadMode.Duel.PrizeLine).Color = grey;
            page.Card("DuelRulesSheetCoreCard").Paragraph("RulesBody", Rules);
            page.Item("DuelFindMatchButton").High(60).Tint(Color.Hex("#E8C040"), corner: 36).Node.Tappable().Node
                .Filled("Label").Write("Find Match", 46, Font.Regular, Color.White);
        });
        panel.Filled("WalletTopGoldGlow").Tint(Yellow);
        panel.ButtonAt("DuelPanelBackButton").Calling(() => panel.Active = false);
        panel.Add<OnlyALook>();
        LudoMivelAAADuelPanelAuthoredPolish.ApplyVisualPolish(Reopenable(panel));
    }
}
