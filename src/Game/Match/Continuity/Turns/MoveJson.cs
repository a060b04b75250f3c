namespace LudoMivel.Game;

/// <summary>What a turn event brought, or why it came.</summary>
public sealed class MoveJson
{
    public bool killed, finished;
    public string reason = "";
    public int skip_count;
}
