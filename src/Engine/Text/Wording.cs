namespace LudoMivel.Engine;

/// <summary>What stands between the text that code writes and the text that the player reads.</summary>
public sealed class Wording
{
    internal const double Unnoticed = 0.15;

    /// <summary>The one long frame in which a page is built must not bring up its words for waiting.</summary>
    const double LongestStep = 0.05;

    readonly List<TextGraphic> late = [];
    double time;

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

    /// <summary>
    /// Whether a text only says that something is awaited. The player reads it when the wait lasts, and until then what
    /// stood there before: a word for a few frames is a flash.
    /// </summary>
    public Func<string, bool>? TellsOfWait { get; set; }

    /// <summary>What the player reads for a text.</summary>
    public string Shown(string text, string? sense = null) => Translate?.Invoke(text, sense) ?? text;

    /// <summary>When a text that tells of a wait is to be read.</summary>
    internal double Postpone(TextGraphic text)
    {
        late.Add(text);
        return time + Unnoticed;
    }

    internal void Frame(double step)
    {
        if (late.Count == 0) return;
        time += Math.Min(step, LongestStep);
        for (var i = late.Count - 1; i >= 0; i--)
            if (late[i].TellIfDue(time)) late.RemoveAt(i);
    }
}
