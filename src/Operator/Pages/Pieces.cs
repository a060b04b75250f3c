namespace LudoMivel.Operator;

/// <summary>The usual pieces of a page, written so that the app's page view gives each its look.</summary>
/// <remarks>
/// Also understood: section (a card), p class="amount", aside role="status" or "alert", class="number" on a cell,
/// aria-current on the player's own row, and buttons in a nav as rows of a menu. People's names stand in bdi. Link by
/// path alone: in a browser all sites of the local operator are one.
/// </remarks>
public static class Pieces
{
    /// <param name="art">One of the app's own pictures, such as "Brand/mivelWelcome".</param>
    public static Html Hero(string title, string text, string? art = null) =>
        $"<header>{Html.When(art != null, Art(art, 150))}<h1>{title}</h1><p>{text}</p></header>";

    public static Html Art(string? path, int height) => $"""<img src="/art/{path}.svg" alt="" height="{height}">""";

    public static Html Note(string text) => $"<aside>{text}</aside>";

    public static Html Alert(string text) => Html.When(text != "", $"""<aside role="alert">{text}</aside>""");

    public static Html Facts(params (string Name, string Value)[] lines) =>
        $"<dl>{Html.Each(lines, line => $"<dt>{line.Name}</dt><dd>{line.Value}</dd>")}</dl>";

    public static Html Menu(IEnumerable<(string Address, string Title, string Detail)> entries) =>
        $"<nav>{Html.Each(entries, e => $"""<a href="{e.Address}">{e.Title} <small>{e.Detail}</small></a>""")}</nav>";

    /// <summary>The first column names the row; the others hold figures.</summary>
    public static Html Table(string[] head, IEnumerable<string[]> rows) => $"""
        <table><tr><th>{head[0]}{Html.Each(head[1..], name => $"""<th class="number">{name}""")}
        {Html.Each(rows, row => $"<tr><td>{row[0]}{Html.Each(row[1..], cell => $"""<td class="number">{cell}""")}")}
        </table>
        """;

    /// <summary>Is sent to the address of its own page.</summary>
    public static Html Form(params Html[] inside) => $"""<form method="post">{inside}</form>""";

    public static Html Field(string name, string caption, string value = "", string type = "text",
        int longest = Bounds.Text, bool required = true, string hint = "") => $"""
        <label>{caption}<input name="{name}" type="{type}" value="{value}" maxlength="{longest}"
        step="any" {(required ? "required" : "")}><small>{hint}</small></label>
        """;

    public static Html Choice(string name, string value, string title, string detail = "", bool chosen = false) => $"""
        <label class="box"><input type="radio" name="{name}" value="{value}" required {(chosen ? "checked" : "")}>
        <span>{title} <small>{detail}</small></span></label>
        """;

    /// <summary>Sends its form, with <paramref name="action"/> in the field "action".</summary>
    public static Html Button(string caption, string action) =>
        $"""<button name="action" value="{action}">{caption}</button>""";

    /// <summary>The same for the way out, which needs no field filled in.</summary>
    public static Html QuietButton(string caption, string action) =>
        $"""<button class="quiet" formnovalidate name="action" value="{action}">{caption}</button>""";

    /// <param name="isQuiet">For a page that has a main button of its own.</param>
    public static Html BackToApp(Tongue tongue, string link = "ludomivel://return", bool isQuiet = false) => $"""
        <a class="button {(isQuiet ? "quiet" : "")}" href="{link}">
        {tongue.Say("Back to LudoMivel", "Retour à LudoMivel")}</a>
        """;
}
