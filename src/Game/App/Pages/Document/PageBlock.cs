namespace LudoMivel.Game;

/// <summary>One of the things that stand below one another on a page.</summary>
public abstract record PageBlock
{
    public sealed record Heading(int Level, PageText Text) : PageBlock;

    public sealed record Paragraph(PageText Text) : PageBlock;

    /// <summary>The one figure that the page is about.</summary>
    public sealed record Amount(PageText Text) : PageBlock;

    public sealed record Rule : PageBlock;

    public sealed record Image(Uri? Source, string Description, int Width, int Height) : PageBlock;

    public sealed record Group(PageGroupKind Kind, IReadOnlyList<PageBlock> Blocks) : PageBlock;

    /// <summary>A point of a list, with its bullet or number.</summary>
    public sealed record Point(string Mark, IReadOnlyList<PageBlock> Blocks) : PageBlock;

    /// <summary>Names on the left and values on the right, as on a receipt.</summary>
    public sealed record Facts(IReadOnlyList<(PageText Name, PageText Value)> Lines) : PageBlock;

    public sealed record Table(IReadOnlyList<TableRow> Rows) : PageBlock;

    /// <param name="IsOwn">The player's own row.</param>
    public sealed record TableRow(IReadOnlyList<TableCell> Cells, bool IsHead, bool IsOwn, Image? Picture);

    public sealed record TableCell(PageText Text, bool IsNumber);

    /// <summary>A wide button.</summary>
    public sealed record Command(string Caption, PageTarget Target, bool IsQuiet) : PageBlock;

    /// <summary>A row of a menu.</summary>
    public sealed record Entry(string Title, string Detail, Image? Picture, PageTarget Target) : PageBlock;

    /// <summary>A field of a form.</summary>
    public sealed record Question(PageField Field) : PageBlock;
}
