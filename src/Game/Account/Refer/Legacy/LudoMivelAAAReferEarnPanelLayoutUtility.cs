using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Stacks the blocks of refer-and-earn by hand, at the heights of a table.
/// <see cref="LudoMivelAAAReferEarnV3Controller"/> replaced it; shown in "Legacy.Refer.Stacked".
/// </summary>
public static class LudoMivelAAAReferEarnPanelLayoutUtility
{
    const string Marker = "ReferEarnFunctionalRoot", Chrome = "ReferEarnPanelChrome", Hero = "ReferEarnSummaryHero";
    const string Progress = "ReferEarnProgressCard", Shares = "ReferEarnShareStack";
    const float ContentSpacing = 12, MiniStatHeight = 62, MiniStatGap = 9, NoteHeight = 48;
    const float SharePrimaryHeight = 48, ShareSecondaryHeight = 44;

    static readonly Color Yellow = Color.Hex("#FFD600");

    static readonly (string Name, float Height)[] Blocks =
    [
        (Hero, 126), ("ReferEarnCodeCard", 118), (Progress, 183), (Shares, 101), ("ReferEarnHowCard", 290),
        ("ReferEarnCenterNote", NoteHeight),
    ];

    static readonly string[] Stretched =
    [
        "ReferEarnPanelHeaderKicker", "ReferEarnPanelHeaderTitleText", "ReferEarnReferCodeText", "ReferEarnCodeNote",
        "PanelSummaryTitle", "PanelSummarySub", "Eyebrow", "Label", "Value", "HowTitle", "HowSub",
    ];

    static bool applying;

    public static float Rf(float px) => Scaled(px);

    public static void Join() => PanelHooks.Current.Layouts["ReferEarnPanel"] =
        new(EnsureReferEarnLayoutVisible) { When = HasFunctionalReferEarnLayout };

    public static bool HasFunctionalReferEarnLayout(Node? panel) =>
        panel?.MaybeBelow(Marker) is not null && panel.EachNamed(Chrome, Hero).Count() == 2;

    public static void EnsureReferEarnLayoutVisible(Node? panel, bool scrollToTop) =>
        ApplyReferEarnLayout(panel, scrollToTop);

    public static void ApplyReferEarnLayout(Node? panel, bool scrollToTop)
    {
        if (applying || !HasFunctionalReferEarnLayout(panel)) return;
        applying = true;
        try
        {
            LayoutChromeAndScrollViewport(
                panel, Chrome, "ReferEarnPanelHeader", PadTop, PadBottom, PadX, ChromeScrollGap);
            FixFunctionalHeaderTitleWrap(panel!.MaybeBelow("ReferEarnPanelHeaderTitleWrap")?.Box, Rf(180));
            FixFunctionalHeaderIconButtons(panel.MaybeBelow("ReferEarnPanelHeader"), Rf(42));
            RepairBlocks(panel);
            if (ResolveOuterPanelScroll(panel) is not { Content: { } content } scroll) return;
            Stack(content);
            if (scrollToTop) SafeScrollToTop(scroll);
        }
        finally
        {
            applying = false;
        }
    }

    static void Block(Node? block, float px) => LudoMivelAAARewardsCenterPanelLayoutUtility.Block(block, Rf(px));

    static void RepairBlocks(Node panel)
    {
        RepairHeroSummaryRow(panel.MaybeBelow(Hero));
        FixHeroSummaryCopyTexts(panel.MaybeBelow(Hero));
        foreach (var (name, height) in Blocks)
        {
            Block(panel.MaybeBelow(name), height);
            if (name is not (Hero or Shares)) StretchTexts(panel.MaybeBelow(name));
        }
        if (panel.MaybeBelow(Progress) is { } progress)
        {
            progress.Stacking();
            SummaryGrid(progress.MaybeChild("ReferEarnSummaryGrid") ?? progress.MaybeChild("ReferEarnSummaryRow"));
        }
        if (panel.MaybeBelow(Shares) is { } shares) ShareButtons(shares);
    }

