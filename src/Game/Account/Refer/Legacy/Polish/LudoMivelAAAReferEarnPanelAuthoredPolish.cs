using static LudoMivel.Game.Legacy.YellowPolish;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives an authored refer-and-earn panel the yellow look. <see cref="ReferReferenceView"/> replaced it; shown in
/// "Legacy.Refer.Yellow".
/// </summary>
public static class LudoMivelAAAReferEarnPanelAuthoredPolish
{
    static readonly Color SectionLabel = Color.Hex("#D4CFC2"), BodyMuted = Color.Hex("#B8B3A6");

    static readonly string[] YellowButtons =
        ["ReferEarnShareWhatsAppButton", "ReferEarnCopyCodeButton", "ReferEarnPanelCopyLinkButton"];

    static readonly string[] DarkButtons = ["ReferEarnShareLinkButton", "ReferEarnSecondaryCopyButton"];

    static readonly YellowPolish Look = new("ReferEarn", LeastAlpha: 0.08f)
    {
        Pages = ["How", "Milestones"],
        Heroes = ["Hero", "HowHero", "MilestonesHero"],
        Stats = ["HeroStats", "QualifiedStat", "EarnedStat"],
        Pills = ["StatusPill", "ActivePill"],
        PillInk = TextOnYellowKicker,
        Overflow = TextOverflow.Free,
        Rows =
        [
            "V3HeroTop", "V3HeroStats", "V3NavigationRow", "V3ShareActions", "ShareBottomRow", "V3CodeRow",
            "V3ProgressRow1", "V3ProgressRow2", "V3MilestoneTop", "V3MilestoneInvitedRow", "V3MilestoneJoinedRow",
            "V3MilestoneQualifiedRow", "V3MilestoneEarnedRow", "SummaryRow_A", "SummaryRow_B", "SummaryRow_C",
            "SummaryRow_D",
        ],
    };

    static readonly (string Name, Action<Node> Run)[] Steps =
    [
        ("YellowHeroContrast", Heroes), ("YellowCtaAndShareContrast", Buttons), ("ReferEarnHeaders", Look.Headers),
        ("ActionAndStatRows", Rows), ("SectionAndBodyContrast", Sections), ("EmptyAndNotes", Notes),
        ("ContentSpacing", Look.ContentSpacing), ("HideMisplacedWalletChrome", HideMisplacedWalletChrome),
    ];

    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        foreach (var (name, run) in Steps) RunPolishStep(name, () => run(panel));
    }

    public static void RunPolishStep(string name, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Warning($"[ReferEarnAuthoredPolish] Step '{name}' failed — continuing. {failure.Message}");
        }
    }

    static void Heroes(Node panel)
    {
        Look.HeroContrast(panel);
        foreach (var name in Look.V3("HeroTitle", "HowTitle", "MilestonesTitle")) Title(panel.Maybe<Label>(name));
        Wrapped(panel.Maybe<Label>("ReferEarnV3HeroSubtitle"), TextOnYellowMuted);
    }

    static void Buttons(Node panel)
    {
        foreach (var button in panel.EachNamed(YellowButtons)) YellowButton(button);
        foreach (var button in panel.EachNamed(DarkButtons))
        {
            if (button.OwnLabel is not { } text) continue;
            Caption(text, text.Color.A < 0.01f || IsPale(text.Color, 0.95f) ? BrandYellow : text.Color);
            AtLeastHigh(button, 44);
        }
        var page = panel.FirstBelow("ReferEarnV3Root", "ReferEarnPanelChrome") ?? panel;
        foreach (var face in page.AllBelow<Picture>(inactive: true))
            if (face.Node.Name.HoldsAny("Button", "Share")) YellowButton(face.Node);
    }

    static void YellowButton(Node button)
    {
        if (!Look.Brand(button) || button.OwnLabel is not { } text) return;
        Caption(text, TextOnYellow);
        AtLeastHigh(button, 48);
        if (button.Get<LayoutHint>() is not { } hint) return;
        var letters = Math.Max(text.PreferredWidth, Math.Max(text.Size, 12) * text.Text.Length * 0.62f);
        hint.PreferredWidth =
            Math.Max(hint.PreferredWidth, letters + LudoMivelAAAFinalPrototypeLayoutCommon.Scaled(2 * 16));
        hint.MinWidth = Math.Max(hint.MinWidth, hint.PreferredWidth);
    }

    static void Rows(Node panel)
    {
        Look.ActionRows(panel);
        foreach (var row in panel.EachNamed([.. Look.Rows.Select(name => Look.Screen + name)]))
            Sizing<ColumnGroup>(row);
    }

    static void Sections(Node panel)
    {
        foreach (var label in panel.EachNamed(
            Look.V3("ProgressLabel", "CodeLabel", "HowStepsLabel", "MilestonesListLabel", "MilestoneLabel")))
            label.GetBelow<Label>(inactive: true)?.Color = SectionLabel;
        var cards = panel.EachNamed(Look.V3(
            "CodeCard", "ProgressCard", "HowStepsCard", "MilestonesListCard", "NextMilestoneCard", "IntegrityNote"));
        foreach (var text in cards.SelectMany(card => card.AllBelow<Label>(inactive: true)))
        {
            var name = text.Node.Name;
            if (name is "Index" or "Icon" || text.IsUnder([.. YellowButtons, .. DarkButtons])) continue;
            if (name.HoldsAny("Label") && !name.HoldsAny("Value"))
            {
                if (text.Color is not { B: < 0.4f, R: > 0.9f, G: > 0.7f }) text.Color = SectionLabel;
            }
            else if (text.Color is { A: > 0.5f, B: > 0.45f, G: > 0.5f, R: > 0.55f and < 0.85f }) text.Color = BodyMuted;
        }
    }

    static void Notes(Node panel)
    {
        foreach (var note in panel.EachNamed(
            ["ReferEarnCodeNote", .. Look.V3("HowNote", "IntegrityText", "HowSubtitle", "MilestonesSubtitle")]))
            if (note.GetBelow<Label>(inactive: true) is { } text)
                Wrapped(text, text.IsUnder(Look.V3(Look.Heroes)) ? TextOnYellowMuted : EmptyMuted);
    }
}
