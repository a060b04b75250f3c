using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>
/// What stands still in the Play Free panel: backdrop, scroll, top bar and the dock. What an older panel has of it is
/// found and built anew.
/// </summary>
static class PlayFreeFrame
{
    const float FooterHeight = 193.5f, HeaderEnd = 231.75f;
    const string Root = "PlayFreeAcademyV3Root", Scroll = "PlayFreeAcademyV3OuterScroll",
        Status = "PlayFreeStatusText", Stack = "PlayFreeAcademyV3Overview", Start = "PlayFreeStartButton",
        Footer = "PlayFreeFixedFooter";

    /// <summary>The column of the sections.</summary>
    public static Node Overview(Node panel) => panel.FindBelow(Stack)!;

    public static void Skeleton(Node panel)
    {
        Inner(panel).EnsureFilled(Root);
        var scroll = Inner(panel).Adopt(panel, Scroll);
        scroll.Box.Stretch(33, FooterHeight, 33, HeaderEnd);
        var content = (scroll.MaybeBelow("Content") ?? scroll.Scrolling())
            .EnsureColumn(29.25f, padding: new(3, 3, 2, 24));
        content.Renew(panel, Status).Hidden().FixedHeight(72).Worded("", 30, GreenSoft, TextAlign.Center);
        content.Adopt(panel, Stack).Bare().EnsureColumn(29.25f);
    }

    public static void StylePanelBackground(Node panel) =>
        (panel.MaybeChild("SheetCard")?.Bare() ?? panel).RoundFace(Backdrop);

    /// <summary>Puts the sections in their order, and away what an older panel showed beside them.</summary>
    public static void FinalizeScrollStackOrder(Node panel)
    {
        var overview = Overview(panel);
        foreach (var name in PlayFreeChecks.Sections.Reverse()) overview.MaybeChild(name)?.MoveFirst();
        overview.ShowOnly([.. PlayFreeChecks.Sections, PlayFreeSections.RulesRow]);
        overview.Parent!.ShowOnly(Status, Stack);
        Inner(panel).ShowOnly(Root, Scroll, "PlayFreePanelChrome", Footer);
    }

    public static void PolishTopbar(Node panel)
    {
        var header = Header(Inner(panel), "PlayFreePanel", "PlayFreePanelBackButton", "Play Free");
        ConfigureHeaderButton(header, "PlayFreePanelHistoryButton")
            .EnsureFilled("PlayFreePanelHistoryButtonIcon", 24.75f, 24.75f, 24.75f, 24.75f)
            .IconFace(GetHistoryIconSprite(), White(0.78f));
    }

    /// <summary>A back button and a title; what comes back is their row.</summary>
    public static Node Header(Node page, string prefix, string backName, string title)
    {
        var header = page.Renew(page, prefix + "Chrome").AcrossTop(94.5f, 108, 36)
            .EnsureFilled(prefix + "Header").EnsureRow(22.5f);
        ConfigureHeaderButton(header, backName).EnsureFilled("Label").Lettered("‹", 56, White(0.78f));
        var titles = header.EnsureChild(prefix + "HeaderTitleWrap").Share(width: 1).EnsureColumn(6.75f);
        titles.EnsureChild(prefix + "HeaderTitleText").FixedHeight(52).Lettered(title, 42, TextWhite, spacing: -0.9f);
        titles.EnsureChild(prefix + "HeaderKicker").FixedHeight(34)
            .Lettered("PRACTICE ACADEMY", 24, Muted, spacing: 3.6f);
        return header;
    }

    public static void EnsureCtaDockStructure(Node panel)
    {
        // Out of an older footer, which is emptied.
        var start = Inner(panel).Adopt(panel, Start);
        var footer = Inner(panel).Renew(panel, Footer).AcrossFoot(FooterHeight);
        footer.RoundFace(Hex("#030303").WithAlpha(0.92f)).Get<Picture>()!.TakesHits = true;
        footer.Renew(panel, Start).Box.Stretch(36, 31.5f, 36, 31.5f);
        start.RoundFace(Green, P(18)).Pressable().StaysGreen();
        var row = start.EnsureFilled("PlayFreeCtaContent", P(15), 0, P(15)).EnsureRow(P(10));
        row.IconTile("PlayFreeCtaIcon", 69.75f, GreenInk.WithAlpha(0.11f), "PlayFreeCtaIconGlyph", GetPlayIconSprite(),
            GreenInk);
        var copy = row.EnsureChild("PlayFreeCtaCopy").Share(width: 1).EnsureColumn(4);
        copy.EnsureLine("Label", "Start Free Match", 36, GreenInk);
        copy.EnsureLine("PlayFreeCtaSubText", "No entry fee · Practice Duel", 26, GreenInk.WithAlpha(0.7f));
        row.EnsureChild("PlayFreeCtaArrow").FixedSize(40.5f, 54).IconFace(GetChevronIconSprite(), GreenInk);
    }

    static Node Inner(Node panel) => (panel.MaybeChild("SheetCard") ?? panel).EnsureFilled("Inner");

    static Node ConfigureHeaderButton(Node header, string name) =>
        header.EnsureChild(name).FixedSize(99, 99).Veiled(White(0.065f), Backdrop, 31.5f).Pressable(tints: true);
}
