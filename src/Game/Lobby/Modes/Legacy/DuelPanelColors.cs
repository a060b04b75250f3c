/*
 * Makes the yellow buttons of a Duel panel legible and supplies the colours and node names for its
 * other texts. PolishYellowCtaContrast finds buttons in three ways, by node name, by label text
 * and by the colour of the picture, since a panel may satisfy only one of them. All three end in
 * EvenYellow and Darken. One button may be met several times, which does no harm: colours are set
 * to fixed values and sizes only grow.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>The steps of <see cref="LudoMivelAAADuelPanelAuthoredPolish"/> that make texts readable.</summary>
static class DuelPanelColors
{
    static readonly Color TextOnYellow = Color.Hex("#0D0B02"), BrandYellow = Color.Hex("#FFD52A");

    /// <summary>
    /// Must stay above Texts: static fields are initialised in the order they are written, and
    /// Texts reads both arrays.
    /// </summary>
    static readonly string[]
        Actions = ["DuelFindMatchButton", "DuelRulesGotItButton"],
        RuleCards = ["DuelRulesSheetCoreCard", "DuelRulesSheetSkipCard", "DuelRulesSheetRefundCard"];

    public static readonly PanelContrast Texts = new()
    {
        Section = Color.Hex("#D4CFC2"),
        Body = Color.Hex("#B8B3A6"),
        Headline = Color.Hex("#F8F0DF"),
        Note = Color.Hex("#918E84"),
        Sections = ["DuelChooseEntryLabel", "PrizePreviewTitle", .. RuleCards.Select(card => card + "Label")],
        Headlines = ["DuelPanelHeaderTitleText", "DuelPanelHeaderKicker", "HeroTitle", "PanelTitle", "PanelSub"],
        Cards = ["DuelChooseEntryCard", "DuelPrizeCard", .. RuleCards],
        Notes = ["DuelEntryEmptyText", "HeroSub", "PrizePreviewSub", "RulesBody"],
        Heroes = ["DuelModeHero", "DuelRulesSheetHero"],
        Actions = Actions,
    };

    public static void PolishYellowCtaContrast(Node panel)
    {
        foreach (var button in panel.EachNamed(Actions)) PolishYellowButton(button);
        var root = panel.FirstBelow("DuelFunctionalRoot", "DuelPanelChrome") ?? panel;
        foreach (var label in root.AllBelow<Label>(inactive: true))
        {
            // Catches buttons under other names by what they say. The yellow face is expected on
            // the label's parent, or on the label's own node if it has none.
            if (label.Text.Word() is not ("find match" or "got it")) continue;
            EvenYellow(label.Node.Parent ?? label.Node);
            Darken(label);
        }
        foreach (var face in root.AllBelow<Picture>(inactive: true))
            if (IsYellowAccent(face) && face.Node.Name.HoldsAny("Button")) PolishYellowButton(face.Node);
    }

    static void PolishYellowButton(Node button)
    {
        EvenYellow(button);
        // The specific name is tried first, then a child called "Label", then any label below,
        // even an inactive one. Without a label only the face is recoloured.
        if ((button.Maybe<Label>("DuelRulesGotItButtonText") ?? button.MaybeChild("Label")?.Get<Label>()
            ?? button.GetBelow<Label>(inactive: true)) is not { } label) return;
        Darken(label);
        if (button.Get<LayoutHint>() is not { } hint) return;
        hint.RaiseHeight(Scaled(48));
        // Allows 0.62 of the font size per character: "GOT IT" at size 16 gives 16 * 6 * 0.62,
        // about 60. The larger of this and the label's own preferred width is used, plus padding
        // on both sides.
        var estimate = Math.Max(label.Size, 12) * label.Text.Length * 0.62f;
        hint.PreferredWidth = Math.Max(hint.PreferredWidth, Math.Max(label.PreferredWidth, estimate) + 2 * Scaled(16));
        hint.MinWidth = Math.Max(hint.MinWidth, hint.PreferredWidth);
    }

    /// <summary>
    /// BrandYellow itself passes this test, so a button that was already evened is still
    /// recognised. Nearly transparent pictures do not count.
    /// </summary>
    static bool IsYellowAccent(Picture face) => face.Color is { A: > 0.08f, R: > 0.75f, G: > 0.65f, B: < 0.45f };

    static void EvenYellow(Node node)
    {
        if (node.Get<Picture>() is { } face && IsYellowAccent(face)) face.Color = BrandYellow;
    }

    static void Darken(Label label)
    {
        (label.Color, label.FontStyle) = (TextOnYellow, FontStyle.Bold);
        label.CutToOneLine();
    }
}
