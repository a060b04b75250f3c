namespace LudoMivel.Game;

/// <summary>Sorts texts by the words they hold, in any letter case: the first rule that applies decides.</summary>
/// <param name="rules">The words of a rule are parted by "|".</param>
sealed class WordRules<T>(params (string Words, T Kind)[] rules)
{
    readonly (string[] Words, T Kind)[] table = [.. rules.Select(rule => (rule.Words.Split('|'), rule.Kind))];

    public T Of(string? text, T otherwise)
    {
        foreach (var (words, kind) in table)
            if (text?.HoldsAny(words) == true) return kind;
        return otherwise;
    }
}
