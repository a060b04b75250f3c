namespace LudoMivel.Operator;

/// <summary>
/// What an area shows on the operator's own page, and the words to write it in. Buttons and forms post to the area's
/// own routes with <see cref="Access.Operator"/>; the page shows their message and draws itself anew.
/// </summary>
public sealed record Section(string Title, params Html[] Content)
{
    /// <summary>A row for each thing. Numbers stand to the right, money with two places.</summary>
    public static Html Table<T>(IEnumerable<T> things, params (string Head, Func<T, object?> Cell)[] columns)
    {
        var rows = things.Select(thing => Array.ConvertAll(columns, column => column.Cell(thing))).ToList();
        if (rows.Count == 0) return $"""<p class="dim">None.</p>""";

        string Side(int column) => rows[0][column] is decimal or int ? "number" : "";
        Html Head(string head, int column) => $"""<th class="{Side(column)}">{head}</th>""";
        Html Cell(object? value, int column) =>
            $"""<td class="{Side(column)}">{(value is decimal money ? Wallets.Exact(money) : value)}</td>""";
        Html Row(object?[] cells) => $"<tr>{cells.Select(Cell)}</tr>";
        return $"<table><tr>{columns.Select(column => column.Head).Select(Head)}</tr>{rows.Select(Row)}</table>";
    }

    /// <summary>Posts fixed fields: <c>Button("End", path, new { match_id = 7 })</c>.</summary>
    public static Html Button(string label, string path, object fields) => Form(label, path, Hidden(fields));

    public static Html Form(string label, string path, params Html[] inputs) =>
        $"""<form method="post" action="/{path}">{inputs}<button>{label}</button></form>""";

    public static Html Hidden(object fields) => Html.Each(fields.GetType().GetProperties(),
        field => $"""<input type="hidden" name="{field.Name}" value="{field.GetValue(fields)}">""");

    public static Html Input(string name, string hint, int size = 20) =>
        $"""<input name="{name}" placeholder="{hint}" aria-label="{hint}" size="{size}">""";

    public static Html Choice(string name, params string[] words) => Choice(name, words.Select(word => (word, word)));

    public static Html Choice(string name, IEnumerable<(string Value, string Label)> options)
    {
        var list = Html.Each(options, option => $"""<option value="{option.Value}">{option.Label}</option>""");
        return $"""<select name="{name}">{list}</select>""";
    }

    public static Html Tick(string name, string label) =>
        $"""<label><input name="{name}" type="checkbox"> {label}</label>""";
}
