/*
 * Assembles an entry panel in drawing order: background, scrolling content, action dock, header.
 * Build stacks the mode tabs, the sections and a status line in one column; the sections come from
 * the fill callback or, without one, from EnsureSections, which hands them to EntryPanelHero and
 * EntryPanelChoice. The dock and header are added after the scroll and therefore lie over it.
 */
using static LudoMivel.Game.EntryPanelLook;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>An entry panel from back to front: the sections that scroll, the action dock, the header.</summary>
sealed class EntryPanelFrame(EntryPanelLook look)
{
    /// <param name="fill">Puts other sections between the tabs and the status line.</param>
    public void Build(Node panel, Action<Node>? fill = null)
    {
        // Without a sprite, which would be drawn and kept as a picture of the whole screen.
        var back = panel.GetOrAdd<Picture>();
        (back.Color, back.TakesHits) = (Bg, false);
        // The top margin of 231.75 is the header's 108 + 94.5 plus 29.25, the same gap as between
        // sections.
        var content = EnsureScrollContentLayout(panel.EnsureFilled(look["Scroll"], 33, 49.5f, 33, 231.75f));
        var switcher = content.EnsureChild(look["ModeSwitcher"]).FixedHeight(117)
            .RoundFace(new(0, 0, 0, 0.26f), 36).Edged(White(0.065f)).EnsureRow(15.75f, padding: new(11));
        foreach (var mode in look.Modes) EnsureOneSwitchTab(switcher.EnsureChild(mode.SwitchName), mode);
        (fill ?? EnsureSections)(content);
        // Stays last in the column and starts empty, but its fixed height holds the space so that
        // a message moves nothing.
        content.EnsureChild(look["StatusText"]).FixedHeight(72).Worded("", 27, EmptyMuted, TextAlign.Top);
        // A dock already on the panel is reused with its placement; only a new one gets the height
        // of 198.
        EnsureCtaDockStructure(panel.MaybeChild(look["FixedFooter"]) ?? panel.Footed(look["FixedFooter"], 198));
        var chrome = panel.MaybeChild(look["PanelChrome"]) ?? panel.Topped(look["PanelChrome"], 94.5f, 108, 36);
        PolishTopbar(chrome.EnsureFilled(look["PanelHeader"]).EnsureRow(27, Alignment.Left));
    }

    /// <summary>
    /// Adds a hero for each mode and then the entry card, in the order they appear down the page. A
    /// caller that passes its own fill gets none of these.
    /// </summary>
    void EnsureSections(Node content)
    {
        foreach (var mode in look.Modes)
            new EntryPanelHero(look).RebuildHeroStack(content.EnsureChild($"{look.Name}{mode.Name}ModeHero"), mode);
        new EntryPanelChoice(look).PolishEntrySection(content.EnsureChild(look["EntryCard"]));
    }

    static Node EnsureScrollContentLayout(Node scroll)
    {
        var content = scroll.MaybeBelow("Content") ?? scroll.Scrolling();
        // If a Content node was already there, the scroll node must itself carry a ScrollView, or
        // the next line fails on null.
        var view = scroll.Get<ScrollView>()!;
        (view.Movement, view.Inertia, view.Sensitivity) = (ScrollMovement.Elastic, true, 26);
        // The bottom padding of 216 lets the last section scroll clear of the dock, which covers
        // the lower part of the scroll.
        return content.EnsureColumn(29.25f, padding: new(3, 3, 2, 216));
    }

    void EnsureOneSwitchTab(Node tab, EntryModeLook mode)
    {
        tab.FixedHeight(94.5f).Share(width: 1).RoundFace(SwitchShell, 27).Edged(mode.Accent, 1.2f).Pressable();
        // Each tab starts unlit, so marking the current mode is left to whoever shows the panel.
        EnsureSwitchActiveFill(tab, look["SwitchActiveFill"], active: false, mode.Tab);
        tab.EnsureFilled(tab.Name + "Text", 18, 0, 18).Lettered(mode.SwitchText, 31, Soft, spacing: 0.45f);
    }

    void PolishTopbar(Node header)
    {
        ConfigureHeaderButton(header, look["PanelBackButton"]).EnsureFilled("Label").Lettered("‹", 56, Text);
        // With a preferred width of 0 and the only flexible share, the titles take what the two
        // buttons leave; as both are 99 wide, the title stays centred.
        var titles = header.EnsureChild(look["PanelTitleWrap"]).Wide(0, 180, 1).EnsureColumn(6.75f, Alignment.Center);
        titles.EnsureChild(look["PanelTitle"]).FixedHeight(52).Lettered(look.Name, 42, Text, spacing: -0.9f);
        titles.EnsureChild(look["PanelKicker"]).FixedHeight(34).Lettered(look.Kicker, 24, Soft, spacing: 3.6f);
        ConfigureHeaderButton(header, look["PanelHistoryButton"])
            .EnsureFilled(look["PanelHistoryButtonIcon"], 24.75f, 24.75f, 24.75f, 24.75f)
            .IconFace(GetHistoryIconSprite(), Text);
    }

    static Node ConfigureHeaderButton(Node header, string name) =>
        header.EnsureChild(name).FixedSize(99, 99).RoundFace(White(0.065f), 31.5f).Edged(Line, 1.1f)
            .Pressable(tints: true);

    void EnsureCtaDockStructure(Node footer)
    {
        // The dock takes hits so that a tap beside the button does not reach the sections
        // scrolling beneath it.
        footer.RoundFace(new(0.012f, 0.012f, 0.012f, 0.92f)).Get<Picture>()!.TakesHits = true;
        // The chain ends at the content row inside the button, not at the button, so what follows
        // is placed within its padding.
        var row = footer.EnsureFilled(look["FixedActionButton"], 36, 31.5f, 36, 31.5f)
            .RoundFace(look.Accent, 40.5f).Edged(look.Accent.WithAlpha(0.22f), 1.5f).Pressable()
            .EnsureFilled(look["CtaContent"], 33.75f, 0, 33.75f).EnsureRow(22.5f);
        // The plate of 69.75 less two margins of 15.75 leaves a glyph of 38.25. ActionColorState
        // finds that glyph by a name ending in CtaIconGlyph, so renaming it would end its
        // recolouring.
        row.EnsureChild(look["CtaIcon"]).FixedSize(69.75f, 69.75f).RoundFace(look.Ink.WithAlpha(0.11f), 22.5f)
            .EnsureFilled(look["CtaIconGlyph"], 15.75f, 15.75f, 15.75f, 15.75f).IconFace(GetPlayIconSprite(), look.Ink);
        var copy = row.EnsureChild(look["CtaCopy"]).Share(width: 1).EnsureColumn(4, Alignment.Left);
        copy.EnsureChild(look["FixedActionText"]).FixedHeight(46)
            .Lettered("Find Match", 36, look.Ink, TextAlign.Left);
        copy.EnsureChild(look["FixedActionSubText"]).FixedHeight(34).Lettered("", 26, look.Ink, TextAlign.Left);

        // The arrow sways about a place of its own, which the row must not move.
        row.EnsureChild(look["CtaArrowHost"]).FixedSize(40.5f, 72)
            .EnsureFilled(look["CtaArrow"]).Lettered("›", 56, look.Ink);
    }
}
