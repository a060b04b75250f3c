namespace LudoMivel.Game;

public sealed class GlobalCombatJoinEventData
{
    public int event_id;
    public string event_ref = "", title = "";
}
