/*
 * Gives a panel outside the authored scene its colours and card heights. ApplyCompactPresentation
 * is the last step of ApplyModel for such a panel: the hero and the money method each choose a set
 * of colours by variant and put them on, then the preferred heights are set. Nodes that are
 * missing are skipped.
 */
namespace LudoMivel.Game;

// The look of a panel outside the scene that is authored for results.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    static readonly Color PrimaryFill = Color.Hex("FFE766"), GoldGlow = new(0.96f, 0.62f, 0.13f, 0.2f);

    static void ApplyCompactPresentation(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        ApplyHeroVariant(refs, model.HeroVariant);
        ApplyMoneyVariant(refs, model.MoneyVariant);
        var panel = refs.Root.Find(PanelPath);
        SetPreferredHeight(panel?.Child("Hero"), S(176));
        SetPreferredHeight(refs.MoneyCardRoot, S(150));
        SetPreferredHeight(refs.RunCardRoot, S(280));
        // The ranking card of a tournament is higher, 250 against 220 before S scales it.
        SetPreferredHeight(refs.RankingCardRoot, S(model.IsTournament ? 250 : 220));
    }

    static void ApplyHeroVariant(UiRefs refs, LudoMivelAAAResultHeroVariant variant)
    {
        // The first arm has to spell out Color, since the tuple takes its types from it and the
        // bare new in the other arms relies on them. A variant without an arm of its own is gold.
        var (fill, rim) = variant switch
        {
            LudoMivelAAAResultHeroVariant.Blue => (Blue, new Color(0.26f, 0.65f, 1, 0.3f)),
            LudoMivelAAAResultHeroVariant.Red => (Red, new(1, 0.29f, 0.37f, 0.3f)),
            LudoMivelAAAResultHeroVariant.Violet => (Violet, new(0.72f, 0.36f, 1, 0.3f)),
            LudoMivelAAAResultHeroVariant.Cyan => (Cyan, new(0.03f, 0.91f, 0.79f, 0.3f)),
            _ => (Gold, new(1, 0.84f, 0, 0.28f)),
        };
        Dress(refs.HeroBackground?.Node, fill, rim);
    }

    static void ApplyMoneyVariant(UiRefs refs, LudoMivelAAAResultMoneyVariant variant)
    {
        var (card, rim, value, pill, pillText) = variant switch
        {
            LudoMivelAAAResultMoneyVariant.Blue =>
                (new Color(0.26f, 0.65f, 1, 0.055f), new Color(0.26f, 0.65f, 1, 0.26f), Blue,
                new Color(0.26f, 0.65f, 1, 0.09f), Color.Hex("CCEAFF")),
            LudoMivelAAAResultMoneyVariant.Red => (new(1, 0.29f, 0.37f, 0.045f), new(1, 0.29f, 0.37f, 0.22f), Red,
                new(1, 0.29f, 0.37f, 0.09f), Color.Hex("FFD0D7")),
            _ => (new(0.16f, 0.85f, 0.51f, 0.05f), new(1, 0.84f, 0, 0.23f), Green,
                new(0.16f, 0.85f, 0.51f, 0.08f), Color.Hex("B9FFD9")),
        };
        Dress(refs.MoneyCardRoot, card, rim);
        // No outline is passed, so the pill keeps the rim that it has.
        Dress(refs.StatusPillImage?.Node, pill);
        refs.MoneyValueText?.Color = value;
        refs.StatusPillText?.Color = pillText;
    }

    /// <summary>
    /// A node without a LayoutHint stays as it is, because none is added here.
    /// </summary>
    static void SetPreferredHeight(Node? node, float height) => node?.Get<LayoutHint>()?.PreferredHeight = height;
}
