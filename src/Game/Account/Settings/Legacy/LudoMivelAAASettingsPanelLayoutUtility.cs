/*
 * Repairs the layout of an authored settings panel, and leaves alone a panel that lacks any of the
 * three marked nodes. ApplySettingsLayout places the header and scroll area, gives cards, rows and
 * texts their heights, then settles the layout before scrolling. After that it hands the panel to
 * the sheet and scroll utilities. Sizes are written in design pixels and pass through Sf, and a
 * shared flag stops a pass from starting inside another.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the settings of two cards under a fixed header. <see cref="SettingsFullPageView"/> replaced it; shown in
/// "Legacy.Settings.Panel".
/// </summary>
public static class LudoMivelAAASettingsPanelLayoutUtility
{
    const float ContentSpacing = 12, RowHeight = 68, RowGap = 9, LeastCopyWidth = 180;
    const int UsualRows = 3;

    static readonly string[] Marks = ["SettingsFunctionalRoot", "SettingsPanelChrome", "SettingsPreferencesCard"];

    /// <summary>
    /// Shared by all panels, so a call made during a pass is dropped even when it is for another
    /// panel.
    /// </summary>
    static bool applying;

    /// <summary>Joins the panel kit, for a settings panel that opens in home.</summary>
    public static void Join() =>
        PanelHooks.Current.Layouts["SettingsPanel"] = new(ApplySettingsLayout) { When = HasFunctionalSettingsLayout };

    public static bool HasFunctionalSettingsLayout(Node? panel) =>
        panel != null && Marks.All(name => panel.MaybeBelow(name) is not null);

    public static float Sf(float px) => Scaled(px);

    public static void ApplySettingsLayout(Node? panel, bool scrollToTop)
    {
        if (panel == null || applying || !HasFunctionalSettingsLayout(panel)) return;
        applying = true;
        // The finally is needed: an exception that left the flag set would block each later pass.
        try
        {
            panel.Get<LudoMivelAAASettingsPanelLayout>()?.applyOnEnable = false;
            LayoutChromeAndScrollViewport(
                panel, "SettingsPanelChrome", "SettingsPanelHeader", PadTop, PadBottom, PadX, ChromeScrollGap);
            // Rows and cards get their heights first, since the content reset and the settling
            // below work from them. Scrolling to the top comes after settling, when the content
            // has its final size.
            NormalizeFunctionalHierarchy(panel);
            var scroll = panel.MaybeBelow("Inner")?.MaybeChild("Scroll")?.Get<ScrollView>();
            ResetScrollContentRoot(scroll?.Content, Sf(ContentSpacing));
            Layout.Settle();
            if (scrollToTop && scroll is { Vertical: true }) scroll.ToTop();
            // Without a key the sheet's texts, buttons and existing scrolls are repaired, but no
            // new scroll is built.
            LudoMivelAAASettingsSheetLayoutUtility.ApplyActionSheetLayout(panel, key: null);
            LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
            LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panel);
        }
        finally
        {
            applying = false;
        }
    }

    static void NormalizeFunctionalHierarchy(Node panel)
    {
        NormalizeContentStackChildren(panel);
        foreach (var kind in (string[])["SettingsPreferences", "SettingsSecurity"])
        {
            RepairCard(panel.MaybeBelow(kind + "Card"), kind + "List");
            foreach (var row in panel.MaybeBelow(kind + "List")?.Children.ToArray() ?? []) FixRow(row);
        }
        ResetTopStretchChild(panel.MaybeBelow("SettingsDeleteAccountButton")?.Box, Sf(48));
        foreach (var track in panel.EachNamed("SettingsSoundSwitch", "SettingsVibrationSwitch"))
            track.Get<LayoutHint>()?.Node.Wide(Sf(86), Sf(86), 0);
    }

    static void RepairCard(Node? card, string listName)
    {
        ResetTopStretchChild(card?.Box);
        if (card?.MaybeChild(listName) is not { } list) return;
        // Three rows need 68 * 3 + 9 * 2 = 222 before scaling. An empty list is given that height
        // too, so its card doesn't collapse.
        var rows = list.ChildCount > 0 ? list.ChildCount : UsualRows;
        Hang(list, Sf(RowHeight) * rows + Sf(RowGap) * (rows - 1));
    }

    /// <summary>
    /// Sets the box's height and the height asked of the layout group together; if they differed,
    /// the group could resize the row.
    /// </summary>
    static void Hang(Node node, float height) => node.Box.HangFromTop().Put(default, new(0, height)).AskForRow(height);

    static void FixRow(Node row)
    {
        Hang(row, Sf(RowHeight));
        if (row.Get<RowGroup>()?.Steer() is not null) row.MaybeChild("Side")?.Wide(Sf(56), Sf(46), 0);
        // The text column takes the spare width of the row but asks for at least LeastCopyWidth.
        if (row.MaybeChild("LiMain")?.GetOrAdd<LayoutHint>() is { } copy)
        {
            (copy.FlexibleWidth, copy.MinWidth) = (1, Sf(LeastCopyWidth));
            copy.Get<ColumnGroup>()?.SizeAsStack();
        }
        foreach (var text in row.AllBelow<Label>(inactive: true))
            if (text.Node.Name is "LiTitle" or "LiSub" or "Label" or "Value") Stretch(text);
        if (row.MaybeChild("LiIcon")?.MaybeChild("Glyph")?.Get<Label>() is not { } glyph) return;
        // An icon that can't be resolved becomes an empty text, not null.
        glyph.Text = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Text) ?? "";
        LudoMivelAAATextEmojiSupport.Apply(glyph);
    }

    static void Stretch(Label text)
    {
        var hint = text.Node.GetOrAdd<LayoutHint>();
        // A height already asked for is kept as it is, without scaling. The 16 used otherwise is
        // stored in the hint, so a second pass finds it and changes nothing.
        var height = hint.PreferredHeight > 0.01f ? hint.PreferredHeight : Sf(16);
        (hint.FlexibleWidth, hint.MinHeight, hint.PreferredHeight) = (1, height, height);
        text.Box.Span(Anchor.TopLeft, Anchor.TopRight, Anchor.TopLeft).SizeDelta = new(0, height);
        (text.Wrap, text.Overflow) = (false, text.Node.Name == "LiSub" ? TextOverflow.Ellipsis : TextOverflow.Free);
    }
}
