/*
 * Parses HTML with AngleSharp and walks it once into the blocks and forms of a PageDocument. Read
 * first flattens deep nesting and then calls Inside on the body. Inside gathers running text into
 * paragraphs and gives other elements to BlocksOf, which goes back to Inside for containers.
 * Controls go to PageFormReader, which collects the forms along the way. IsTooLarge is a separate
 * test that Read does not make itself; PageBrowser asks it beforehand.
 */
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;
using static LudoMivel.Game.PageBlock;

namespace LudoMivel.Game;

/// <summary>Reads plain HTML, however broken, into blocks. What an element means decides its look.</summary>
public sealed class PageReader
{
    public const int MostBytes = 256 * 1024;
    /// <summary>
    /// MostTags is held against the count of "&lt;" characters, so closing tags and comments count
    /// too. Deepest bounds the recursion of all the methods that walk the tree.
    /// </summary>
    const int MostTags = 6000, Deepest = 32;

    /// <summary>
    /// Scripts whose type ends in "json" only carry data, so they do not send the page to a
    /// browser.
    /// </summary>
    const string BeyondUs = "script:not([type$=json]), iframe, frameset, input[type=file]";

    readonly Uri page;
    readonly PageFormReader forms;

    PageReader(IDocument document, Uri page) => (this.page, forms) = (page, new(document, page));

    /// <summary>Reading and laying out happen within a frame, so both are bounded.</summary>
    public static bool IsTooLarge(ReadOnlySpan<byte> html) =>
        html.Length > MostBytes || html.Count((byte)'<') > MostTags;

    public static PageDocument Read(string html, Uri address)
    {
        using var document = new HtmlParser().ParseDocument(html);
        // This must come before the walk, which has no depth limit of its own.
        Flatten(document.DocumentElement, 0);
        var reader = new PageReader(document, address);
        // Blocks are read before the forms are asked for, since the walk is what fills them. All
        // of it must be read out here, as the document is disposed on return.
        var blocks = document.Body is { } body ? reader.Inside(body) : [];
        return new(address, document.Title?.Trim() ?? "", blocks, reader.forms.Forms,
            NeedsBrowser: document.QuerySelector(BeyondUs) is not null);
    }

    /// <summary>What is nested beyond reason keeps its words only.</summary>
    static void Flatten(IElement element, int depth)
    {
        // The root has depth 0, so an element at depth 32 loses its child elements. Its texts are
        // joined with blanks, lest the words of neighbouring elements run together.
        if (depth < Deepest)
            foreach (var child in element.Children.ToArray()) Flatten(child, depth + 1);
        else element.TextContent = string.Join(' ', element.Descendants<IText>().Select(text => text.Data));
    }

    /// <summary>
    /// "Hello &lt;b&gt;you&lt;/b&gt;&lt;hr&gt;bye" gives a paragraph, a rule and another paragraph.
    /// The text gathered so far must be closed before a block is added, or it would end up below
    /// it.
    /// </summary>
    List<PageBlock> Inside(IElement parent)
    {
        var (blocks, text) = (new List<PageBlock>(), new PageTextWriter(page));
        foreach (var node in parent.ChildNodes)
        {
            if (node is not IElement element || element.IsUnseen || IsRunningText(element))
            {
                text.Add(node);
                continue;
            }
            EndParagraph();
            // BlocksOf may return a lazy sequence; adding it at once reads the controls in page
            // order.
            blocks.AddRange(BlocksOf(element));
        }
        EndParagraph();
        return blocks;

        void EndParagraph()
        {
            if (text.Take() is { } words) blocks.Add(new Paragraph(words));
        }
    }

    /// <summary>
    /// An inline element is running text only if what it holds is too: a span around an image or an
    /// input is opened up by BlocksOf instead.
    /// </summary>
    static bool IsRunningText(IElement element) => element.IsInline && !IsTappable(element)
        && element.Children.All(child => child.IsUnseen || IsRunningText(child));

    /// <summary>A link that is more than underlined words.</summary>
    static bool IsTappable(IElement element) => element.LocalName == "a"
        && (element.Is("button") || element.Closest("nav") is not null || element.Children.Any(c => !c.IsInline));

