namespace LudoMivel.Game;

/// <summary>The rules of Classic's Duel and Arena.</summary>
[Single]
public sealed class LudoMivelAAAClassicAuthoredOverlayController() : RulesOverlay("Classic", Duel, Arena)
{
    const string Score = "3. Move +1, a kill removes accumulated score, and finished tokens score double.";

    static readonly string Turns =
        $"2. Every turn lasts {MatchClocks.Turn} seconds. Three skipped turns count as leaving.";

    static readonly string[]
        Duel =
        [
            $"1. Two verified players compete for {MatchClocks.DuelMinutes} minutes.", Turns, Score,
            "4. The winner receives the full prize after the platform fee.",
        ],
        Arena =
        [
            $"1. Four verified players compete for {MatchClocks.ArenaMinutes} minutes.", Turns, Score,
            "4. First place receives 65% and second place receives 35% of the prize pool.",
        ];

    protected override bool IsArena => Get<LudoMivelAAAClassicPanelController>()?.SelectedMode == ClassicMode.Arena;
}
