namespace LudoMivel.Operator;

/// <summary>How much a request may carry.</summary>
public static class Bounds
{
    public const int Body = 1024 * 1024;
    public const int Upload = 8 * 1024 * 1024;

    /// <summary>A name, a code, an address.</summary>
    public const int Text = 256;

    /// <summary>A message.</summary>
    public const int LongText = 4000;

    /// <summary>The fields of a request, and the items of a list.</summary>
    public const int Count = 256;

    public const decimal Amount = 1_000_000_000;

    public static bool IsText(string text, int longest) => text.Length <= longest && !text.Contains('\0');

    public static bool IsAmount(decimal amount) => amount is >= 0 and <= Amount && decimal.Round(amount, 2) == amount;
}
