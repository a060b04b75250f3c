namespace LudoMivel.Game;

/// <summary>The entry in a Global Combat session.</summary>
public sealed class GlobalCombatSessionEntryData
{
    public int entry_id;
    public string entry_ref = "";
    public int entry_no;
    public string entry_wyvorn_coins = "";
    public int allowed_moves_snapshot;
    public long final_score, best_score_snapshot;
    public string status = "";
}
