namespace LudoMivel.Game;

/// <summary>A name stays as its owner wrote it, also when it is a word with a translation, as Victory is.</summary>
public static class PlayerNames
{
    /// <summary>Only the app's own words in place of a name are translated.</summary>
    public static void ShowName(this TextGraphic label, string name) =>
        (label.Verbatim, label.Text) = (name is not ("You" or "Your Run") && !IsUnnamed(name) && !IsFormer(name), name);

    /// <summary>So the operator calls who has deleted their account.</summary>
    public static bool IsFormer(string name) => name.StartsWith("Former player ", StringComparison.Ordinal);

    public static bool IsUnnamed(string? name) => name.Word() is var word && (word is "" or "opponent" or "player"
        || (word.StartsWith("player ", StringComparison.Ordinal) && int.TryParse(word["player ".Length..], out _)));
}
