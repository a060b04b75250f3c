using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The places where one value may stand, best first, and the ways to take it from them.</summary>
public sealed class ReplyValues(IEnumerable<(ContestReply Reply, string Key)> places)
{
    /// <summary>Each key in all the texts, before the next key.</summary>
    public static ReplyValues KeyFirst(string keys, params ContestReply[] texts) =>
        new(Split(keys).SelectMany(key => texts.Select(text => (text, key))));

    /// <summary>All the keys in each text, before the next text.</summary>
    public static ReplyValues TextFirst(string keys, params ContestReply[] texts) =>
        new(texts.SelectMany(text => Split(keys).Select(key => (text, key))));

    public bool IsPresent => places.Any(at => at.Reply.HasField(at.Key));

    /// <summary>True when any of them is.</summary>
    public bool Flag => places.Any(at => at.Reply.ExtractBool(at.Key) == true);

    public IEnumerable<string> Texts => Each((reply, key) => reply.ExtractString(key));
    public IEnumerable<string> NumberTexts => Each((reply, key) => reply.ExtractNumberString(key));

    public string? Text => Texts.FirstOrDefault();

    public decimal? Number => Numbers.Cast<decimal?>().FirstOrDefault();

    /// <summary>The first number, even 0: without its fraction, and never below 0.</summary>
    public int? Count => Number is { } number ? Whole(number) : null;

    /// <summary>The first whole number above 0, else 0.</summary>
    public int Positive => Numbers.Select(Whole).FirstOrDefault(number => number > 0);

    public decimal PositiveNumber => Numbers.FirstOrDefault(number => number > 0);

    /// <summary>The first amount above 0, also out of a label such as "GMD 1,250.50".</summary>
    public decimal Money => Each((reply, key) => reply.ExtractNumberString(key) is { } digits
            && reply.ExtractString(key)?.StartsWith(digits + ",") != true ? digits : reply.ExtractString(key))
        .Select(text => Parse(string.Concat(text.Where(sign => sign is '.' or '-' or (>= '0' and <= '9')))))
        .FirstOrDefault(amount => amount > 0) ?? 0;

    /// <summary>The first text or number that is not "0".</summary>
    public string? Id => Each((reply, key) => reply.ExtractString(key) ?? reply.ExtractNumberString(key))
        .FirstOrDefault(id => id != "0");

    public ContestReply? Object => Each((reply, key) => reply.ExtractJsonObject(key)).FirstOrDefault();

    /// <summary>The body of the first list that holds something.</summary>
    public ContestReply List =>
        Each((reply, key) => reply.ExtractJsonArrayBody(key)).FirstOrDefault(body => !body.Text.IsBlank())
        ?? ContestReply.Empty;

    public IEnumerable<T> Each<T>(Func<ContestReply, string, T?> read) where T : class =>
        places.Select(at => read(at.Reply, at.Key)).OfType<T>();

    IEnumerable<decimal> Numbers => NumberTexts.Select(Parse).OfType<decimal>();

    static decimal? Parse(string text) =>
        decimal.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    static int Whole(decimal number) => (int)Math.Clamp(number, 0, int.MaxValue);

    static string[] Split(string keys) => keys.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
