namespace LudoMivel.Game;

/// <summary>A started run of the worldwide event: the event, the paid entry and the run itself.</summary>
public sealed class GlobalCombatSessionResponse
{
    public bool success;
    public string message = "", code = "";
    public GlobalCombatSessionEventData? @event;
    public GlobalCombatSessionEntryData? entry;
    public GlobalCombatRunData? run;
}
