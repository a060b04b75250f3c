namespace LudoMivel.Game;

/// <summary>The entry in the reply to joining Global Combat.</summary>
public sealed class GlobalCombatJoinEntryData
{
    public int entry_id;
    public string entry_ref = "";
    public int entry_no;
    public string entry_wyvorn_coins = "";
    public int allowed_moves_snapshot;
    public long best_score_snapshot;
    public string status = "";
}
