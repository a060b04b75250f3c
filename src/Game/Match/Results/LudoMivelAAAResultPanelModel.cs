namespace LudoMivel.Game;

/// <summary>Everything the result panel says about the end of a match or run.</summary>
public sealed class LudoMivelAAAResultPanelModel
{
    public LudoMivelAAAResultPanelState State { get; set; }
    public int MatchId { get; set; }

    /// <summary>From 1; 0 without a place.</summary>
    public int LocalRank { get; set; }
    public string PanelKicker { get; set; } = "Duel Result";
    public string PanelTitle { get; set; } = "Match";
    public string HeroTitle { get; set; } = "";
    public string HeroSub { get; set; } = "";
    public bool IsTournament { get; set; }
    public string MoneyLabel { get; set; } = "Amount Won";
    public string MoneyValue { get; set; } = "";
    public string MoneyNote { get; set; } = "";
    public string StatusPill { get; set; } = "Credited";
    public IReadOnlyList<LudoMivelAAAResultRankRow> RankRows { get; set; } = [];
    public string PrimaryAction { get; set; } = "Play Again";
    public string SecondaryAction { get; set; } = "Home";
    public bool ShowSecondaryAction { get; set; } = true;
    public bool ShowConfetti { get; set; }
}
