/*
 * Rewrites the layout settings of a built match-flow sheet so that its sections stack with set
 * heights. Join enters ApplyMatchFlowLayout as the panel's layout, used only when the panel holds
 * the match-flow card. A pass goes through Repair, whose steps depend on their order: sections
 * first, then groups and texts, then the cards measured from them, and the rebuilds last. Heights
 * written here are design pixels put through Mf, or canvas units already found on the sheet.
 * ConfigureStackSection also serves OlderSheetLook.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turns a sheet outside the match-flow scene into a fixed stack of sections. That scene's own sheet replaced it;
/// shown in "Legacy.MatchFlow.Copy".
/// </summary>
public static class LudoMivelAAAMatchFlowPanelLayoutUtility
{
    const string Card = "MatchFlowCard";

    static readonly string[] OlderOverlays = ["DuelMatchFlowOverlay", "ArenaMatchFlowOverlay", "MatchmakingOverlay"];

    // In design pixels.
    static readonly (string Name, float Size)[]
        CardSections = [("FlowHead", 26), ("SpinnerRow", 49), ("MatchFlowDynamicStatus", 104)],
        WrappedTexts =
            [("MatchFlowHeroSubText", 210), ("MatchFlowStatusDescText", 220), ("MatchFlowProtectTextText", 220)];

    /// <summary>
    /// True while a pass runs, so that a call arriving in the middle of it returns instead of
    /// starting another.
    /// </summary>
    static bool applying;

    public static void Join() => PanelHooks.Current.Layouts[HomeNames.MatchFlow] =
        new((panel, _) => ApplyMatchFlowLayout(panel)) { When = HasFunctionalMatchFlowLayout };

    /// <summary>Design pixels as canvas units.</summary>
    public static float Mf(float px) => Scaled(px);

    /// <summary>
    /// A null panel or one without the card is left alone, which is why Repair can rely on both.
    /// </summary>
    public static bool HasFunctionalMatchFlowLayout(Node? panel) => FindDeep(panel, Card) is not null;

    public static void ApplyMatchFlowLayout(Node? panel)
    {
        if (applying || !HasFunctionalMatchFlowLayout(panel)) return;
        applying = true;
        try
        {
            Repair(panel!);
        }
        finally
        {
            // Cleared even when Repair throws; otherwise every later pass would be refused.
            applying = false;
        }
    }

    /// <summary>
    /// The height is in canvas units, so design pixels must go through Mf first. A flexible width
    /// of -1 leaves it unset, which StackAsAsked reads back as not flexible.
    /// </summary>
    public static void ConfigureStackSection(Box? rect, float height, bool flexibleWidth)
    {
        if (rect is null) return;
        rect.HangFromTop().Put(Vector2.Zero, new(0, height));
        rect.Node.GetOrAdd<LayoutHint>().FlexibleWidth = flexibleWidth ? 1 : -1;
        rect.Node.HoldHeight(height);
    }

    static void Repair(Node panel)
    {
        // Content is null when any link of this chain is missing; the steps that need it are then
        // skipped.
        var content = panel.MaybeBelow("Scroll")?.MaybeChild("Viewport")?.MaybeChild("Content");
        var seats = panel.MaybeBelow("MatchFlowSeatList")?.Children.ToArray() ?? [];
        HideLegacyOverlays();
        panel.Hide("MatchFlowActions");
        ConfigureScrollHiddenChrome(panel.MaybeBelow("Inner")?.MaybeChild("Scroll"), content);
        FixIconButtons(panel);
        FixLayoutGroupTextLeaves(panel, Mf(36));
        // Gives each section the height it asks for; the cards among them are measured anew
        // further down.
        foreach (var section in (Node[])[.. content?.Children.ToArray() ?? [], .. seats]) StackAsAsked(section);
        FixCardInnerSections(panel.MaybeBelow(Card)!);
        // Turns ControlHeight on in every group, so it has to run before the copy blocks below,
        // where LeaveHeights turns it off again.
        panel.AllBelow<LineGroup>(inactive: true).ForEach(FixLayoutGroup);
        panel.MaybeBelow("HeroCopy")?.With(FixHeroCopy);
        foreach (var copy in panel.EachNamed("StatusCopy", "ProtectCopy")) FixCopyBlock(copy, leastWidth: 140);
        foreach (var copy in seats.Select(seat => seat.MaybeChild("SeatText")).OfType<Node>())
            foreach (var line in FixCopyBlock(copy, leastWidth: 120).Children)
                if (line.Get<Label>() is not null) EnsureFlexWidth(line);
        foreach (var (name, width) in WrappedTexts) FixFlexWrapText(panel.Maybe<Label>(name), Mf(width));
        // Measures the cards from their content, so the texts must have their widths and heights
        // by now. The result replaces the height given to the same card earlier.
        foreach (var card in panel.EachNamed(Card, "MatchFlowSeatSummary", "MatchFlowProtection"))
            ExpandCardToContent(card);
        LudoMivelAAAHomePanelHeroChromeUtility
            .ApplyRoundHeroCard(panel.MaybeBelow("MatchFlowHero"), 25, PanelHeroKind.MatchFlow);
        Layout.Rebuild(panel.Box);
        if (content is not null) Layout.Rebuild(content.Box);
    }

    static void HideLegacyOverlays()
    {
        foreach (var overlay in OlderOverlays.Select(name => Find.Named(name, inactive: true).FirstOrDefault()))
            OlderLobbyWords.ShowOverlay(overlay, overlay?.Get<FadeGroup>(), shown: false);
    }

    static void ConfigureScrollHiddenChrome(Node? scroll, Node? content)
    {
        // Both directions are switched off, so the page stands still; its content grows to its
        // preferred height instead.
        if (scroll?.Box.FillParent(Mf(12)).Node.Get<ScrollView>() is { } view)
            (view.Horizontal, view.Vertical, view.Movement) = (false, false, ScrollMovement.Clamped);
        if (content?.Stacking(Mf(8)) is { } column)
            (column.Padding, column.ChildAlignment) = (new((int)MathF.Round(Mf(12))), Alignment.Top);
        content?.Get<FitContent>()?.Height = Fit.Preferred;
    }

    static void FixIconButtons(Node panel)
    {
        // The presenter leads a click on this button to cancel, so a question mark, an "x" or a
        // blank becomes a cross. Any other label stays.
        if (panel.MaybeBelow("MatchFlowHelpButton")?.GetBelow<Label>(inactive: true) is { } sign
            && sign.Text.Word() is "?" or "？" or "x" or "") sign.Text = "×";
        foreach (var button in panel.EachNamed("MatchFlowHelpButton", "MatchFlowBackButton"))
        {
            var hint = button.GetOrAdd<LayoutHint>();
            (hint.FlexibleWidth, hint.FlexibleHeight) = (0, 0);
            // Only a missing size is filled in; a button that asks for 1 or more keeps it.
            if (hint.PreferredWidth < 1) hint.PreferredWidth = Mf(38);
            if (hint.PreferredHeight < 1) hint.PreferredHeight = Mf(38);
            StretchPrimaryButtonLabel(button.Box);
        }
    }

    static void StackAsAsked(Node section)
    {
        if (section.Get<LayoutHint>() is not { } hint) return;
        // The preferred height wins over the least one. A section that asks for neither is not
        // touched.
        var height = hint.PreferredHeight > 0 ? hint.PreferredHeight : hint.MinHeight;
        if (height > 0) ConfigureStackSection(section.Box, height, hint.FlexibleWidth >= 0);
    }

    static void FixCardInnerSections(Node card)
    {
        foreach (var (name, height) in CardSections)
            ConfigureStackSection(card.MaybeChild(name)?.Box, Mf(height), true);
        // Falls back to 224 design pixels when the card has no preferred height; unlike in
        // StackAsAsked, its least height is not consulted.
        if (card.Get<LayoutHint>() is { } hint)
            ConfigureStackSection(card.Box, hint.PreferredHeight > 0 ? hint.PreferredHeight : Mf(224), true);
    }

    static void FixLayoutGroup(LineGroup group)
    {
        (group.ControlWidth, group.ControlHeight, group.Enabled) = (true, true, true);
        // A row without any label below it is not widened, and "|=" keeps a row that already
        // expands as it is.
        if (group is ColumnGroup) group.SizeAsStack();
        else group.ExpandWidth |= group.Node.GetBelow<Label>(inactive: true) is not null;
    }

    static void FixHeroCopy(Node copy)
    {
        // Has to follow FixLayoutGroup, which would hand the line heights back to the group.
        LeaveHeights(copy.GetOrAdd<ColumnGroup>()).Spacing = Mf(4);
        if (copy.MaybeChild("HeroEyebrow")?.GetOrAdd<RowGroup>() is { } row)
            (row.ChildAlignment, row.ControlWidth, row.ControlHeight, row.ExpandWidth, row.Enabled) =
                (Alignment.Center, true, true, true, true);
        foreach (var line in copy.Children) EnsureFlexWidth(line);
    }

    static Node FixCopyBlock(Node copy, float leastWidth)
    {
        // A block without a column keeps its lines as they are, but still gets its width.
        if (copy.Get<ColumnGroup>() is { } column) LeaveHeights(column);
        var hint = copy.GetOrAdd<LayoutHint>();
        (hint.FlexibleWidth, hint.MinWidth) = (1, Mf(leastWidth));
        return copy;
    }

    /// <summary>Its lines then keep their rectangles' heights, so these first become what each line asks for.</summary>
    static ColumnGroup LeaveHeights(ColumnGroup column)
    {
        foreach (var line in column.Node.Children) ConfigureLayoutTextRect(line.Box, Layout.PreferredHeight(line.Box));
        column.SizeAsStack();
        (column.ChildAlignment, column.ControlHeight, column.Enabled) = (Alignment.TopLeft, false, true);
        return column;
    }

    static void EnsureFlexWidth(Node line)
    {
        // A line that already has a preferred width, or a flexible one of 1 or more, keeps it.
        if (line.GetOrAdd<LayoutHint>() is { FlexibleWidth: < 1, PreferredWidth: <= 0 } hint) hint.FlexibleWidth = 1;
        if (line.Get<Label>() is not null) ConfigureLayoutTextRect(line.Box, Layout.PreferredHeight(line.Box));
    }

    static void FixFlexWrapText(Label? text, float width)
    {
        if (text is null) return;
        (text.Wrap, text.Overflow) = (true, TextOverflow.Free);
        // The least width is capped by the wanted one, so it never exceeds it. Wrapping is
        // switched on before the height is taken, since the height at this width depends on it.
        text.Node.Wide(width, least: Math.Min(width, Mf(120)), flexible: 0);
        ConfigureLayoutTextRect(text.Box, text.HeightAt(width));
    }

    static void ConfigureLayoutTextRect(Box box, float height)
    {
        // A height of 1 or less counts as not measured, and the box keeps the one it has.
        var kept = height > 1 ? height : box.Height;
        box.Span(Anchor.TopLeft, Anchor.TopRight, Anchor.TopLeft).SizeDelta = new(0, kept);
    }

    static void ExpandCardToContent(Node card)
    {
        card.GetOrAdd<LayoutHint>();
        card.GetOrAdd<FitContent>().FitHeightOnly();
        card.Box.HangFromTop().SizeDelta = card.Box.SizeDelta with { X = 0 };
        // The fit takes effect only with a rebuild, so the height is read after it.
        Layout.Rebuild(card.Box);
        // A card that measures 1 or less would collapse, so it gets no new height.
        if (Layout.PreferredHeight(card.Box) is not (> 1 and var height)) return;
        card.HoldHeight(height);
        card.Box.SetHeight(height);
    }
}
