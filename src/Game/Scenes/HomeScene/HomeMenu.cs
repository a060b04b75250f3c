/*
 * Builds the drawer in its hidden state: a shade, a panel at the foot of the screen, a head with
 * title and close button, and a column of rows. Names, sizes and the rows' copy come from
 * LudoMivelAAAHomeDrawerLayout, and this class adds the pictures and the looks. Row makes each
 * entry from its copy and picture, and the layout component joins the drawer after them all.
 */
using static LudoMivel.Game.LudoMivelAAAHomeDrawerLayout;

namespace LudoMivel.Game;

/// <summary>The drawer that rises over the lobby. The controller binds its rows by their names.</summary>
static class HomeMenu
{
    /// <summary>
    /// HeadGap is added to the layout's own ListTopPad, which moves the list down but leaves the
    /// head where it is.
    /// </summary>
    const float Height = 1038, HeadGap = 14;

    /// <summary>Pictures stand in place of the rows' letters.</summary>
    static readonly (DrawerRow Row, string Picture)[] Rows =
    [
        (ItemCopy[0], "🎓"), (ItemCopy[1], "🎁"), (ItemCopy[2], "🤝"), (ItemCopy[3], "📱"), (ItemCopy[4], "📜"),
        (ItemCopy[5], "💬"), (ItemCopy[6], "⚙"), (ItemCopy[7], "🛡"),
    ];

    public static void Build(Node chrome)
    {
        EnsureShade(chrome);
        var drawer = chrome.Hung(MenuName, Anchor.Bottom, new(0, DrawerBottomInset), new(DrawerWidth, Height));
        // The final true makes the face take hits, so a tap between the rows stops at the drawer
        // and does not reach what lies below.
        drawer.Hidden().Whooshing().Carrying<FadeGroup>()
            .Surface(HomeHue.Navy.Look(56) with { Top = AppVisualPalette.NavyTop }, true);
        var inner = drawer.Filled("Inner");
        inner.Topped("HomeDrawerHead", 78, down: 30, sides: 34).With(head =>
        {
            head.Filled("HomeDrawerTitle", 8, 0, 120).Lettered(Title, 50, AppVisualPalette.GoldRim, TextAlign.Left);
            head.Hung("HomeDrawerCloseButton", Anchor.Right, new(12, 0), new(CloseCross.CanvasSide)).Crossed()
                .Button(SurfaceLook.NavyButton);
        });
        // Insets run left, bottom, right, top, so the list gets the height left between the head
        // and the foot.
        var list = inner.Filled(ListName, ListSidePad, ListBottomPad, ListSidePad, ListTopPad + HeadGap).Column(ItemSpacing);
        foreach (var (row, picture) in Rows) Row(list.Item(row.Name), row, picture);
        drawer.Add<LudoMivelAAAHomeDrawerLayout>();
    }

    static void Row(Node node, DrawerRow row, string picture)
    {
        node.FixedHeight(ItemHeight).RoundFace(Color.Hex("#1B3859"), 26).Pressable()
            .Edged(HomeHue.Navy.Rim.WithAlpha(0.5f));
        node.Hung("HubIcon", Anchor.Left, new(16, 0), new(84)).RoundFace(AppVisualPalette.NavyBottom, 20)
            .Filled("IconText").Write(picture, 48, Font.Bold, AppVisualPalette.GoldRim);
        // The texts start at 124, which is 24 past the icon's end at 16 + 84. Their insets take 62
        // of the height from the title and 72 from the subtitle, so ItemHeight must stay well
        // above 72.
        node.Filled("HubTitle", 124, 52, 90, 10).Lettered(row.Title, 38, AppVisualPalette.Text, TextAlign.Left);
        node.Filled("HubSubtitle", 124, 12, 90, 60).Worded(row.Subtitle, 29, AppVisualPalette.Muted, TextAlign.Left);
        node.Hung("HubChevron", Anchor.Right, new(-28, 4), new(40, ItemHeight))
            .Write("›", 56, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Right);
        node.Add<LudoMivelAAAHomeDrawerItemFX>();
    }
}
