namespace LudoMivel.Gallery;

/// <summary>
/// The earliest Play Free panel with its folding steps and the floating button that opened it, and the panel after it,
/// before and after it was given today's design.
/// </summary>
public static class PlayFreeGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.PlayFree", _ => Build()),
        new("Legacy.PlayFree.Academy", _ => BuildAcademy()),
        new("PlayFree.Polished", _ => BuildAcademy(LudoMivelAAAPlayFreePanelAuthoredPolish.ApplyVisualPolish)),
    ];

    static readonly (string Caption, string Name)[] Figures =
    [
        ("Games left", "PlayFreeGamesLeftText"), ("Games played", "PlayFreeGamesUsedText"),
        ("Wins", "PlayFreeWinsText"), ("Earned", "PlayFreeEarnedText"), ("Reward", "PlayFreeRewardMiniValue"),
    ];

    static readonly string[] Steps = ["1. Start a free Duel.", "2. Win to earn a reward.", "3. Graduate."];

    static void Build()
    {
        var canvas = OnlineStage.Canvas("PlayFreeCanvas");
        var panel = canvas.Panel("PlayFreePanel", "Play Free").Holding(page =>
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
        OlderHomeWords.OverItsButton(panel.Carrying<LudoMivelAAAPlayFreePanelController>().Carrying<WayBack>());

        var floating = canvas.Hung("PlayFreeFloatingButton", Anchor.BottomRight, new(-34, 44), new(108));
        floating.Filled("Label").Write("", 22, Font.Bold, Color.White);
        floating.Tappable().Calling(() => panel.Active = true);
        floating.Carrying<LudoMivelAAAPlayFreeOpenButton>().Add<LudoMivelAAAPlayFreeFloatingMotion>();
    }

    static void BuildAcademy(Action<Node>? polish = null)
    {
        var panel = OlderAcademy.Panel(OnlineStage.Canvas("PlayFreeCanvas").Carrying<OwnColours>());
        polish?.Invoke(panel);
        panel.Carrying<LudoMivelAAAPlayFreeAcademyV3Controller>().Carrying<LudoMivelAAAPlayFreePanelController>()
            .Add<WayBack>();
        OlderHomeWords.OverItsButton(panel);
    }
}
