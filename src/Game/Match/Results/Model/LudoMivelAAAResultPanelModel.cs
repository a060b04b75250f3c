namespace LudoMivel.Game;

/// <summary>
/// Everything that is said about the end of a match or run. Whoever shows it takes it as it is: all words are chosen
/// here.
/// </summary>
public sealed partial class LudoMivelAAAResultPanelModel
{
    public LudoMivelAAAResultPanelState State { get; set; }

    /// <summary>The backend's; 0 for solo runs and practice.</summary>
    public int MatchId { get; set; }

    /// <summary>From 1; 0 without a place.</summary>
    public int LocalRank { get; set; }

    public string PanelKicker { get; set; } = "Duel Result";
    public string PanelTitle { get; set; } = "Match";

    public LudoMivelAAAResultHeroVariant HeroVariant { get; set; }
    public string HeroEyebrow { get; set; } = "";
    public string HeroTitle { get; set; } = "";
    public string HeroSub { get; set; } = "";

    /// <summary>A solo contest run: its figures are shown in place of money.</summary>
    public bool IsTournament { get; set; }

    public LudoMivelAAAResultMoneyVariant MoneyVariant { get; set; }
    public string MoneyLabel { get; set; } = "Amount Won";
    public string MoneyValue { get => field ??= NoMoney; set; }
    public string StatusPill { get; set; } = "Credited";
    public string MoneyNote { get; set; } = "";

    public string RunLabel { get; set; } = "Tournament Run Submitted";

    /// <summary>Used and allowed, "2/3".</summary>
    public string Runs { get; set; } = "-";

    public string Score { get; set; } = "0";
    public string Rank { get; set; } = "--";
    public string EventStatus { get; set; } = "Live";
    public string RunNote { get; set; } = "";

    public IReadOnlyList<LudoMivelAAAResultSummaryRow> SummaryRows { get; set; } = [];
    public string RankingTitle { get; set; } = "Final Standings";
    public string RankingTag { get; set; } = "Settled";
    public IReadOnlyList<LudoMivelAAAResultRankRow> RankRows { get; set; } = [];

    public string SecondaryAction { get; set; } = "Home";
    public string PrimaryAction { get; set; } = "Play Again";
    public bool ShowSecondaryAction { get; set; } = true;
    public bool ShowConfetti { get; set; }

    static string NoMoney => LudoMivelRuntimeFallbackResolver.FormatCompactMoney(0);
}
