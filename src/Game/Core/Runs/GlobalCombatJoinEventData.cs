namespace LudoMivel.Game;

/// <summary>The event in the reply to joining Global Combat.</summary>
public sealed class GlobalCombatJoinEventData
{
    public int event_id;
    public string event_ref = "", title = "";
}
