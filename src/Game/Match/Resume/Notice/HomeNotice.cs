namespace LudoMivel.Game;

/// <summary>The words of a notice about a match that was left.</summary>
public sealed record HomeNotice(string Title, string Message, string Detail, string Status, string Button)
{
    /// <summary>Stands in for whatever is missing.</summary>
    public static readonly HomeNotice Default =
        new("Match left", "Your match exit was confirmed.", "", "EXIT CONFIRMED", "OKAY");

    /// <summary>In the app's own words, where the backend has given none.</summary>
    public static HomeNotice Own(string title, string? message) =>
        new(title, message.Or("Your match status has been updated."), "Please continue from the Home screen.",
            "MATCH UPDATE", Default.Button);
}
