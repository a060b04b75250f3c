/*
 * Recolours and re-spaces an already built history panel, finding its nodes by name and altering
 * them in place. ApplyVisualPolish runs the Steps table from top to bottom, and RunPolishStep
 * catches whatever a step throws, so the later steps still run. The colour steps share two
 * helpers: Brand decides whether a face is yellow and repaints it, and Ink then picks the text
 * colour from that answer. Lookups that find nothing are passed over, so a panel lacking some of
 * these nodes is still polished as far as it goes.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Mends contrast and spacing of the tabbed panel. The timeline replaced that; shown in "Legacy.History.Polished".
/// </summary>
public static partial class LudoMivelAAAHistoryCenterPanelAuthoredPolish
{
    const string Tag = "[HistoryAuthoredPolish]";

    static readonly Color TextOnYellow = Color.Hex("#0D0B02"), TextOnYellowMuted = Color.Hex("#665100");
    static readonly Color TextOnYellowKicker = Color.Hex("#6B5400"), BrandYellow = Color.Hex("#FFD52A");
    static readonly Color EmptyMuted = Color.Hex("#918E84"), ChipIdleText = Color.Hex("#BDB6C3");
    static readonly string[] FilterRows = ["HistoryTxnFilters", "HistoryGameFilters"];

    /// <summary>
    /// The order here is the order of running. A label serves just to name its step in the warning
    /// when that step throws.
    /// </summary>
    static readonly (string Label, Action<Node> Step)[] Steps =
    [
        ("YellowHeroContrast", PolishYellowHeroContrast),
        ("YellowCtaContrast", PolishYellowCtaContrast),
        ("FilterChipLayout", PolishFilterChipLayout),
        ("HistoryHeaders", PolishHistoryHeaders),
        ("ListAndTabSpacing", PolishListAndTabSpacing),
        ("EmptyAndNotes", PolishEmptyAndNotes),
        ("ContentSpacing", PolishContentSpacing),
        ("HideMisplacedWalletChrome",
            panel => panel.Hide("WalletCinematicBg", "WalletTopGoldGlow", "WalletBottomGoldGlow")),
    ];

    public static void ApplyVisualPolish(Node? panelRoot)
    {
        if (panelRoot == null) return;
        foreach (var (label, step) in Steps) RunPolishStep($"Step '{label}'", () => step(panelRoot));
    }

    /// <summary>
    /// The bounds are wide enough to catch near shades, and BrandYellow itself passes: #FFD52A is
    /// about R 1.0, G 0.84, B 0.16. A face that Brand has already repainted is therefore still
    /// recognised on a later run. The alpha bound keeps almost transparent faces out.
    /// </summary>
    public static bool IsYellowAccent(Color color) => color is { B: < 0.45f, R: > 0.75f, G: > 0.65f, A: > 0.08f };

    static void RunPolishStep(string what, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Warning($"{Tag} {what} failed — continuing. {error.Message}");
        }
    }

    /// <summary>Makes a face of any yellow the brand's, and tells whether it is.</summary>
    static bool Brand(Node node, bool anyway = false)
    {
        // With anyway set, the colour is not looked at and the answer is true even on a node
        // without a Picture, so the caller still inks the text as on yellow.
        var isYellow = anyway || (node.Get<Picture>() is { } face && IsYellowAccent(face.Color));
        if (isYellow) node.Get<Picture>()?.Color = BrandYellow;
        return isYellow;
    }

    /// <summary>
    /// The search goes on to the first text when the "Label" child is missing and also when that
    /// child carries no Label component.
    /// </summary>
    static Label? LabelOf(Node node) => node.MaybeChild("Label")?.Get<Label>() ?? node.FirstText;

    static bool IsChip(Node node) => node.Name.StartsWithAny(["HistoryTxnFilter_", "HistoryGameFilter_"]);

    /// <summary>
    /// Bold is set on yellow alone; idle text gets its colour here and keeps the font it had.
    /// </summary>
    static void Ink(Label? text, bool isOnYellow, Color idle)
    {
        text?.Color = isOnYellow ? TextOnYellow : idle;
        if (isOnYellow) text?.Font = Font.Bold;
    }

    static void Flow(Label? text, Color color)
    {
        if (text is not null) (text.Color, text.Wrap, text.Overflow) = (color, true, TextOverflow.Free);
    }

    static void PolishYellowHeroContrast(Node panel)
    {
        if (panel.MaybeBelow("HistoryCenterPanelHead") is { } head)
        {
            Brand(head);
            foreach (var text in head.AllBelow<Label>(inactive: true))
            {
                // Text on or under the hero mark keeps its own colours, which is why the whole
                // chain of parents is checked and not just the text's node.
                if (text.Node.SelfAndAbove().Any(node => node.Name == "HistoryHeroMark")) continue;
                // The first match wins: a name holding both "Kicker" and "Sub" is coloured as a
                // kicker and does not get the wrapping that Flow gives.
                if (text.Node.Name.HoldsAny("Kicker")) text.Color = TextOnYellowKicker;
                else if (text.Node.Name.HoldsAny("Sub")) Flow(text, TextOnYellowMuted);
                else text.Color = TextOnYellow;
            }
        }
        Flow(panel.Maybe<Label>("BalanceValue"), TextOnYellow);
        panel.Maybe<Label>("BalanceValue")?.Font = Font.Bold;
        Flow(panel.Maybe<Label>("BalanceSub"), TextOnYellowMuted);
    }

    static void PolishYellowCtaContrast(Node panel)
    {
        if (panel.MaybeBelow("HistoryCenterDetailReceiptButton") is { } button)
        {
            Brand(button);
            var label = button.MaybeChild("Label")?.Get<Label>() ?? button.Maybe<Label>(button.Name + "Text")
                ?? button.FirstText;
            // The idle colour can be default because it is not read when isOnYellow is true.
            Ink(label, isOnYellow: true, default);
            label?.CutToOneLine();
        }
        foreach (var tab in panel.EachNamed(
            "HistoryCenterTab_Overview", "HistoryCenterTab_Transactions", "HistoryCenterTab_Games"))
        {
            // Which tab is selected is read from its face: Brand answers true for a yellow one and
            // repaints it in the same call. An idle tab keeps its face and gets the grey text.
            Ink(LabelOf(tab), Brand(tab), Color.Hex("#C9C3CC"));
            LabelOf(tab)?.Wrap = false;
        }
        foreach (var face in panel.EachNamed(FilterRows).SelectMany(row => row.AllBelow<Picture>(inactive: true)))
            if (IsChip(face.Node)) PaintChip(face.Node, face.Node.FirstText);
    }

    /// <summary>
    /// The "_All" chip is painted yellow whatever its present colour, while other chips, such as
    /// one ending in "_Wins", must already have a yellow face.
    /// </summary>
    static void PaintChip(Node chip, Label? label) =>
        Ink(label, Brand(chip, anyway: chip.Name.EndsInAny("_All")), ChipIdleText);

    static void PolishEmptyAndNotes(Node panel)
    {
        panel.Hide("HistoryTxnSummaryRow", "HistoryGameSummaryRow");
        PolishEmptyState(panel.MaybeBelow("HistoryTxnEmptyState"), "Sign in to load transactions.");
        PolishEmptyState(panel.MaybeBelow("HistoryGameEmptyState"), "Sign in to load game history.");
        foreach (var note in panel.EachNamed("HistoryOverviewNote", "HistoryCenterDetailNote"))
            foreach (var text in note.AllBelow<Label>(inactive: true))
            {
                text.Wrap = true;
                // Only light text is muted. EmptyMuted has a red of about 0.57, below the 0.65
                // bound, so text muted once is left alone on the next run.
                if (text.Color is { R: > 0.65f, G: > 0.65f, B: > 0.55f }) text.Color = EmptyMuted;
            }
    }

    static void PolishEmptyState(Node? state, string signIn)
    {
        if (state?.FirstText is { } text)
        {
            (text.Color, text.Wrap, text.Align, text.Font) = (EmptyMuted, true, TextAlign.Center, Font.Bold);
            text.Size = Math.Max(text.Size, 22);
            // The sign-in prompt replaces blank or stock "nothing here" text, and only while there
            // is no auth token. Other messages, such as an error, stay as they are.
            var saysNothing =
                text.Text.IsBlank() || text.Text.HoldsAny("No transactions", "No game history", "No games");
            if (saysNothing && !LudoMivelSession.HasAuthToken) text.Text = signIn;
        }
        // A flexible height of 0 keeps the empty state from taking the height left over in its
        // column.
        if (state?.Get<LayoutHint>() is { } hint)
            (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (Scaled(72), Scaled(120), 0);
    }
}
