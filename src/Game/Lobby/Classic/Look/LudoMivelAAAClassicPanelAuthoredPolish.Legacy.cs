using LudoMivel.Game.Legacy;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

// For a panel that holds one hero for both sub-modes; shown in "Legacy.Home.Classic.Polished".
public static partial class LudoMivelAAAClassicPanelAuthoredPolish
{
    static readonly string[] Findings =
        ["Find Match", "Find Duel Match", "Find Arena Match", "Sign in to continue", "Enter Arena"];

    static readonly PanelContrast Texts = new()
    {
        Section = Color.White,
        Body = White(0.46f),
        Headline = Color.White,
        Note = EntryPanelLook.EmptyMuted,
        Sections = ["ClassicEntryTitle", "ClassicPrizeTitle"],
        Headlines =
        [
            "ClassicPanelTitle", "ClassicPanelKicker", "ClassicHeroTitle", "ClassicPrizeValueOne",
            "ClassicPrizeValueTwo", "ClassicPrizeValueThree",
        ],
        Cards = ["ClassicEntryCard", "ClassicPrizeCard"],
        Notes = ["ClassicEntryNote", "ClassicHeroSubtitle", "ClassicPrizeSubtitle", "ClassicStatusText"],
        Heroes = ["ClassicModeHero"],
        Actions = ["ClassicFixedActionButton", "ClassicPrizeRulesButton"],
    };

    static readonly (string Name, Action<Node> Run)[] FlatSteps =
    [
        ("YellowCtaContrast", PolishYellowCtaContrast), ("ClassicHeaders", PolishClassicHeaders),
        ("ModeSwitcher", PolishModeSwitcher), ("HeroCardBands", PolishHeroCardBands),
        ("SectionAndBodyContrast", Texts.PolishSectionAndBodyContrast),
        ("EmptyAndNotes", Texts.PolishEmptyAndNotes),
    ];

    /// <summary>The prizes become a plain row, and the entry card loses its note and its lock strip.</summary>
    static void CompactSections(Node panel)
    {
        foreach (var name in (string[])["ClassicPrizeHead", "ClassicEntryNote", "ClassicFxLock"])
            HideNamed(panel, name);
        FindDeep(panel, "ClassicPrizeCard")?.RoundFace(White(0.001f), P(17)).EnsureColumn(0).Edged(Color.Clear);
    }

    static void PolishYellowCtaContrast(Node panel)
    {
        if (FindDeep(panel, "ClassicFixedActionButton") is not { } action) return;
        Recolor(action, ClassicPalette.Gold);
        foreach (var label in action.EachBelow<Label>(inactive: true))
            if (Findings.Any(caption => label.Text.Contains(caption, StringComparison.OrdinalIgnoreCase)))
            {
                (label.Color, label.FontStyle) = (ClassicPalette.GoldInk, FontStyle.Bold);
                label.Size = Math.Max(label.Size, P(12));
                label.CutToOneLine();
            }
    }

    static void PolishClassicHeaders(Node panel)
    {
        if (FindDeep(panel, "ClassicPanelHeader") is not { } header) return;
        header.EnsureRow(P(12), Alignment.Left).FixedHeight(P(42));
        LudoMivelAAAFinalPrototypeLayoutCommon.FixFunctionalHeaderIconButtons(header, P(44));
        LudoMivelAAAFinalPrototypeLayoutCommon.FixFunctionalHeaderTitleWrap(
            header.Children.FirstOrDefault(child => child.Name.Contains("TitleWrap"))?.Box, P(80));
    }

    static void PolishModeSwitcher(Node panel)
    {
        FindDeep(panel, "ClassicModeSwitcher")?.EnsureRow(P(7), padding: new(11)).FixedHeight(P(52));
        foreach (var mode in ClassicPanelLook.Look.Modes)
            if (FindDeep(panel, mode.SwitchName) is { } tab)
            {
                tab.FixedHeight(P(42)).Share(width: 1);
                tab.Get<LudoMivelAAAClassicModeSwitchState>()?.Selected =
                    new(ClassicPalette.Gold, ClassicPalette.Gold, ClassicPalette.GoldInk, ClassicPalette.Gold);
            }
    }

    static void PolishHeroCardBands(Node panel) =>
        new FlatEntryPanel(ClassicPanelLook.Look, "").EnsureHeroInnerLayout(FindDeep(panel, "ClassicModeHero")!);
}
