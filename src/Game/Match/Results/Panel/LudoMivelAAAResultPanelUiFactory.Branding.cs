/*
 * Recolours a bound panel of the authored scene by how the match or run ended.
 * ApplyLudoMivelResultBranding derives an outcome accent, a settlement colour and a lightened
 * accent from the model, then spreads them with Dress for fills, outlines and shadows and with Ink
 * for labels. GetDynamicResultOutcomeAccent also feeds the action buttons and the mood effects, so
 * a change there reaches them too. Rank rows are coloured as they stand in the list, which
 * therefore has to be filled first.
 */
namespace LudoMivel.Game;

// The colours of the authored panel: one accent for how it ended, over near black.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    static readonly Color White = Color.Hex("FFF9EC"), Soft = Color.Hex("D2CDC2"), Muted = Color.Hex("928C82"),
        Dark = Color.Hex("080808");
    static readonly Color Ground = Color.Hex("030303"), Plate = Color.Hex("070707"), Card = Color.Hex("0A0A0A"),
        Tile = Color.Hex("0D0D0D");
    static readonly Color HeroBase = Color.Hex("090909"), TagBase = Color.Hex("111111"),
        BadgeBase = Color.Hex("171717");
    static readonly Color QuietButton = Color.Hex("050505");

    /// <summary>The first word that the kicker contains decides.</summary>
    static readonly (string Word, Color Accent)[] Modes =
    [
        ("global combat", Color.Hex("39C9FF")),
        ("ridero var", Color.Hex("FFB01F")),
        ("local cup", Color.Hex("FFB01F")),
        ("cup run", Color.Hex("FFB01F")),
        ("elite arena", Color.Hex("FF7A18")),
        ("elite duel", Color.Hex("F5B942")),
        ("classic arena", Color.Hex("FF9D22")),
        ("classic duel", Color.Hex("FFD400")),
        ("practice", Color.Hex("39C9FF")),
        ("arena", Color.Hex("FF9D22")),
    ];

    /// <summary>The colour of how it ended.</summary>
    public static Color GetDynamicResultOutcomeAccent(LudoMivelAAAResultPanelModel model)
    {
        // In a tournament defeat comes before all else, then cyan for a cyan hero or an ended
        // event, and only then the colour of the mode. A victory whose kicker contains "cup run"
        // is thus FFB01F and not the green of a won match.
        if (model.IsTournament)
            return model.State == LudoMivelAAAResultPanelState.Defeat ? Color.Hex("FF5B6E")
                : model.HeroVariant == LudoMivelAAAResultHeroVariant.Cyan || IsEnded(model) ? Color.Hex("39C9FF")
                : ModeAccent(model);
        return Color.Hex(model.State switch
        {
            LudoMivelAAAResultPanelState.Victory => "50E58A",
            LudoMivelAAAResultPanelState.RunnerUp => "F5B942",
            LudoMivelAAAResultPanelState.Defeat => "FF5B6E",
            LudoMivelAAAResultPanelState.Draw => "88E7FF",
            LudoMivelAAAResultPanelState.Refund => "54B7FF",
            _ => "39C9FF",
        });
    }

    /// <summary>The colour of what was played.</summary>
    static Color ModeAccent(LudoMivelAAAResultPanelModel model)
    {
        // The order of Modes matters: "elite arena" has to be met before the plain "arena" at the
        // end, which it contains as well. The comparison is case-sensitive and the entries are
        // lower case, so it depends on the form in which Word returns the kicker. Without a match
        // the colour is that of a classic duel.
        var kicker = model.PanelKicker.Word();
        foreach (var (word, accent) in Modes)
            if (kicker.Contains(word, StringComparison.Ordinal)) return accent;
        return Color.Hex("FFD400");
    }

    /// <summary>The colour of what became of the money.</summary>
    static Color SettlementAccent(LudoMivelAAAResultPanelModel model) => model switch
    {
        { IsTournament: true } => GetDynamicResultOutcomeAccent(model),
        { MoneyVariant: LudoMivelAAAResultMoneyVariant.Blue } => Color.Hex("54B7FF"),
        { MoneyVariant: LudoMivelAAAResultMoneyVariant.Red } => Color.Hex("FF5B6E"),
        _ => Color.Hex("50E58A"),
    };

    static void ApplyLudoMivelResultBranding(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        // The two can differ only outside tournaments: a defeat with the blue money variant has
        // the accent FF5B6E, but its status pill is tinted with 54B7FF.
        var (accent, settlement) = (GetDynamicResultOutcomeAccent(model), SettlementAccent(model));
        var light = LightTextFor(accent);
        var hero = refs.HeroBackground?.Node;
        Dress(refs.Root.Child("Background"), Ground);
        Dress(refs.Root.Child("GlowGold"), accent.WithAlpha(0.055f));
        Dress(refs.Root.Child("GlowCyan"), accent.WithAlpha(0.035f));
        Dress(refs.Root.Find(PanelPath), Plate.WithAlpha(0.985f), accent.WithAlpha(0.14f));
        Dress(hero, HeroBase.Blend(accent, 0.22f), accent.WithAlpha(0.72f), accent.WithAlpha(0.13f));
        Dress(hero?.Find("HeroCopy/Eyebrow"), accent.WithAlpha(0.18f), accent.WithAlpha(0.42f));
        Dress(hero?.Child("MivelStage"), accent.WithAlpha(0.15f), accent.WithAlpha(0.34f));
        Dress(refs.MoneyCardRoot, Card.WithAlpha(0.985f), accent.WithAlpha(0.52f), Color.Black.WithAlpha(0.28f));
        Dress(refs.StatusPillImage?.Node, settlement.WithAlpha(0.22f), settlement.WithAlpha(0.55f));
        Ink(ModeAccent(model), refs.PanelKickerText);
        Ink(accent, refs.MoneyValueText, refs.ScoreValueText);
        Ink(light, refs.HeroEyebrowText, refs.MoneyLabelText, refs.RunLabelText, refs.EventStatusText);
        Ink(LightTextFor(settlement), refs.StatusPillText);
        Ink(White, refs.PanelTitleText, refs.HeroTitleText, refs.RunsValueText, refs.RankValueText,
            refs.RankingTitleText);
        Ink(Soft, refs.HeroSubText, refs.MoneyNoteText, refs.RunNoteText);
        Ink(Muted, refs.RunsLabelText);
        ApplyFullTournamentResultBranding(refs.RunCardRoot, accent);
        ApplyLudoMivelRankRowBranding(refs, accent, model.IsTournament);
        DressButton(refs.BackButton?.Node, isPrimary: false, accent);
        DressButton(refs.ShareButton?.Node, isPrimary: false, accent);
        // This works out the same accent again from the model, so it can also be called alone when
        // just the two action buttons need their colours.
        ApplyFinalResultActionColors(refs, model);
    }

    static void ApplyFullTournamentResultBranding(Node? card, Color accent)
    {
        Dress(card, Card.WithAlpha(0.985f), accent.WithAlpha(0.72f), Color.Black.WithAlpha(0.3f));
        // The tile named Score gets the stronger outline, 0.64 against 0.36. A missing card or
        // RunMain gives an empty list and nothing is coloured.
        foreach (var tile in card?.Child("RunMain")?.Children.AsEnumerable() ?? [])
        {
            Dress(tile, Tile.WithAlpha(0.985f), accent.WithAlpha(tile.Name == "Score" ? 0.64f : 0.36f));
            Ink(Muted, tile.Child("Label")?.Get<Label>());
        }
    }

    /// <summary>After a solo run the tag is a badge of the accent.</summary>
    static void ApplyLudoMivelRankRowBranding(UiRefs refs, Color accent, bool isTournament)
    {
        var tag = refs.RankingTagText?.Node.Parent;
        Dress(refs.RankingCardRoot, Plate.WithAlpha(0.985f), accent.WithAlpha(isTournament ? 0.48f : 0.28f));
        if (isTournament) Dress(tag, accent, accent.WithAlpha(0.98f));
        else Dress(tag, TagBase.Blend(accent, 0.48f), accent.WithAlpha(0.48f));
        // The text follows the fill: dark on the full accent of a tournament, light on the darker
        // blend that is used otherwise.
        Ink(isTournament ? Dark : LightTextFor(accent), refs.RankingTagText);
        // The row template is a child of the list as well and takes on the same colours while it
        // is hidden.
        foreach (var row in refs.RankListContent?.Children.AsEnumerable() ?? [])
        {
            Dress(row, Tile.WithAlpha(0.985f), accent.WithAlpha(0.4f));
            Dress(row.Child("Rank"), BadgeBase.Blend(accent, 0.58f));
            // Inactive nodes are included, so that the label in a hidden row is found too.
            Ink(LightTextFor(accent), row.Child("Rank")?.GetBelow<Label>(inactive: true));
            Ink(White, row.Find("Info/Name")?.Get<Label>(), row.Child("Score")?.Get<Label>());
            Ink(Soft, row.Find("Info/Sub")?.Get<Label>());
        }
    }

    /// <summary>
    /// Mixes white into the accent, for labels and icons that stand on surfaces tinted with that
    /// same accent and would otherwise sink into them.
    /// </summary>
    static Color LightTextFor(Color accent) => accent.Blend(Color.White, 0.48f);

    /// <summary>Recolours what an object has and adds nothing.</summary>
    static void Dress(Node? node, Color fill, Color? outline = null, Color? shadow = null)
    {
        if (node is null) return;
        node.Get<Picture>()?.Color = fill;
        // A null outline or shadow means that the present colour stays, not that the effect is
        // removed. A node that was dressed before keeps its earlier rim unless a new one is given.
        if (outline is { } rim) node.Get<Outline>()?.Color = rim;
        if (shadow is { } dark)
            foreach (var fallen in DropShadows(node)) fallen.Color = dark;
    }

    static void Ink(Color color, params ReadOnlySpan<Label?> labels)
    {
        // Parts that the binding did not find arrive here as null and are passed over, so callers
        // can list labels without checking them.
        foreach (var label in labels) label?.Color = color;
    }
}
