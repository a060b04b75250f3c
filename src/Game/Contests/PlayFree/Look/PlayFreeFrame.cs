using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>What stands still in the Play Free panel: backdrop, scroll, top bar and the dock.</summary>
static class PlayFreeFrame
{
    const float FooterHeight = 193.5f, HeaderEnd = 231.75f;

    /// <summary>The empty sections, in their order.</summary>
    public static void Skeleton(Node panel)
    {
        var inner = panel.RoundFace(Backdrop).EnsureFilled("Inner");
        inner.EnsureFilled("PlayFreeAcademyV3Root");
        var scroll = inner.EnsureFilled("PlayFreeAcademyV3OuterScroll", 33, FooterHeight, 33, HeaderEnd);
        var content = (scroll.MaybeBelow("Content") ?? scroll.Scrolling())
            .EnsureColumn(29.25f, padding: new(3, 3, 2, 24));
        content.EnsureChild("PlayFreeStatusText").Hidden().FixedHeight(72).Worded("", 30, GreenSoft, TextAlign.Center);
        var overview = content.EnsureChild("PlayFreeAcademyV3Overview").EnsureColumn(29.25f);
        foreach (var section in PlayFreeChecks.Sections) overview.EnsureChild(section);
    }

    public static void PolishTopbar(Node panel)
    {
        var header = Header(panel.FindBelow("Inner")!, "PlayFreePanel", "PlayFreePanelBackButton", "Play Free");
        ConfigureHeaderButton(header, "PlayFreePanelHistoryButton")
            .EnsureFilled("PlayFreePanelHistoryButtonIcon", 24.75f, 24.75f, 24.75f, 24.75f)
            .IconFace(GetHistoryIconSprite(), White(0.78f));
    }

    /// <summary>A back button and a title; what comes back is their row.</summary>
    public static Node Header(Node page, string prefix, string backName, string title)
    {
        var chrome = page.MaybeChild(prefix + "Chrome") ?? page.Topped(prefix + "Chrome", 94.5f, 108, 36);
        var header = chrome.EnsureFilled(prefix + "Header").EnsureRow(22.5f);
        ConfigureHeaderButton(header, backName).EnsureFilled("Label").Lettered("‹", 56, White(0.78f));
        var titles = header.EnsureChild(prefix + "HeaderTitleWrap").Share(width: 1).EnsureColumn(6.75f);
        titles.EnsureChild(prefix + "HeaderTitleText").FixedHeight(52).Lettered(title, 42, TextWhite, spacing: -0.9f);
        titles.EnsureChild(prefix + "HeaderKicker").FixedHeight(34)
            .Lettered("PRACTICE ACADEMY", 24, Muted, spacing: 3.6f);
        return header;
    }

    public static void EnsureCtaDockStructure(Node panel)
    {
        var inner = panel.FindBelow("Inner")!;
        var footer = inner.MaybeChild("PlayFreeFixedFooter") ?? inner.Footed("PlayFreeFixedFooter", FooterHeight);
        footer.RoundFace(Hex("#030303").WithAlpha(0.92f)).Get<Picture>()!.TakesHits = true;
        var start = footer.EnsureFilled("PlayFreeStartButton", 36, 31.5f, 36, 31.5f)
            .RoundFace(Green, P(18)).Pressable().StaysGreen();
        var row = start.EnsureFilled("PlayFreeCtaContent", P(15), 0, P(15)).EnsureRow(P(10));
        row.IconTile("PlayFreeCtaIcon", 69.75f, GreenInk.WithAlpha(0.11f), "PlayFreeCtaIconGlyph", GetPlayIconSprite(),
            GreenInk);
        var copy = row.EnsureChild("PlayFreeCtaCopy").Share(width: 1).EnsureColumn(4);
        copy.EnsureLine("Label", "Start Free Match", 36, GreenInk);
        copy.EnsureLine("PlayFreeCtaSubText", "No entry fee · Practice Duel", 26, GreenInk.WithAlpha(0.7f));
        row.EnsureChild("PlayFreeCtaArrow").FixedSize(40.5f, 54).IconFace(GetChevronIconSprite(), GreenInk);
    }

    static Node ConfigureHeaderButton(Node header, string name) =>
        header.EnsureChild(name).FixedSize(99, 99).Veiled(White(0.065f), Backdrop, 31.5f).Pressable(tints: true);
}
