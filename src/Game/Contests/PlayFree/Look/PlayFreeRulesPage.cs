using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>The academy's own page over the panel: its milestones, and how it works.</summary>
static class PlayFreeRulesPage
{
    public const string Name = "PlayFreeAcademyV3RulesPanel", BackButton = "PlayFreeAcademyV3RulesBackButton";

    static readonly ModeRulesPanel.Block[] Rules =
    [
        new("PurposeCard", "What it is for", "Learn the game in real Duels, without an entry fee."),
        new("GameplayCard", "Scoring", MatchRuleTexts.Scoring), ModeRulesPanel.ExtraTurns, ModeRulesPanel.Clock,
        new("LimitCard", "Rewards and graduation", "Each win adds a small reward to your withdrawable balance. "
            + "A game that you leave counts as played. After your last free game you graduate."),
    ];

    public static void Build(Node panel)
    {
        var page = panel.Renew(panel, Name).Box.Stretch().Node.Hidden().RoundFace(Hex("#070706"));
        page.Get<Picture>()!.TakesHits = true;
        var scroll = page.EnsureFilled("PlayFreeAcademyV3RulesScroll", 33, 0, 33, 231.75f);
        var list = (scroll.MaybeBelow("Content") ?? scroll.Scrolling()).EnsureColumn(24, padding: new(3, 3, 2, 60));

        var way = Card(list, "PlayFreeV3MilestonesCard", "Your milestones", HeroFill);
        var milestones = way.EnsureChild("PlayFreeV3Milestones").EnsureRow(16);
        for (var no = 1; no <= 5; no++)
            milestones.EnsureChild($"PlayFreeV3Milestone_{no}").FixedHeight(120).Share(width: 1)
                .RoundFace(Backdrop, 28).Edged(PlayFreePalette.Line).EnsureFilled("Value").Lettered("", 44, TextWhite);
        way.EnsureLine("PlayFreeV3ProgressSub", "", 29, Soft);
        way.EnsureChild("PlayFreeAcademyV3FreeEntryPill").FixedHeight(65.25f).RoundFace(Green.WithAlpha(0.1f), P(99))
            .EnsureFilled("Label").Lettered("NO ENTRY FEE", 25, GreenSoft, spacing: 2.475f);

        foreach (var block in Rules)
        {
            var body = Card(list, "PlayFreeV3" + block.Name, block.Title, White(0.04f).Over(Backdrop))
                .EnsureChild("Body").Worded(block.Body, 32, Soft);
            body.AutoSize = false;
        }
        var link = list.EnsureChild("WholeDocumentLink").FixedHeight(117).RoundFace(White(0.04f).Over(Backdrop), 40)
            .Edged(PlayFreePalette.Line).Pressable();
        link.EnsureFilled("Label").Lettered("Read the full document", 34, GreenSoft);
        link.GetOrAdd<LegalButtonLink>().url = Sites.Current.LegalPage("practice");
        PlayFreeFrame.Header(page, "PlayFreeAcademyV3Rules", BackButton, "How Play Free Works")
            .EnsureChild("Balance").FixedSize(99, 99);
    }

    static Node Card(Node list, string name, string title, Color fill)
    {
        var card = list.EnsureChild(name).RoundFace(fill, 40).Edged(PlayFreePalette.Line)
            .EnsureColumn(20, padding: new(36));
        card.EnsureLine("Title", title, 36, TextWhite);
        return card;
    }
}
