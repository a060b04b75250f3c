using System.Text.RegularExpressions;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A whole page, for the app's page view and for any browser. Only browsers read its style sheet.</summary>
public static partial class WebPage
{
    public static Reply Of(Tongue tongue, string title, Html body, int status = 200)
    {
        Html page = $"""
            <!doctype html>
            <html lang="{tongue.Code}">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width, initial-scale=1">
            <title>{title}</title>
            <link rel="stylesheet" href="/{PageFiles.Style}">
            <main>{body}</main>
            """;
        var text = page.ToString();
        if (tongue == Tongue.French) text = Words().Replace(text, words => LudoMivelFrenchText.Figures(words.Value));
        return Reply.Page(text, status)
            .With("Content-Security-Policy", "default-src 'none'; style-src 'self'; img-src 'self' data:")
            .With("Referrer-Policy", "same-origin");
    }

    /// <summary>A refusal, for a visitor who asked for a page.</summary>
    public static Reply Refused(Tongue tongue, int status, string message)
    {
        var title = status switch
        {
            404 => tongue.Say("Page not found", "Page introuvable"),
            410 => tongue.Say("This link has expired", "Ce lien a expiré"),
            _ => tongue.Say("That did not work", "Cela n'a pas fonctionné"),
        };
        if (status == 404) message = tongue.Say("There is nothing at this address.", "Il n'y a rien à cette adresse.");
        return Of(tongue, "LudoMivel",
            $"{Pieces.Hero(title, message, "Brand/mivelThinking")}{Pieces.BackToApp(tongue)}", status);
    }

    /// <summary>Between the tags, but for titles and names: "Awa 2.0" stays, and what was typed into a field.</summary>
    [GeneratedRegex("(?<!<h1|<bdi)>[^<]+")]
    private static partial Regex Words();
}
