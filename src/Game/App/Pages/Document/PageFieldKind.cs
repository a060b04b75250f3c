namespace LudoMivel.Game;

/// <summary>What a field of a page's form takes.</summary>
public enum PageFieldKind
{
    Text,
    LongText,
    Email,
    Number,
    Password,
    Hidden,
    Tick,

    /// <summary>One of a few options, which all stand on the page.</summary>
    Choice,

    /// <summary>One of the options of a list that opens.</summary>
    Select,
}
