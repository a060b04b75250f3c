/*
 * Repairs and lays out the older profile, a card over a menu, inside its scroll. Both public entry
 * points lead to LayOut, which runs only for panels with the expected nodes. It repairs the known
 * blocks, then Stack puts the content's active children under one another and sets the content's
 * height to their sum. Constants are unscaled and pass through Scaled when used. Blocks must be
 * repaired before stacking, because Stack reads the heights they ask for.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the profile as a card over a menu. <see cref="LudoMivelAAAProfileV3Controller"/> replaced it; shown in
/// "Legacy.Profile.Menu".
/// </summary>
public static class LudoMivelAAAProfilePanelLayoutUtility
{
    const string Marker = "ProfileFunctionalRoot", Chrome = "ProfilePanelChrome", Header = "ProfilePanelHeader";
    const string Identity = "ProfileWideIdentityCard", Stats = "ProfileMiniStats", Menu = "ProfileMenuCard";
    const float ContentSpacing = 12, StatsRowHeight = 78, EditButtonHeight = 48;
    const float IdentityRowHeight = 86, IdentityCardHeight = 114, MenuRowCount = 4;
    /// <summary>
    /// Four rows have three gaps, so the last spacing is taken off again.
    /// </summary>
    const float MenuListHeight = MenuRowCount * (MenuRows.Height + MenuRows.Spacing) - MenuRows.Spacing;

    static readonly OnePass Pass = new();

    static readonly string[] StretchTexts =
    [
        "LiTitle", "LiSub", "ProfilePlayerName", "ProfilePlayerSub", Header + "Kicker", Header + "TitleText", "Value",
    ];

    /// <summary>
    /// Pairs a block's name with its unscaled height and repair. The order here doesn't set the
    /// order on screen; Stack follows the content's children. The menu's extra 50 is room in the
    /// card beyond its list.
    /// </summary>
    static readonly (string Name, float Height, Action<Node> Repair)[] Blocks =
    [
        (Identity, IdentityCardHeight, RepairIdentityCard),
        ("ProfileEditButton", EditButtonHeight, RepairEditButton),
        (Stats, StatsRowHeight, RepairStats),
        (Menu, 50 + MenuListHeight, RepairMenuCard),
    ];

    /// <summary>A profile of another form keeps its own layout, and gets no generic repair.</summary>
    public static void Join() => PanelHooks.Current.Layouts["ProfilePanel"] = new(EnsureProfileLayoutVisible);

    /// <summary>
    /// These three nodes are required. The header, stats and menu may be missing, and their steps
    /// are then skipped.
    /// </summary>
    public static bool HasFunctionalProfileLayout(Node? panelRoot) => panelRoot != null
        && Array.TrueForAll([Marker, Chrome, Identity], name => panelRoot.MaybeBelow(name) is not null);

    public static void EnsureProfileLayoutVisible(Node? panelRoot, bool scrollToTop) =>
        ApplyProfileLayout(panelRoot, scrollToTop);

    public static void ApplyProfileLayout(Node? panelRoot, bool scrollToTop)
    {
        if (HasFunctionalProfileLayout(panelRoot)) Pass.Run(() => LayOut(panelRoot!, scrollToTop));
    }

    static void LayOut(Node panel, bool scrollToTop)
    {
        LayoutChromeAndScrollViewport(panel, Chrome, Header, PadTop, PadBottom, PadX, ChromeScrollGap);
        // Without a scroll or its content the blocks are left alone, but the two scroll repairs at
        // the end still run.
        if (ResolveOuterPanelScroll(panel) is { Content: { } content } scroll)
        {
            // Resets the sideways offset and keeps the vertical one, so laying out again doesn't
            // by itself throw the reader back to the top. The zero size is replaced by Stack.
            content.HangFromTop().Put(content.Position with { X = 0 }, Vector2.Zero);
            content.Node.Stacking(Scaled(ContentSpacing));
            content.Node.Get<FitContent>()?.FitHeightOnly();
            foreach (var (name, height, repair) in Blocks)
            {
                if (panel.MaybeBelow(name) is not { } block) continue;
                // The repair goes first, so that the height set next is the one that stays.
                repair(block);
                FinalizeContentStackBlock(block, Scaled(height));
            }
            MenuRows.RepairTextColumn(panel.MaybeBelow(Header + "TitleWrap"), StretchTexts);
            foreach (var button in (string[])["ProfilePanelBackButton", "ProfilePanelMenuButton"])
                MenuRows.FixGlyph(panel.MaybeBelow(Header)?.MaybeAt(button + "/Label"));
            // The first run gives the rebuild its heights; the second puts the blocks back in
            // place after the layout has settled.
            Stack(content);
            Layout.Rebuild(content);
            Layout.Settle();
            Stack(content);
            // Here 1 means the top. It is set last, once the content has its final height.
            if (scrollToTop && scroll.Vertical) scroll.VerticalPosition = 1;
        }
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panel);
    }

    static void RepairIdentityCard(Node card)
    {
        // Some cards keep their children in an "Inner" node; otherwise the card itself is used.
        var inner = card.MaybeChild("Inner") ?? card;
        inner.Get<ColumnGroup>()?.SizeAsStack();
        if (inner.MaybeChild("ProfileTop") is not { } top) return;
        FinalizeContentStackBlock(top, Scaled(IdentityRowHeight));
        if (top.Get<RowGroup>() is { } row)
            (row.ControlWidth, row.ControlHeight, row.ExpandWidth) = (true, true, false);
        MenuRows.RepairTextColumn(top.MaybeChild("Copy"), StretchTexts);
        MenuRows.FixGlyph(top.MaybeAt("ProfileAvatar/ProfileAvatarText") ?? top.MaybeBelow("ProfileAvatarText"));
    }

    static void RepairEditButton(Node button)
    {
        if (button.Get<Picture>() is { } face) (face.Mode, face.Color) = (PictureMode.Sliced, Color.Hex("#FFD100"));
        button.FirstText?.Box.Stretch();
    }

    static void RepairStats(Node row)
    {
        row.SizingRow(expand: true);
        // Equal flexible widths share the row evenly, while 0 keeps cells from claiming spare
        // height.
        foreach (var hint in row.Children.Select(cell => cell.GetOrAdd<LayoutHint>()))
            (hint.FlexibleWidth, hint.FlexibleHeight) = (1, 0);
    }

    static void RepairMenuCard(Node card)
    {
        var inner = card.MaybeChild("Inner") ?? card;
        inner.Get<ColumnGroup>()?.SizeAsStack();
        // Looks directly under the inner node first, then anywhere below the card.
        if ((inner.MaybeChild("ProfileMenuList") ?? card.MaybeBelow("ProfileMenuList")) is not { } list) return;
        FinalizeContentStackBlock(list, Scaled(MenuListHeight));
        list.Stacking(Scaled(MenuRows.Spacing));
        foreach (var row in list.Children.Where(row => row.Active)) MenuRows.Repair(row, StretchTexts);
    }

    static void FinalizeContentStackBlock(Node block, float height)
    {
        // Goes down through nested "Inner" nodes and turns off height fitting, which would
        // otherwise override the height given here.
        for (var node = block; node is not null; node = node.MaybeChild("Inner"))
            node.Get<FitContent>()?.Height = Fit.Off;
        block.Box.HangFromTop().SizeDelta = new(0, height);
        // Ignore is cleared so that the parent's layout counts the block again.
        block.Box.AskForRow(height).Ignore = false;
    }

    static void Stack(Box content)
    {
        var (spacing, y) = (Scaled(ContentSpacing), 0f);
        // The marker only identifies the form of the panel and must not take a place or a gap.
        foreach (var block in content.Node.Children.Where(block => block.Active && block.Name != Marker))
        {
            var height = HeightOf(block);
            FinalizeContentStackBlock(block, height);
            // Positions go down from the top, so y is negated. With heights 114 and 48 and a
            // spacing of 12, the blocks sit at 0 and -126.
            block.Box.Position = new(0, -y);
            y += height + spacing;
        }
        // Drops the gap after the last block: 186 - 12 = 174 in that example. With no blocks the
        // result would be negative, hence the floor of 0.
        content.SizeDelta = new(0, Math.Max(0, y - spacing));
    }

    static float HeightOf(Node block)
    {
        // The asked height wins, then the measured one, then the current one, then the edit
        // button's. Values up to 0.01 count as unset, so a block never collapses to nothing.
        if (block.Get<LayoutHint>()?.PreferredHeight is > 0.01f and var asked) return asked;
        Layout.Rebuild(block.Box);
        return Layout.PreferredHeight(block.Box) is > 0.01f and var measured ? measured
            : block.Box.Height > 0.01f ? block.Box.Height
            : Scaled(EditButtonHeight);
    }
}
