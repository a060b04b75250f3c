/*
 * Finds the parts of a panel by fixed paths and gathers them in a UiRefs. TryBindRefs looks for
 * the node at PanelPath, Bind reads the paths below it, and the result counts as usable only with
 * a back button and a primary button. Other parts may be missing and are then null, so code that
 * writes to them has to allow for that. The paths must agree with the node names of the panel: a
 * renamed node turns up here as a null and not as an error.
 */
namespace LudoMivel.Game;

public static partial class LudoMivelAAAResultPanelUiFactory
{
    /// <summary>Where everything that a player reads is, below a panel's root.</summary>
    public const string PanelPath = "Scroll/Viewport/Content/Panel";

    /// <summary>Finds the parts of a panel. Without a way back and a way on it is none.</summary>
    public static bool TryBindRefs(Node? root, out UiRefs? refs)
    {
        // The refs can be set although the answer is false: a panel that lacks its back button
        // still yields the parts that were found. Only a missing root or panel node makes them
        // null.
        refs = root.OrNull()?.Find(PanelPath) is { } panel ? Bind(root!, panel) : null;
        return refs is { BackButton: not null, PrimaryButton: not null };
    }

    static UiRefs Bind(Node root, Node panel)
    {
        // The run card is looked up once and its texts are read relative to it, so they follow the
        // card to wherever it stands. The parts of the money card are looked up path by path
        // instead, each with its own fallback.
        var run = InHeroOrPanel(panel, "RunCard");
        var summary = panel.Find("Summary");
        return new()
        {
            Root = root,
            HeroBackground = panel.Find("Hero")?.Get<Picture>(),
            PanelKickerText = FindText(panel, "PanelTop/TopTitle/Kicker"),
            PanelTitleText = FindText(panel, "PanelTop/TopTitle/Title"),
            HeroEyebrowText = FindText(panel, "Hero/HeroCopy/Eyebrow/Text"),
            HeroTitleText = FindText(panel, "Hero/HeroCopy/HeroTitle"),
            HeroSubText = FindText(panel, "Hero/HeroCopy/HeroSub"),
            MoneyCardRoot = InHeroOrPanel(panel, "MoneyCard"),
            MoneyLabelText = InHeroOrPanel(panel, "MoneyCard/MoneyLabel")?.Get<Label>(),
            MoneyValueText = InHeroOrPanel(panel, "MoneyCard/MoneyMain/MoneyValue")?.Get<Label>(),
            StatusPillText = InHeroOrPanel(panel, "MoneyCard/MoneyMain/StatusPill/Text")?.Get<Label>(),
            StatusPillImage = InHeroOrPanel(panel, "MoneyCard/MoneyMain/StatusPill")?.Get<Picture>(),
            MoneyNoteText = InHeroOrPanel(panel, "MoneyCard/MoneyNote")?.Get<Label>(),
            RunCardRoot = run,
            RunLabelText = FindText(run, "RunLabel"),
            RunsLabelText = FindText(run, "RunMain/Runs/Label"),
            RunsValueText = FindText(run, "RunMain/Runs/Value"),
            ScoreValueText = FindText(run, "RunMain/Score/Value"),
            RankValueText = FindText(run, "RunMain/Rank/Value"),
            EventStatusText = FindText(run, "RunMain/Status/Value"),
            RunNoteText = FindText(run, "RunNote"),
            SummaryContent = summary,
            SummaryRowTemplate = summary?.Child("SummaryRowTemplate"),
            SummaryRow0 = summary?.Child("SummaryRow_0"),
            SummaryRow1 = summary?.Child("SummaryRow_1"),
            SummaryRow2 = summary?.Child("SummaryRow_2"),
            SummaryRow3 = summary?.Child("SummaryRow_3"),
            RankingCardRoot = panel.Find("RankingCard"),
            RankingTitleText = FindText(panel, "RankingCard/SectionHead/Title"),
            RankingTagText = FindText(panel, "RankingCard/SectionHead/Tag/Text"),
            RankListContent = panel.Find("RankingCard/RankList"),
            RankRowTemplate = panel.Find("RankingCard/RankList/RankRowTemplate"),
            BackButton = panel.Find("PanelTop/BackButton")?.Get<Button>(),
            ShareButton = panel.Find("PanelTop/ShareButton")?.Get<Button>(),
            HomeButtonRoot = panel.Find("Actions/HomeButton"),
            HomeButton = panel.Find("Actions/HomeButton")?.Get<Button>(),
            PrimaryButton = panel.Find("Actions/PrimaryButton")?.Get<Button>(),
            ParticlesRoot = panel.Find("Particles"),
        };
    }

    /// <summary>The cards stand on the hero in some panels and below it in others.</summary>
    static Node? InHeroOrPanel(Node panel, string path) => panel.Find("Hero/" + path) ?? panel.Find(path);

    /// <summary>
    /// A null root, a path that leads nowhere and a node without a label all end in null, so the
    /// run texts can be asked for even if there is no run card.
    /// </summary>
    static Label? FindText(Node? root, string path) => root?.Find(path)?.Get<Label>();
}
