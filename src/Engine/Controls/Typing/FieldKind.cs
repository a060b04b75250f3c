namespace LudoMivel.Engine;

/// <summary>What can be written into a field.</summary>
public enum FieldKind
{
    Any,
    WholeNumber,

    /// <summary>A typed comma becomes a point.</summary>
    DecimalNumber,
    LettersAndDigits,
    Email,

    /// <summary>Shown as dots and never copied.</summary>
    Password,
}
