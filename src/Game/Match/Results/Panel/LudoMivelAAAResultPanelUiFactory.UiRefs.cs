/*
 * Gathers the nodes, labels, pictures and buttons of one result panel, so that code which writes a
 * result need not search for them by name. The properties are set once, in the object initializer,
 * and do not follow later changes to the panel. Whatever is not set there stays null, so each use
 * of an optional one needs a check.
 */
namespace LudoMivel.Game;

public static partial class LudoMivelAAAResultPanelUiFactory
{
    /// <summary>The objects of one result panel. All of them may be missing but the root.</summary>
    public sealed class UiRefs
    {
        /// <summary>
        /// The compiler refuses an initializer that leaves this out.
        /// </summary>
        public required Node Root { get; init; }
        public Picture? HeroBackground { get; init; }
        public Label? PanelKickerText { get; init; }
        public Label? PanelTitleText { get; init; }
        public Label? HeroEyebrowText { get; init; }
        public Label? HeroTitleText { get; init; }
        public Label? HeroSubText { get; init; }
        public Node? MoneyCardRoot { get; init; }
        /// <summary>
        /// BuildRunCard leaves this card switched off, while the money card starts on.
        /// </summary>
        public Node? RunCardRoot { get; init; }
        public Label? MoneyLabelText { get; init; }
        public Label? MoneyValueText { get; init; }
        public Label? StatusPillText { get; init; }
        public Picture? StatusPillImage { get; init; }
        public Label? MoneyNoteText { get; init; }
        public Label? RunLabelText { get; init; }
        /// <summary>
        /// The attempts tile offers its caption as well as its value; score and rank offer only the
        /// value.
        /// </summary>
        public Label? RunsLabelText { get; init; }
        public Label? RunsValueText { get; init; }
        public Label? ScoreValueText { get; init; }
        public Label? RankValueText { get; init; }
        public Label? EventStatusText { get; init; }
        public Label? RunNoteText { get; init; }
        public Node? SummaryContent { get; init; }
        public Node? SummaryRowTemplate { get; init; }
        /// <summary>
        /// BuildSummary makes the template but no numbered rows, so these four stay null on a panel
        /// that nobody has given such rows.
        /// </summary>
        public Node? SummaryRow0 { get; init; }
        public Node? SummaryRow1 { get; init; }
        public Node? SummaryRow2 { get; init; }
        public Node? SummaryRow3 { get; init; }
        public Label? RankingTitleText { get; init; }
        public Label? RankingTagText { get; init; }
        public Node? RankingCardRoot { get; init; }
        public Node? RankListContent { get; init; }
        public Node? RankRowTemplate { get; init; }
        public Button? BackButton { get; init; }
        public Button? ShareButton { get; init; }
        public Button? HomeButton { get; init; }
        public Button? PrimaryButton { get; init; }

        /// <summary>The home button's object.</summary>
        public Node? HomeButtonRoot { get; init; }

        /// <summary>Where the confetti falls.</summary>
        public Node? ParticlesRoot { get; init; }
    }
}
