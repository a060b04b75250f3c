/*
 * Adds to AngleSharp's elements the questions that PageReader and PageFormReader share: what sort
 * of element it is, what its attributes hold, and which words label it. Missing or malformed
 * attributes give an empty string, null or 0 instead of an exception, so the readers can take
 * broken HTML.
 */
using System.Globalization;
using AngleSharp.Dom;

namespace LudoMivel.Game;

/// <summary>What the readers of a page ask of its elements.</summary>
static class PageElements
{
    /// <summary>
    /// An element whose name is not in Inline breaks the running text in PageReader, so adding a
    /// name here changes how pages fall into paragraphs.
    /// </summary>
    static readonly HashSet<string>
        Unseen = ["script", "style", "template", "title", "svg", "math", "iframe", "object", "datalist", "dialog"],
        Controls = ["input", "select", "textarea", "button"],
        Inline =
        [
            "a", "abbr", "b", "bdi", "br", "cite", "code", "data", "del", "em", "font", "i", "ins", "kbd", "mark", "q",
            "s", "samp", "small", "span", "strong", "sub", "sup", "time", "u", "var", "wbr",
        ];

    extension(IElement element)
    {
        public bool IsUnseen => Unseen.Contains(element.LocalName) || element.HasAttribute("hidden");

        public bool IsControl => Controls.Contains(element.LocalName);

        public bool IsInline => Inline.Contains(element.LocalName);

        public bool Is(string kind) => element.ClassList.Contains(kind);

        public string Attribute(string name) => element.GetAttribute(name) ?? "";

        // Read with the invariant culture, so that "2.50" means the same whatever the device's
        // language.
        public decimal? Figure(string name) =>
            decimal.TryParse(element.GetAttribute(name), CultureInfo.InvariantCulture, out var figure) ? figure : null;

        // Fractions are cut and the range is held: "12.7" gives 12, "-5" and "100%" give 0, and
        // "3000000000" gives 2147483647.
        public int Count(string name) => (int)Math.Clamp(element.Figure(name) ?? 0, 0, int.MaxValue);

        /// <summary>Null without one, and for a place on the page itself.</summary>
        public Uri? Address(string name, Uri page) => element.GetAttribute(name)?.Trim() is { } written
            && !written.StartsWith('#') && Uri.TryCreate(page, written, out var address) ? address : null;

        /// <summary>The words of a label or a button, and apart from them those in small print.</summary>
        public (string Title, string Detail) Wording => (Words(element, isSmall: false), Words(element, isSmall: true));
    }

    static string Words(IElement element, bool isSmall)
    {
        var words = string.Concat(element.Descendants<IText>().Where(Counts).Select(text => text.Data));
        // Line breaks and indents of the source shrink to single blanks.
        return string.Join(' ', words.Split([' ', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries));

        bool Counts(IText text)
        {
            // Only ancestors below the element count, so a button or an option can be asked for
            // its own words, while a label leaves out those of a select inside it. "Pay <small>5
            // coins</small>" gives the title "Pay" and the detail "5 coins".
            var around = text.Ancestors<IElement>().TakeWhile(above => above != element).ToList();
            return !around.Exists(above => above.IsUnseen || above.IsControl)
                && around.Exists(above => above.LocalName == "small") == isSmall;
        }
    }
}
