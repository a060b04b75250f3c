/*
 * Pairs each English wording with its French one under the path of the object that shows it, and
 * finds the labels for them. Below goes through Rows, asks TextAt for each label and returns a
 * Copy for each one found.
 */
namespace LudoMivel.Game;

/// <summary>The reference home's wording by the path of its object. The French is cut to fit the cards.</summary>
static class ReferenceCopy
{
    public const string DepositCaption = "ReferenceWalletCard/ReferenceDeposit/Caption";

    /// <summary>
    /// Ends in the middle of a name: Bar + "Home/Caption" makes the step ReferenceNavHome, then its
    /// child Caption.
    /// </summary>
    const string Bar = HomeNames.Navigation + "/ReferenceNav";

    /// <summary>
    /// Paths are matched by object name, so renaming an object drops its row without an error and
    /// leaves its label as it was.
    /// </summary>
    public static readonly (string Path, string English, string French)[] Rows =
    [
        ("ReferenceHeadline", "Your next move starts here.", "Votre prochain coup commence ici."),
        ("ReferenceWalletCard/WalletCaption", "TOTAL BALANCE", "SOLDE TOTAL"),
        (DepositCaption, "ADD MONEY", "AJOUTER"),
        ("ReferenceWalletCard/ReferenceWithdraw/Caption", "WITHDRAW", "RETRAIT"),
        ("ReferenceModeHeading", "Choose your game", "Choisissez votre jeu"),
        ("ReferenceDuel/Description", "One rival.\nOne winner.", "Un rival.\nUn gagnant."),
        ("ReferenceArena/Description", "4 players.\nTop 2 win.", "4 joueurs.\nTop 2 primés."),
        ("ReferenceArena/Title", "Arena", "Arena"),
        ("ReferenceMivelCup/Description", "Global cup.\nCash prizes.", "Coupe mondiale.\nPrix en argent."),
        ("ReferenceMrMivel/Description", "Free play.\nHard AI.", "Jeu gratuit.\nIA difficile."),
        ("ReferenceMrMivel/HardOnlyBadge/HardLabel", "HARD", "DIFFICILE"),
        ("ReferenceHowTo/Caption", "How to play", "Règles"),
        ("ReferenceSupport/Caption", "Help & support", "Assistance"),
        (Bar + "Home/Caption", "Home", "Accueil"),
        (Bar + "Mivel/Caption", "More", "Plus"),
        (Bar + "History/Caption", "History", "Historique"),
        (Bar + "Refer/Caption", "Refer", "Inviter"),
        ("ReferenceResponsibleFooter", "18+ · Play responsibly", "18+ · Jouez de manière responsable"),
    ];

    /// <summary>A path begins anywhere below the view; a row without its text is left out.</summary>
    public static List<HomePrototypeLayout.Copy> Below(Node view)
    {
        List<HomePrototypeLayout.Copy> copies = [];
        foreach (var (path, english, french) in Rows)
        {
            if (TextAt(view, path) is not { } text) continue;
            // The row already holds both languages, so the label must not translate the text
            // again.
            text.Verbatim = true;
            copies.Add(new(text, english, french));
        }
        return copies;
    }

    public static Label? TextAt(Node view, string path)
    {
        var steps = path.Split('/');
        // The first step is looked for anywhere below the view, each later one among the direct
        // children of the last. For DepositCaption that finds ReferenceWalletCard, then its child
        // ReferenceDeposit, then Caption. A missing step passes null on to the end.
        return steps[1..].Aggregate(view.MaybeBelow(steps[0]), (node, step) => node?.MaybeChild(step))?.Get<Label>();
    }
}
