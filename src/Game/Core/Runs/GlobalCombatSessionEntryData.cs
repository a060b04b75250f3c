namespace LudoMivel.Game;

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
