namespace LudoMivel.Game;

/// <summary>What looks or reads differently in the Duel and in the Arena of an entry panel.</summary>
public record EntryModeLook(
    string Panel, string Name, string Title, string Subtitle, string Players, string Minutes,
    Color Accent, Color Hero, Color HeroEdge, Color Badge, Color Prize, Color Pill, Color PillEdge, Color Tab)
{
    public bool IsDuel => Name == "Duel";

    public string SwitchName => $"{Panel}{Name}Switch";

    public string SwitchText => $"{Name} · {Players}";
}
