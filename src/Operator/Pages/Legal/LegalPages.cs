namespace LudoMivel.Operator;

/// <summary>The legal site: policies and the rules of each mode.</summary>
public sealed class LegalPages : IArea
{
    const string Path = "/app-legal/";

    public void Map(Desk desk) => desk.Get(Path, Show, Access.Public);

    static Reply Show(Ask ask)
    {
        var tongue = Tongue.Of(ask.Headers);
        var (policies, rules) = (Policies.In(tongue), RuleBook.In(tongue));
        var site = tongue.Say("Legal Center", "Centre juridique");
        var sample = Pieces.Note(tongue.Say(
            "These are sample texts of the local operator, whose money is not real. They are no contract.",
            "Ces textes sont des exemples de l'opérateur local, dont l'argent est fictif. Ils ne valent pas contrat."));
        var key = ask.Text("page");
        if (policies.Concat(rules).FirstOrDefault(topic => topic.Key == key) is { } shown)
            return WebPage.Of(tongue, site, $"""
                <h1>{shown.Title}</h1><p><small>{shown.Summary}</small></p>
                {shown.Text}{sample}
                <a class="button quiet" href="?page=home">{tongue.Say("All documents", "Tous les documents")}</a>
                """);

        var lead = tongue.Say(
            "Your rights and our rules, in plain words.", "Vos droits et nos règles, en mots simples.");
        return WebPage.Of(tongue, site, $"""
            {Pieces.Hero(tongue.Say("Good to know", "Bon à savoir"), lead, "Brand/mivelWelcome")}
            <h2>{tongue.Say("Terms and policies", "Conditions et politiques")}</h2>{Menu(policies)}
            <h2>{tongue.Say("How to play", "Comment jouer")}</h2>{Menu(rules)}
            {sample}
            """);
    }

    static Html Menu(LegalTopic[] topics) =>
        Pieces.Menu(topics.Select(topic => ($"{Path}?page={topic.Key}", topic.Title, topic.Summary)));
}
