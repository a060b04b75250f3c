using static LudoMivel.Game.ClassicPalette;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>The Classic panel from back to front: the sections that scroll, the action dock, the header.</summary>
static class ClassicFrame
{
    public static void Build(Node panel)
    {
        panel.RoundFace(Bg);
        var content = Scroll(panel.EnsureFilled("ClassicScroll", 33, 49.5f, 33, 231.75f));
        var switcher = content.EnsureChild("ClassicModeSwitcher").FixedHeight(117)
            .RoundFace(new(0, 0, 0, 0.26f), 36).Edged(White(0.065f)).EnsureRow(15.75f, padding: new(11));
        foreach (var mode in (ClassicModeLook[])[ClassicModeLook.Duel, ClassicModeLook.Arena])
        {
            Tab(switcher.EnsureChild(mode.SwitchName), mode);
            ClassicHero.Build(content.EnsureChild($"Classic{mode.Name}ModeHero"), mode);
        }
        ClassicEntrySection.Build(content.EnsureChild("ClassicEntryCard"));
        content.EnsureChild("ClassicStatusText").FixedHeight(72).Worded("", 27, EmptyMuted, TextAlign.Top);
        Dock(panel.MaybeChild("ClassicFixedFooter") ?? panel.Footed("ClassicFixedFooter", 198));
        var chrome = panel.MaybeChild("ClassicPanelChrome") ?? panel.Topped("ClassicPanelChrome", 94.5f, 108, 36);
        Header(chrome.EnsureFilled("ClassicPanelHeader").EnsureRow(27, Alignment.Left));
    }

    static Node Scroll(Node scroll)
    {
        var content = scroll.MaybeBelow("Content") ?? scroll.Scrolling();
        var view = scroll.Get<ScrollView>()!;
        (view.Movement, view.Inertia, view.Sensitivity) = (ScrollMovement.Elastic, true, 26);
        return content.EnsureColumn(29.25f, padding: new(3, 3, 2, 216));
    }

    static void Tab(Node tab, ClassicModeLook mode)
    {
        tab.FixedHeight(94.5f).Share(width: 1).RoundFace(SwitchShell, 27).Edged(mode.Accent, 1.2f).Pressable();
        EnsureSwitchActiveFill(tab, "ClassicSwitchActiveFill", active: false, mode.Tab);
        tab.EnsureFilled(tab.Name + "Text", 18, 0, 18).Lettered(mode.SwitchText, 31, Soft, spacing: 0.45f);
    }

    static void Header(Node header)
    {
        HeaderButton(header, "ClassicPanelBackButton").EnsureFilled("Label").Lettered("‹", 56, Text);
        var titles = header.EnsureChild("ClassicPanelTitleWrap").Wide(0, 180, 1).EnsureColumn(6.75f, Alignment.Center);
        titles.EnsureChild("ClassicPanelTitle").FixedHeight(52).Lettered("Classic", 42, Text, spacing: -0.9f);
        titles.EnsureChild("ClassicPanelKicker").FixedHeight(34).Lettered("DUEL & ARENA", 24, Soft, spacing: 3.6f);
        HeaderButton(header, "ClassicPanelHistoryButton")
            .EnsureFilled("ClassicPanelHistoryButtonIcon", 24.75f, 24.75f, 24.75f, 24.75f)
            .IconFace(GetHistoryIconSprite(), Text);
    }

    static Node HeaderButton(Node header, string name) =>
        header.EnsureChild(name).FixedSize(99, 99).RoundFace(White(0.065f), 31.5f).Edged(Line, 1.1f).Pressable();

    static void Dock(Node footer)
    {
        footer.RoundFace(new(0.012f, 0.012f, 0.012f, 0.92f)).Get<Picture>()!.TakesHits = true;
        var row = footer.EnsureFilled("ClassicFixedActionButton", 36, 31.5f, 36, 31.5f)
            .RoundFace(Gold, 40.5f).Edged(Gold.WithAlpha(0.22f), 1.5f).Pressable()
            .EnsureFilled("ClassicCtaContent", 33.75f, 0, 33.75f).EnsureRow(22.5f);
        row.EnsureChild("ClassicCtaIcon").FixedSize(69.75f, 69.75f).RoundFace(GoldInk.WithAlpha(0.11f), 22.5f)
            .EnsureFilled("ClassicCtaIconGlyph", 15.75f, 15.75f, 15.75f, 15.75f).IconFace(GetPlayIconSprite(), GoldInk);
        var copy = row.EnsureChild("ClassicCtaCopy").Share(width: 1).EnsureColumn(4, Alignment.Left);
        copy.EnsureChild("ClassicFixedActionText").FixedHeight(46).Lettered("Find Match", 36, GoldInk, TextAlign.Left);
        copy.EnsureChild("ClassicFixedActionSubText").FixedHeight(34).Lettered("", 26, GoldInk, TextAlign.Left);

        // The arrow sways about a place of its own, which the row must not move.
        row.EnsureChild("ClassicCtaArrowHost").FixedSize(40.5f, 72)
            .EnsureFilled("ClassicCtaArrow").Lettered("›", 56, GoldInk);
    }
}
