namespace LudoMivel.Game;

/// <summary>The prize of one place, or of a range of places.</summary>
public sealed class LocalCupPrizeTierDto
{
    public string? rank_label, title, subtitle, amount_label;
}
