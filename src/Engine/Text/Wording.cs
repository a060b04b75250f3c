namespace LudoMivel.Engine;

/// <summary>What stands between the text that code writes and the text that the player reads.</summary>
public sealed class Wording
{
    /// <summary>
    /// The translation of a text, in the sense that it has there. None shows every text as it is written.
    /// </summary>
    public Func<string, string?, string>? Translate
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var text in Find.All<TextGraphic>(inactive: true)) text.Reword();
        }
    }

    /// <summary>What the player reads for a text.</summary>
    public string Shown(string text, string? sense = null) => Translate?.Invoke(text, sense) ?? text;
}
