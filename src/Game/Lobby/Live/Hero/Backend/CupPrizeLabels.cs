namespace LudoMivel.Game;

/// <summary>The keys under which any level of the hero slider reply may name the Local Cup's prize.</summary>
public abstract record CupPrizeLabels
{
    public string? dalasi_cup_prize_label, local_cup_prize_label, prize_pool_label, prize_label;

    internal string FirstLabel() =>
        Words.FirstNonEmpty(dalasi_cup_prize_label, local_cup_prize_label, prize_pool_label, prize_label);
}
