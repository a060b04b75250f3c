namespace LudoMivel.Game;

/// <summary>What the forms of the services do alike.</summary>
public static class LudoMivelAAAMivelPayUiUtility
{
    /// <param name="symbol">Stands in for a code that is missing, and a spelt-out one for any.</param>
    public static string FormatMoneyLabel(string? code, string? amount, string symbol = "") => amount.IsBlank() ? "—"
        : $"{(code.IsBlank() || symbol.Length > 3 ? symbol : code!.Trim().ToUpperInvariant())} {amount!.Trim()}".Trim();

    /// <summary>The symbol of a wallet's currency, else its code.</summary>
    public static string WalletCurrencyDisplay(string? code) => LudoMivelRuntimeFallbackResolver
        .ResolveCurrencySymbol(code).Or(LudoMivelRuntimeFallbackResolver.ResolveCurrencyCode(code)).Trim();

    public static string WalletMoney(string? code, decimal amount) =>
        FormattableString.Invariant($"{WalletCurrencyDisplay(code)} {amount:N2}").Trim();

    /// <summary>Mends dashes and dots that were decoded wrongly on their way.</summary>
    public static string RepairText(string text) =>
        text.Replace("â€”", "—").Replace("â€“", "–").Replace("â€¦", "…").Replace("Â", "");

    public static string DigitsOnly(string? text) => string.Concat((text ?? "").Where(char.IsDigit));

    public static void UpdateListItemSummary(Node root, string rowName, string title, string subtitle, string side)
    {
        root.TextAt(rowName, "LiTitle")?.Text = title;
        root.TextAt(rowName, "LiSub")?.Text = subtitle;
        root.TextAt(rowName, "LiSide")?.Text = side;
    }

    public static DropDown? DropDownNamed(this Node root, string name) => root.MaybeBelow(name)?.Get<DropDown>();

    public static InputField? FieldNamed(this Node root, string name) => root.MaybeBelow(name)?.Get<InputField>();

    /// <summary>
    /// Shows these options without notice. The same ones are left alone, so an open list survives a reload.
    /// </summary>
    /// <param name="empty">Said in place of a list without options.</param>
    public static void OfferOrSay(this DropDown? dropdown, IEnumerable<string> options, int chosen, string empty)
    {
        if (dropdown == null) return;
        string[] texts = [.. options];
        dropdown.Interactable = texts.Length > 0;
        if (texts is []) texts = [empty];
        if (!texts.SequenceEqual(dropdown.Options.Select(option => option.Text)))
        {
            dropdown.Close();
            dropdown.ClearOptions();
            dropdown.AddOptions(texts);
        }
        dropdown.SetSilently(Math.Max(chosen, 0));
        dropdown.ShowValue();
    }

    /// <summary>A slot of a list for each of so many things; copies of the first make up what is lacking.</summary>
    public static Node[] Slots(this Node? list, string prefix, int count)
    {
        List<Node> slots =
            [.. list?.Children.Where(child => child.Name.StartsWith(prefix, StringComparison.Ordinal)) ?? []];
        while (slots is [var first, ..] && slots.Count < count)
        {
            slots.Add(first.Clone(list));
            slots[^1].Name = prefix + (slots.Count - 1);
        }
        foreach (var (index, slot) in slots.Index()) slot.Active = index < count;
        return [.. slots.Take(count)];
    }
}
