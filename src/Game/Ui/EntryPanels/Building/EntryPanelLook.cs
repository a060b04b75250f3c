namespace LudoMivel.Game;

/// <summary>What sets one entry panel apart. Its name is its title and begins the names of its objects.</summary>
public sealed record EntryPanelLook(string Name, EntryModeLook Duel, EntryModeLook Arena, Color Accent, Color Ink)
{
    public static readonly Color
        Bg = Color.Hex("#070707"), Card = Color.Hex("#111111"), Text = Color.White,
        Soft = new(1, 1, 1, 0.46f), Muted = new(1, 1, 1, 0.34f), Line = new(1, 1, 1, 0.085f),
        SwitchShell = Bg.Blend(Text, 0.06f), EmptyMuted = Color.Hex("#918E84");

    public required string Kicker { get; init; }
    public required string Choose { get; init; }
    public required string NoteName { get; init; }
    public required string Note { get; init; }
    public required string CardNote { get; init; }
    public required (int Fee, string Tier)[] Slots { get; init; }

    /// <summary>Fills the tile beside a hero's title.</summary>
    public required Action<Node, EntryModeLook> Art { get; init; }

    /// <summary>Gives an entry card its colours, for Duel or else for Arena.</summary>
    public required Action<Node, bool> Dress { get; init; }

    public string Badge => Name.ToUpperInvariant() + " MODE";

    public EntryModeLook[] Modes => [Duel, Arena];

    /// <summary>The name of one of this panel's objects.</summary>
    public string this[string part] => Name + part;
}
