namespace LudoMivel.Game;

/// <summary>One section of an event's rules.</summary>
public sealed class LocalCupRuleDto
{
    public string? title, subtitle, body;
    public bool open_by_default;
}
