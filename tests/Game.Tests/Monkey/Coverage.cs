namespace LudoMivel.Game.Tests;

/// <summary>Which live screens the monkey has found by itself, and on which it was set down.</summary>
sealed class Coverage
{
    readonly List<LiveScreen> unfound = [.. LiveScreens.All];
    readonly HashSet<LiveScreen> starts = [];
    LiveScreen[] given = [];

    public string Report => $"""
        Found by itself: {LiveScreens.All.Count - unfound.Count} of {LiveScreens.All.Count} screens.
        Only set down on: {string.Join("; ", unfound.Where(starts.Contains))}
        Never reached: {string.Join("; ", unfound.Except(starts))}
        """;

    /// <summary>What shows as a walk begins is not of that walk's finding.</summary>
    public void Begin(LiveScreen? start)
    {
        given = [.. Showing()];
        if (start is not null) starts.Add(start);
    }

    public void Look() => Showing().Except(given).ToList().ForEach(screen => unfound.Remove(screen));

    /// <summary>One sweep over names and texts spares most screens the search for their sign.</summary>
    IEnumerable<LiveScreen> Showing()
    {
        HashSet<string> there = [.. Find.Nodes().Select(node => node.Name)];
        foreach (var text in Find.Each<TextGraphic>()) there.UnionWith([text.Text, text.Typeset.Text.Trim()]);
        return unfound.Where(screen => screen.Sign.Split('|').Any(there.Contains) && screen.Shows);
    }
}
