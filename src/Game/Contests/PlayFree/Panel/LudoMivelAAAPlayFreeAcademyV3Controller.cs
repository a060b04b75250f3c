using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>Marks the milestones and goals that are reached, and opens and closes the academy's rules page.</summary>
[Single]
public sealed class LudoMivelAAAPlayFreeAcademyV3Controller : Component, ILudoMivelAAAPanelBackHandler
{
    static readonly Color Gold = new(1, 0.84f, 0.16f), Done = new(0.39f, 0.85f, 0.54f);

    Node? RulesPanel => FindDeep(Node, PlayFreeRulesPage.Name);

    public static int[] MilestonesOf(int games) =>
        Array.ConvertAll([0, 2, 5, 8, 10], (int tenths) => Math.Max(1, (int)Math.Round(games * tenths / 10.0)));

    public void RefreshPresentation(int played, int games, int wins, LudoMivelPracticePanelState state)
    {
        games = Math.Max(1, games);
        foreach (var (at, target) in MilestonesOf(games).Index())
            ShowMilestone(FindDeep(Node, $"PlayFreeV3Milestone_{at + 1}"), target, played >= target);

        var first = AcademyGoal.First(played);
        foreach (var goal in (AcademyGoal[])[first, AcademyGoal.Wins(wins), AcademyGoal.Finish(played, games)])
        {
            var pill = FindDeep(Node, goal.Row)?.MaybeChild("StatePill");
            var text = pill?.GetBelow<Label>(inactive: true);
            Recolor(pill, goal.IsDone ? Done.WithAlpha(0.1f) : White(0.06f));
            text?.Color = Hex(goal.IsDone ? "#65DA89" : "#B9B6AD");
            if (goal == first) text?.Text = goal.Tally;
        }
        FindDeep(FindDeep(Node, "PlayFreeAcademyV3FreeEntryPill"), "Label")?.Get<Label>()?.Text =
            state != LudoMivelPracticePanelState.Graduated && played < games ? "NO ENTRY FEE" : "ACADEMY COMPLETE";
    }

    public void OpenRulesPage()
    {
        if (RulesPanel is not { } page) return;
        LudoMivelAAAPlayFreePanelVisualUtility.EnsureRulesOverlaySorting(Node);
        page.Active = true;
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(page.GetBelow<ScrollView>(inactive: true));
    }

    public void CloseRulesPage()
    {
        RulesPanel?.Active = false;
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(
            FindDeep(Node, "PlayFreeAcademyV3OuterScroll")?.Get<ScrollView>());
    }

    public bool TryHandleBack()
    {
        if (RulesPanel is not { Active: true }) return false;
        CloseRulesPage();
        return true;
    }

    protected override void OnWake() => FindDeep(Node, PlayFreeRulesPage.BackButton)?.Bind(CloseRulesPage);

    protected override void OnEnable() => CloseRulesPage();

    static void ShowMilestone(Node? card, int target, bool isReached)
    {
        if (card is null) return;
        Recolor(card, isReached ? Gold.WithAlpha(0.1f) : Hex("#20201C"));
        card.Get<Outline>()?.Color = isReached ? Gold.WithAlpha(0.2f) : White(0.07f);
        if (card.MaybeChild("Value")?.Get<Label>() is { } value)
            (value.Text, value.Color) = ($"{target}", isReached ? Hex("#FFD52A") : Color.White);
    }
}
