using static LudoMivel.Gallery.RealHome;

namespace LudoMivel.Gallery;

/// <summary>
/// The earliest Play Free panel with its folding steps and the floating button that opened it, and the panel after it,
/// before and after it was given today's design.
/// </summary>
public static class PlayFreeGallery
{
    public static readonly SceneEntry[] Entries =
    [
        PanelOfHome("Legacy.PlayFree", Routes.Practice, Build),
        PanelOfHome("Legacy.PlayFree.Academy", Routes.Practice, layer => BuildAcademy(layer)),
        PanelOfHome("PlayFree.Polished", Routes.Practice, BuildPolished),
    ];

    static readonly (string Caption, string Name)[] Figures =
    [
        ("Games left", "PlayFreeGamesLeftText"), ("Games played", "PlayFreeGamesUsedText"),
        ("Wins", "PlayFreeWinsText"), ("Earned", "PlayFreeEarnedText"), ("Reward", "PlayFreeRewardMiniValue"),
    ];

    static readonly string[] Steps = ["1. Start a free Duel.", "2. Win to earn a reward.", "3. Graduate."];

    static Node Build(Node layer)
    {
        var floating = layer.Hung("PlayFreeFloatingButton", Anchor.BottomRight, new(-34, 200), new(108));
        floating.Filled("Label").Write("", 22, Font.Bold, Color.White);
        floating.Tappable().Node.Carrying<LudoMivelAAAPlayFreeOpenButton>().Add<LudoMivelAAAPlayFreeFloatingMotion>();

        var panel = layer.Panel("PlayFreePanel", "Play Free").Holding(page =>
        {
            var hero = page.Card("PlayFreeModeHero");
            foreach (var (caption, name) in Figures)
                hero.Item(name + "Row").Row().With(row =>
                {
                    row.Paragraph("Caption", caption).Node.Share(width: 1);
                    row.Item(name).Write("", 40, Font.Bold, Color.White);
                });
            var card = page.Item("PlayFreeHowCard").RoundFace(Color.Clear).Filled("Inner").Column();
            foreach (var (at, step) in Steps.Index()) card.Paragraph($"PlayFreeHowStep_{at + 1}", step);
            page.Paragraph("PlayFreeStatusText", "");
            page.MainButton("PlayFreeStartButton", "Start Free Game");
        });
        panel.FindBelow("PlayFreePanelTitleWrap")!.Name = "PlayFreePanelHeaderTitleWrap";
        panel.Item("PlayFreeFunctionalRoot");
        // As dark as the band that its layout lays under the header.
        var ground = panel.FindBelow("SheetCard")!.Get<LudoMivelAAAHomeVerticalGradient>()!;
        ground.TopColor = ground.BottomColor = Color.Hex("#07070A");
        return panel.Carrying<LudoMivelAAAPlayFreePanelController>();
    }

    static Node BuildPolished(Node layer)
    {
        var panel = BuildAcademy(layer, LudoMivelAAAPlayFreePanelAuthoredPolish.ApplyVisualPolish);
        // With today's design come the country and its own start.
        panel.Add<LudoMivelAAAPracticeAuthoredSceneController>(own => (own.countryPillText, own.startButton) =
            (panel.LabelAt("PlayFreeHeroCountryText"), panel.ButtonAt("PlayFreeStartButton")));
        return panel;
    }

    static Node BuildAcademy(Node layer, Action<Node>? polish = null)
    {
        var panel = OlderAcademy.Panel(layer).Carrying<OwnColours>();
        polish?.Invoke(panel);
        return panel.Carrying<LudoMivelAAAPlayFreeAcademyV3Controller>()
            .Carrying<LudoMivelAAAPlayFreePanelController>();
    }
}