    /// <summary>
    /// The arms are tried in order. Lists inside a nav match no arm of their own and fall through
    /// to Inside, so that their links become menu entries. Button-like inputs must stand before the
    /// general control arm, which would make fields of them. A plain paragraph also goes to Inside,
    /// which keeps an image within it. For "h2", the level is '2' - '0' = 2.
    /// </summary>
    IEnumerable<PageBlock> BlocksOf(IElement element) => element.LocalName switch
    {
        ['h', >= '1' and <= '6' and var level] => [new Heading(level - '0', TextOf(element))],
        "legend" or "summary" => [new Heading(4, TextOf(element))],
        "p" when element.Is("amount") => [new Amount(TextOf(element))],
        "hr" => [new Rule()],
        "img" => [ImageOf(element)],
        "ul" or "ol" when element.Closest("nav") is null => Grouped(PageGroupKind.List, Points(element)),
        "dl" => [FactsOf(element)],
        "table" when element is IHtmlTableElement table && HoldsData(table) => TableOf(table),
        "header" => Grouped(PageGroupKind.Hero, Inside(element)),
        "section" or "nav" => Grouped(PageGroupKind.Card, Inside(element)),
        "aside" or "blockquote" => Grouped(NoteKindOf(element), Inside(element)),
        "label" => LabelOf(element),
        "a" when element.Address("href", page) is { } link => [Tappable(element, new(link))],
        "button" => ButtonOf(element),
        "input" when element.Attribute("type").Word() is "submit" or "button" or "reset" => ButtonOf(element),
        _ when element.IsControl => forms.Field(element) is { } field ? [new Question(field)] : [],
        _ => Inside(element),
    };

    /// <summary>
    /// A container with nothing to show leaves no empty card behind.
    /// </summary>
    static PageBlock[] Grouped(PageGroupKind kind, List<PageBlock> blocks) =>
        blocks.Count == 0 ? [] : [new Group(kind, blocks)];

    static PageGroupKind NoteKindOf(IElement note) => note.Attribute("role") switch
    {
        "alert" => PageGroupKind.Alert,
        "status" => PageGroupKind.Success,
        _ => PageGroupKind.Note,
    };

    PageText TextOf(IElement element) => PageTextWriter.Of(element, page);

    Image ImageOf(IElement image) =>
        new(image.Address("src", page), image.Attribute("alt"), image.Count("width"), image.Count("height"));

    /// <summary>
    /// Numbers follow the position in the list and start at 1.
    /// </summary>
    List<PageBlock> Points(IElement list) =>
        [.. list.Children.Select((point, i) => new Point(list.LocalName == "ol" ? $"{i + 1}." : "•", Inside(point)))];

    /// <summary>
    /// Each dd makes a line and takes its name only from a dt right before it: a dt "Fee" followed
    /// by the dd "1" and "2" gives ("Fee", "1") and ("", "2").
    /// </summary>
    Facts FactsOf(IElement list) => new([.. list.QuerySelectorAll("dd").Select(value =>
        (value.PreviousElementSibling is { LocalName: "dt" } name ? TextOf(name) : new("", []), TextOf(value)))]);

    /// <summary>Any other table only arranges things, and is read cell by cell.</summary>
    static bool HoldsData(IHtmlTableElement table) => table.QuerySelector("td, th") is not null
        && table.QuerySelector("table, input, select, textarea, button") is null;

    IEnumerable<PageBlock> TableOf(IHtmlTableElement table)
    {
        if (table.Caption is { } caption) yield return new Heading(3, TextOf(caption));
        // Rows without cells are dropped. A row is a head only if all its cells are th, so a th
        // that merely opens a row of values does not make it one.
        TableRow[] rows = [.. table.Rows.Where(row => row.Cells.Length > 0).Select(row => new TableRow(
            [.. row.Cells.Select(cell => new TableCell(TextOf(cell), cell.Is("number")))],
            IsHead: row.Cells.All(cell => cell.LocalName == "th"), IsOwn: row.HasAttribute("aria-current"),
            row.QuerySelector("img") is { } image ? ImageOf(image) : null))];
        yield return new Table(rows);
    }

    /// <summary>A label's words stand with its control.</summary>
    IEnumerable<PageBlock> LabelOf(IElement label)
    {
        var controls = label.Descendants<IElement>().Where(inner => inner.IsControl).ToList();
        // PageFormReader takes the label's words as the caption, so only the controls are returned
        // here. A label that points elsewhere by "for" and holds no control gives nothing, or its
        // words would appear twice.
        return controls.Count > 0 || label.HasAttribute("for") ? controls.SelectMany(BlocksOf) : Inside(label);
    }

    PageBlock[] ButtonOf(IElement button) => forms.Button(button) is { } target ? [Tappable(button, target)] : [];

    PageBlock Tappable(IElement element, PageTarget target)
    {
        // An input has no inner text, so its value serves as the caption.
        var (title, detail) = element.LocalName == "input" ? (target.Value.Or("Submit"), "") : element.Wording;
        var picture = element.QuerySelector("img") is { } image ? ImageOf(image) : null;
        // Inside a nav even a button becomes a menu entry; elsewhere only a link without the
        // "button" class does.
        var isEntry = element.Closest("nav") is not null || element.LocalName == "a" && !element.Is("button");
        // An entry without words of its own takes the description of its picture as the title.
        return isEntry
            ? new Entry(title.Or(picture?.Description ?? ""), detail, picture, target)
            : new Command(title, target, element.Is("quiet"));
    }
}
