namespace LudoMivel.Tour;

/// <summary>A page, panel, sheet or dialog that a player can meet.</summary>
/// <param name="From">The screen where its way begins; none for a fresh install that has not been opened.</param>
/// <param name="Sign">An object or a text that lies open while it shows. "A|B" is either.</param>
public sealed record LiveScreen(string Name, string? From, string Sign, params Step[] Way)
{
    /// <summary>It shows now, and nothing lies over it.</summary>
    public bool Shows => Array.Exists(Sign.Split('|'), Hand.SeesUncovered);

    /// <summary>The screens on the way from a fresh install, and at last this one.</summary>
    public IEnumerable<LiveScreen> Path => From is null ? [this] : LiveScreens.Named(From).Path.Append(this);

    public override string ToString() => Name;
}
