using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreeGoalRow;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>What lies under the hero: the three goals, and the reward.</summary>
static class PlayFreeSections
{
    /// <summary>"View rules" is led to the published page, so the academy's own page needs a way in.</summary>
    public const string RulesRow = "PlayFreeRulesRowButton";

    static readonly string[] GoalRows =
        ["PlayFreeAcademyV3Mission_First", "PlayFreeAcademyV3Mission_Wins", "PlayFreeAcademyV3Mission_Finish"];

    const float HeadHeight = 88, Gap = 20.25f, RewardHeight = 148.5f;

    public static void PolishGoalsSection(Node panel)
    {
        // The section is emptied, and its rows may have buttons of their own.
        foreach (var row in GoalRows) panel.MaybeBelow(row)?.SetParent(panel);
        var section = PlayFreeFrame.Overview(panel).Renew(panel, "PlayFreeAcademyV3MissionsCard")
            .FixedHeight(HeadHeight + Gap + GoalHeight).EnsureColumn(Gap);
        Head(section, "PlayFreeGoalsSection", "PlayFreeAcademyV3MissionsLabel", "Practice goals",
                "Skills to master before graduation")
            .EnsureChild("PlayFreeGoalsRulesButton").FixedSize(220, 84).RoundFace(Color.Clear).Pressable()
            .EnsureFilled("PlayFreeGoalsRulesButtonText").Lettered("View rules", 28, GreenSoft, TextAlign.Right);

        var grid = section.EnsureChild("PlayFreeGoalsGrid").FixedHeight(GoalHeight).EnsureRow(18);
        RestyleGoalRowSafe(grid.Adopt(panel, GoalRows[0]), "First", "Move smarter",
            "Learn safe cells and token positioning", GetPlayIconSprite());
        RestyleGoalRowSafe(grid.Adopt(panel, GoalRows[1]), "Win", "Score better",
            "Practice kills, finishes and fair scoring", GetPlayersIconSprite());
        RestyleGoalRowSafe(grid.Adopt(panel, GoalRows[2]), "Finish", "Play faster",
            $"Master the {MatchClocks.Turn}-second turn timer", GetClockIconSprite());
        grid.FindBelow("PlayFreeV3FirstMissionText")!.Get<Label>()!.Text = "Play your first game.";
    }

    public static void PolishRewardCard(Node panel)
    {
        var section = PlayFreeFrame.Overview(panel).Renew(panel, "PlayFreeRewardSection")
            .FixedHeight(HeadHeight + Gap + RewardHeight).EnsureColumn(Gap);
        Head(section, section.Name, "PlayFreeRewardSectionTitle", "Practice reward",
            "Small rewards are added after eligible wins");

        var row = section.Renew(panel, "PlayFreeRewardsRowButton").FixedHeight(RewardHeight)
            .Veiled(White(0.04f), Backdrop, 36, Green.WithAlpha(0.2f)).Pressable().StaysGreen()
            .EnsureRow(24.75f, padding: new(29));
        row.IconTile("PlayFreeAcademyV3RewardIcon", 90, Green, "PlayFreeRewardStarGlyph", GetStarIconSprite(),
            GreenInk);
        var copy = row.EnsureChild("Copy").Share(width: 1).EnsureColumn(6);
        copy.EnsureLine("Title", "NEXT ELIGIBLE WIN", 22, Muted, spacing: 2.475f);
        copy.EnsureLine("PlayFreeV3RewardBodyText", "Keep learning and earn a small reward", 29, White(0.86f));
        row.EnsureChild("PlayFreeRewardPill").FixedSize(144, 65.25f)
            .Veiled(Green.WithAlpha(0.1f), Backdrop, P(99), Green.WithAlpha(0.15f))
            .EnsureFilled("PlayFreeV3RewardValueText", 16, 0, 16).Lettered("—", 30, GreenSoft);

        section.Parent!.Renew(panel, RulesRow).FixedHeight(104)
            .Veiled(White(0.04f), Backdrop, 36).Pressable()
            .EnsureFilled("Label", 29, 0, 29).Lettered("How Play Free Works", 30, GreenSoft);
    }

    static Node Head(Node section, string prefix, string titleName, string title, string note)
    {
        var head = section.EnsureChild(prefix + "Head").FixedHeight(HeadHeight)
            .EnsureRow(27, Alignment.Bottom, new(4, 4, 0, 0));
        var copy = head.EnsureChild(prefix + "Copy").Share(width: 1).EnsureColumn(4);
        copy.EnsureLine(titleName, title, 36, TextWhite);
        copy.EnsureChild(prefix + "Note").FixedHeight(34).Worded(note, 26, Muted);
        return head;
    }
}