    static void Spaced(Node node)
    {
        if (node.Get<LineGroup>() is not { } group) return;
        group.SizeAsStack();
        group.Spacing = Rf(MiniStatGap);
    }

    static void SummaryGrid(Node? grid)
    {
        if (grid is null) return;
        Block(grid, (2 * MiniStatHeight) + MiniStatGap);
        Spaced(grid);
        foreach (var row in grid.Get<RowGroup>() is null ? [.. grid.Children] : (Node[])[grid])
        {
            if (row != grid) Block(row, MiniStatHeight);
            Spaced(row);
            foreach (var box in row.Children) MiniStat(box);
        }
    }

    static void MiniStat(Node box)
    {
        box.Box.AskForRow(Rf(MiniStatHeight));
        box.Get<Picture>()?.Color = Color.White.WithAlpha(0.045f);
        box.Get<Outline>()?.Color = Color.White.WithAlpha(0.075f);
        box.Stacking(Rf(4))?.Padding = new((int)MathF.Round(Rf(12)));
        if (box.Maybe<Label>("Value") is { } value)
            (value.Size, value.Font, value.Color) = (Rf(18), Font.Bold, Color.White);
    }

    static void ShareButtons(Node stack)
    {
        Spaced(stack);
        Block(stack.MaybeChild("ReferEarnShareWhatsAppButton"), SharePrimaryHeight);
        var row = stack.MaybeChild("ReferEarnShareBottomRow");
        if (row is not null) Spaced(row);
        Node?[] secondary = row is null
            ? [stack.MaybeChild("ReferEarnShareLinkButton"), stack.MaybeChild("ReferEarnSecondaryCopyButton")]
            : [row, .. row.Children];
        foreach (var part in secondary) Block(part, ShareSecondaryHeight);
        if (stack.MaybeBelow("ReferEarnSecondaryCopyButton") is not { } ghost) return;
        ghost.Get<Picture>()?.Color = Yellow.WithAlpha(0.09f);
        ghost.Get<Outline>()?.Color = Yellow.WithAlpha(0.17f);
        ghost.Maybe<Label>("Label")?.Color = Yellow;
    }

    static void StretchTexts(Node? block)
    {
        foreach (var text in block?.AllBelow<Label>(inactive: true) ?? [])
        {
            var name = text.Node.Name;
            if (!Stretched.Contains(name)) continue;
            var height = text.Get<LayoutHint>() is { PreferredHeight: > 0.01f } own ? own.PreferredHeight
                : Rf(name == "Value" ? 22 : 16);
            text.Box.Span(new(0, 1), new(1, 1), new(0, 1)).SizeDelta = new(0, height);
            text.Box.AskForRow(height);
            (text.Wrap, text.Overflow) =
                (name is "HowSub" or "ReferEarnCodeNote", name == "HowSub" ? TextOverflow.Ellipsis : TextOverflow.Free);
        }
    }

    /// <summary>The page stays where the player has scrolled it.</summary>
    static void Stack(Box content)
    {
        FinalizeManualScrollContent(content.HangFromTop());
        var y = 0f;
        foreach (var block in content.Node.Children)
        {
            if (!block.Active || block.Name == Marker) continue;
            var height = HeightOf(block);
            block.Box.HangFromTop().Put(new(0, -y), new(0, height)).AskForRow(height).Ignore = true;
            Layout.Rebuild(block.Box);
            y += height + Rf(ContentSpacing);
        }
        content.SizeDelta = new(0, Math.Max(0, y - Rf(ContentSpacing)));
    }

    static float HeightOf(Node block)
    {
        if (block.Get<LayoutHint>() is { PreferredHeight: > 0.01f } hint) return hint.PreferredHeight;
        Layout.Rebuild(block.Box);
        return Layout.PreferredHeight(block.Box) is > 0.01f and var wanted ? wanted
            : block.Box.Height > 0.01f ? block.Box.Height : Rf(NoteHeight);
    }
}
