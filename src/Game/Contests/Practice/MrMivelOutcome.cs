using static LudoMivel.Game.MrMivelDecisionEngineV3;

namespace LudoMivel.Game;

/// <summary>Says who won, on the practice's own panel that opens when the shared result panel cannot.</summary>
public sealed class MrMivelOutcome : Component
{
    public MrMivelPracticeController Match { get; set; } = null!;
    public Label Headline { get; set; } = null!;
    public Label Scores { get; set; } = null!;

    protected override void OnEnable()
    {
        if (Match.Game is not { } game) return;
        Headline.Text = MrMivelSharedResult.Headline(game.Winner);
        Scores.Text = $"You {Total(game.HumanScores)} · Mr Mivel {Total(game.BotScores)}";
    }
}
