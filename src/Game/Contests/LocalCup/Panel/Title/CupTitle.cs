using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Sets the cup's name, whenever another is written, with its last word on a second line.</summary>
public abstract partial class CupTitle : Component
{
    string? source, shown;

    public string ForcedSecondLineWord { get; set; } = "Cup";

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tags { get; }

    /// <summary>The second line is empty for a single word.</summary>
    public static (string One, string Two) Split(string? title, string forcedWord)
    {
        var words = (title ?? "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2) return (string.Concat(words), "");
        return (string.Join(' ', words[..^1]), words[^1].SameAs(forcedWord.Trim()) ? forcedWord.Trim() : words[^1]);
    }

    public bool IsSetFrom(string text) => source == text && Get<Label>()?.Text == shown;

    protected abstract string Format(string text);

    protected virtual void Style(Label title) { }

    /// <summary>Without the tags that it came with.</summary>
    protected string Coloured(string text, string secondLineColor)
    {
        var (one, two) = Split(Tags.Replace(text, ""), ForcedSecondLineWord);
        return two == "" ? one : $"{one}\n<color={secondLineColor}>{two}</color>";
    }

    protected override void OnEnable() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Get<Label>() is not { } title || title.Text == shown) return;

        // The name is translated whole, before it is broken.
        (source, title.Verbatim) = (title.Text, false);
        shown = Format(title.Shown);
        Style(title);
        (title.Verbatim, title.Text) = (true, shown);
    }
}
