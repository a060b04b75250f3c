using System.Text;
using AngleSharp.Dom;

namespace LudoMivel.Game;

/// <summary>Gathers running text, with its emphasis and links, into the markup of a label.</summary>
sealed class PageTextWriter(Uri page)
{
    static readonly string Gold = AppVisualPalette.GoldRim.ToHex(), Bright = AppVisualPalette.Text.ToHex();

    static readonly Dictionary<string, (string Open, string Close)> Emphasis = new()
    {
        ["b"] = ($"<b><color={Bright}>", "</color></b>"),
        ["strong"] = ($"<b><color={Bright}>", "</color></b>"),
        ["code"] = ($"<color={Bright}>", "</color>"),
        ["mark"] = ($"<color={Gold}>", "</color>"),
        ["i"] = ("<i>", "</i>"),
        ["em"] = ("<i>", "</i>"),
        ["u"] = ("<u>", "</u>"),
        ["small"] = ($"<size=85%><color={PageLook.Faint.ToHex()}>", "</color></size>"),
    };

    readonly StringBuilder markup = new();
    readonly List<Uri> links = [];
    bool hasWords, isInLine, owesSpace;

    public static PageText Of(INode node, Uri page)
    {
        var writer = new PageTextWriter(page);
        writer.Add(node);
        return writer.Take() ?? new("", []);
    }

    /// <summary>A text in which nothing counts as a tag: an empty tag parts every bracket from what follows.</summary>
    public static string Escape(string text) => text.Replace("<", "<<b></b>");

    public void Add(INode node)
    {
        if (node is IText text) AddWords(text.Data);
        if (node is not IElement element || element.IsUnseen) return;
        if (element.LocalName == "br")
        {
            if (hasWords) markup.Append('\n');
            isInLine = owesSpace = false;
            return;
        }
        var (open, close) = TagsOf(element);
        if (open != "") PaySpace();
        markup.Append(open);
        foreach (var child in element.ChildNodes) Add(child);
        markup.Append(close);
        if (!element.IsInline) owesSpace = isInLine;
    }

    /// <summary>What was added since the last time; null when it has no words.</summary>
    public PageText? Take()
    {
        var text = hasWords ? new PageText(markup.ToString().TrimEnd(), [.. links]) : null;
        markup.Clear();
        links.Clear();
        hasWords = isInLine = owesSpace = false;
        return text;
    }

    (string Open, string Close) TagsOf(IElement element)
    {
        if (element.LocalName != "a" || element.Address("href", page) is not { } link)
            return Emphasis.GetValueOrDefault(element.LocalName, ("", ""));
        links.Add(link);
        return ($"<link={links.Count - 1}><color={Gold}><u>", "</u></color></link>");
    }

    void AddWords(string words)
    {
        foreach (var letter in words)
        {
            if (letter <= ' ')
            {
                owesSpace |= isInLine;
                continue;
            }
            PaySpace();
            if (letter == '<') markup.Append(Escape("<"));
            else markup.Append(letter);
            hasWords = isInLine = true;
        }
    }

    void PaySpace()
    {
        if (!owesSpace) return;
        markup.Append(' ');
        isInLine = owesSpace = false;
    }

}
