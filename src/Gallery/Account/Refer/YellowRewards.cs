/*
 * Makes two screens in pale yellow and hands them to their polish passes. Refer repaints a refer
 * panel that has already been built, while Centre builds a rewards centre from nothing. Both look
 * nodes up or name them by fixed strings, and in both the polish comes after the nodes and colours
 * it works on.
 */
using static LudoMivel.Gallery.OlderWalletWords;

namespace LudoMivel.Gallery;

/// <summary>The two screens authored in pale yellow with white letters, and then polished.</summary>
static class YellowRewards
{
    /// <summary>
    /// Taken from the controller itself, so the node names made here keep the prefix it declares.
    /// </summary>
    const string V3 = LudoMivelAAARewardsCenterV3Controller.Prefix;

    static readonly Color Pale = Color.Hex("#F0E060");

    public static void Refer(Node panel)
    {
        foreach (var node in panel.EachNamed("ReferEarnV3Hero", "ReferEarnShareWhatsAppButton"))
        {
            // The old graphic has to go at once, before Flat puts a picture on the same node. A
            // button there would still point at the destroyed graphic, so it is given the new
            // picture; the hero card has no button and skips that step.
            node.Get<Graphic>()!.DestroyNow();
            Flat(node, Pale).Get<Button>()?.TargetGraphic = node.Get<Picture>();
        }
        panel.FindBelow("ReferEarnShareLinkButton")!.Wide(270, 270);
        panel.FindBelow("ReferEarnCopyCodeButton")!.Wide(170, 170);
        foreach (var button in panel.EachNamed("ReferEarnV3HowButton", "ReferEarnV3MilestonesButton")) button.High(110);
        LudoMivelAAAReferEarnPanelAuthoredPolish.ApplyVisualPolish(panel.Carrying<SelfStyled>());
    }

    public static void Centre()
    {
        var panel = WalletGallery.Bare().Panel("RewardsCenterPanel", "Rewards Center").Holding(page =>
        {
            var hero = Flat(page.Item(V3 + "Hero"), Pale).Column(16).Padded(40);
            var pill = Flat(hero.Item(V3 + "HeroTop").Row(align: Alignment.Left).Item(V3 + "WeekPill"), Color.Clear);
            Line(pill.Row().Padded(24, 10, 24, 10), V3 + "WeekPillText", "", 28);
            Line(hero, V3 + "HeroTitle", "Claim. Play. Earn.", 76);
            Line(hero, V3 + "HeroSubtitle", "Keep your streak alive.", 34);
            var daily = Board(page, V3 + "DailyCard", 36);
            Line(daily, V3 + "DailyTitle", "", 48);
            daily.Paragraph(V3 + "DailySubtitle", "");
            // Chip paints its own picture, so the pale colour is set over it afterwards.
            Chip(daily, "RewardsCenterClaimButton", "").Get<Picture>()!.Color = Pale;
            Line(page, V3 + "NoteText", "Come back every day to keep your streak alive.", 30);
        });
        panel.Item(V3 + "Root");
        RewardsCentre.Overlay(panel, "RewardsCenterClaimOverlay", "RewardsCenterClaimRewardButton", "Claim reward");
        RewardsCentre.Overlay(panel, "RewardsCenterShareOverlay", "RewardsCenterShareNowButton", "Share");
        var controller =
            panel.Carrying<LudoMivelAAARewardsCenterV3Controller>().Add<LudoMivelAAARewardsCenterPanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        // Runs while the tree is complete but before the panel is shown, so the unpolished colours
        // are not seen first.
        LudoMivelAAARewardsCenterPanelAuthoredPolish.ApplyVisualPolish(panel);
        panel.Active = true;
    }
}
