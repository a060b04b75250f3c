namespace LudoMivel.Gallery;

/// <summary>The Classic panel's look without its controllers: tabs and cards answer, the others say what they are.</summary>
public static class ClassicGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Classic.Duel", _ => Build(duel: true)),
        new("Classic.Arena", _ => Build(duel: false)),
        new("Legacy.Classic.Tabs", _ => BuildOlderTabs()),
    ];

    static void BuildOlderTabs()
    {
        var panel = Build(duel: true);
        panel.FindBelow("ClassicDuelSwitch")!.Add<LudoMivelAAAClassicSwitchFullStateV3>();
        panel.FindBelow("ClassicArenaSwitch")!.Add<LudoMivelAAAClassicSwitchTextStateV2>().Role =
            ClassicMode.Arena;
        var art = panel.FindBelow("ClassicHeroBoard")!;
        art.Parent!.Add<LudoMivelClassicDuelAuthoredLayoutLock>().Snapshots =
            [new(art, Anchor.Middle, Anchor.Middle, Anchor.Middle, Vector2.Zero, new(157.5f), Vector2.One, default)];
    }

    static Node Build(bool duel)
    {
        var panel = ClassicScene.BuildPanel();
        Stage.Input();
        foreach (var mode in (ClassicModeLook[])[ClassicModeLook.Duel, ClassicModeLook.Arena])
        {
            panel.FindBelow(mode.SwitchName)!.Get<Button>()!.Clicked.Add(() => Show(panel, mode.IsDuel));
            var grid = panel.FindBelow($"Classic{mode.Name}EntryGrid")!;
            foreach (var card in grid.AllBelow<Button>(inactive: true))
                card.Clicked.Add(() => Choose(card));
            Choose(grid.FindBelow("ClassicEntry_100")!.Get<Button>()!);

            void Choose(Button card) =>
                LudoMivelAAAClassicPanelVisualUtility.StyleAuthoredEntryCardsForMode(grid, mode.IsDuel, card);
        }
        foreach (var label in panel.AllBelow<Label>(inactive: true))
            label.Text = label.Node.Name switch
            {
                "ClassicHeroCountryText" => "Nigeria",
                "ClassicFixedActionSubText" => "Entry D100",
                "ClassicPrizeValueOne" or "ClassicPrizeValueTwo" => "D180",
                _ => label.Text,
            };
        Show(panel, duel);
        return panel.Carrying<OnlyALook>();
    }

    static void Show(Node panel, bool duel)
    {
        foreach (var part in (string[])["ModeHero", "EntryGrid"])
        {
            panel.FindBelow("ClassicDuel" + part)!.Active = duel;
            panel.FindBelow("ClassicArena" + part)!.Active = !duel;
        }
        LudoMivelAAAClassicPanelVisualUtility.ApplyModeVisualStateOnly(panel, duel);
    }
}
