using System.Globalization;
using System.Net.Mail;

namespace LudoMivel.Game;

/// <summary>A field of a form, with what the player has put into it.</summary>
public sealed class PageField(PageFieldKind kind, string name)
{
    public PageFieldKind Kind { get; } = kind;
    public string Name { get; } = name;
    public string Caption { get; init; } = "";
    public string Hint { get; init; } = "";
    public string Placeholder { get; init; } = "";
    public bool IsRequired { get; init; }
    public bool IsReadOnly { get; init; }
    public bool IsDisabled { get; init; }

    /// <summary>0 is no limit.</summary>
    public int Longest { get; init; }

    public int Shortest { get; init; }
    public decimal? Least { get; init; }
    public decimal? Most { get; init; }

    /// <summary>A tick has one.</summary>
    public List<PageOption> Options { get; } = [];

    /// <summary>Null while nothing is ticked or chosen.</summary>
    public string? Value { get; set; }

    /// <summary>What the player must mend before the form can go; null when nothing.</summary>
    public string? Complaint()
    {
        if (IsDisabled || IsReadOnly || Kind == PageFieldKind.Hidden) return null;
        if (Value.IsBlank()) return IsRequired ? Missing : null;
        if (Value!.Length < Shortest) return "This is too short.";
        if (Kind == PageFieldKind.Email && !MailAddress.TryCreate(Value, out _)) return "Enter a valid email address.";
        if (Kind != PageFieldKind.Number) return null;
        if (!decimal.TryParse(Value, CultureInfo.InvariantCulture, out var number)) return "Enter a number.";
        return number < Least ? "This is below the minimum." : number > Most ? "This is above the maximum." : null;
    }

    string Missing => Kind switch
    {
        PageFieldKind.Tick => "Please tick this box to continue.",
        PageFieldKind.Choice or PageFieldKind.Select => "Please choose one.",
        _ => "Please fill this in.",
    };
}
