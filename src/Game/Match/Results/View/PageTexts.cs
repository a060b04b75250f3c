namespace LudoMivel.Game;

/// <summary>
/// Writes the texts of a page that is painted again and again. What someone put in a text's place, its translation,
/// stays until there is something else to say.
/// </summary>
sealed class PageTexts
{
    readonly Dictionary<Label, string> written = [];

    public void Write(Label label, string text)
    {
        if (written.TryGetValue(label, out var last) && last == text) return;
        written[label] = text;
        label.Text = text;
    }
}
