/*
 * Finds or builds the home drawer and brings it to a state in which it can be opened. EnsureReady
 * is the way in: it makes the shade, finds the menu or wraps a loose list in a new shell, has
 * Apply repair it if needed, and hands the rows to the intro. OnEnable runs Apply again on the
 * component's own node. The measures and ItemCopy are shared with DrawerRepair, so a change here
 * moves the repaired drawer too.
 */
namespace LudoMivel.Game;

/// <summary>Makes sure of a usable drawer. One that is authored whole is left as it is.</summary>
[Single]
public sealed class LudoMivelAAAHomeDrawerLayout : Component, IScreenOwner
{
    public const string ShadeName = "HomeDrawerShade", MenuName = "HomeDrawerMenu", ListName = "HomeDrawerList";
    public const string Title = "LudoMivel Menu";
    public const float DrawerWidth = 936, DrawerMinHeight = 1124, DrawerHeadReserve = 108, DrawerBottomInset = 36;
    public const float ListSidePad = 26, ListTopPad = 122, ListBottomPad = 26, ItemHeight = 112, ItemSpacing = 14;

    /// <summary>
    /// Six of the eight rows in ItemCopy are enough, so a drawer that lacks one or two is left
    /// alone and does not get them back.
    /// </summary>
    const int RowsOfAWholeDrawer = 6;

    /// <summary>In the order in which they are shown.</summary>
    public static readonly DrawerRow[] ItemCopy =
    [
        new("HomeDrawerPlayFreeButton", "G", "Play Free", "Practice without cash"),
        new("HomeDrawerRewardsButton", "G", "Rewards", "Daily bonus and offers"),
        new("HomeDrawerReferEarnButton", "R", "Refer & Earn", "Invite friends"),
        new("HomeDrawerMivelPayButton", "P", "MivelPay", "Airtime, data, gift cards"),
        new("HomeDrawerHistoryButton", "H", "History", "Games and wallet log"),
        new("HomeDrawerSupportButton", "B", "Support", "MivelBot and tickets"),
        new("HomeDrawerSettingsButton", "S", "Settings", "Sound and account"),
        new("HomeDrawerLegalButton", "L", "Legal", "Rules and policies"),
    ];

    ScreenKind IScreenOwner.Screen => ScreenKind.Home;

    Font? IScreenOwner.FontFor(Label text) => text.Font;

    /// <summary>
    /// Returns false without a chrome, or when there is neither a menu nor a list to build one
    /// from. The shade is made before that second test, so it can exist even after a false.
    /// </summary>
    public static bool EnsureReady(Node? chrome)
    {
        if (chrome == null) return false;
        EnsureShade(chrome);
        if ((chrome.MaybeBelow(MenuName) ?? RebuildShell(chrome)) is not { } drawer) return false;
        Apply(drawer);
        var intro = drawer.GetOrAdd<LudoMivelAAAHomeDrawerItemIntro>();
        // Taken after Apply, because a repair may destroy or reorder rows, and the order here sets
        // each row's delay in the intro.
        if (drawer.MaybeBelow(ListName) is { } list)
            intro.Items = [.. list.Children.Select(row => row.GetOrAdd<FadeGroup>())];
        drawer.MoveLast();
        return true;
    }

    public static void Apply(Node? drawer)
    {
        if (drawer != null && !IsWhole(drawer)) DrawerRepair.Repair(drawer);
    }

    /// <summary>
    /// An existing shade is left untouched. A new one stays switched off until the animator shows
    /// it.
    /// </summary>
    internal static void EnsureShade(Node chrome)
    {
        if (chrome.MaybeBelow(ShadeName) is not null) return;
        var shade = chrome.Filled(ShadeName, -400, -400, -400, -400);
        shade.Tint(Color.Black.WithAlpha(0.56f)).Node.Tappable().ShowsState = false;
        shade.Switch(false);
    }

    protected override void OnEnable() => Apply(Node);

    /// <summary>
    /// The rows may lie at any depth below the list. A wrong name, a missing head or a missing list
    /// is enough to call for a repair.
    /// </summary>
    static bool IsWhole(Node drawer) => drawer.Name == MenuName && drawer.MaybeBelow("HomeDrawerHead") is not null
        && drawer.MaybeBelow(ListName) is { } list
        && ItemCopy.Count(row => list.MaybeBelow(row.Name) is not null) >= RowsOfAWholeDrawer;

    /// <summary>
    /// Needs a list that has a parent, else there is nothing to wrap.
    /// </summary>
    static Node? RebuildShell(Node chrome)
    {
        // The list's container moves into the drawer whole, with whatever else it holds. If the
        // container is the chrome itself, only the list moves, since the drawer hangs in the
        // chrome and cannot also be its parent.
        if (chrome.MaybeBelow(ListName) is not { Parent: { } container } list) return null;
        var drawer = chrome.Hung(MenuName, Anchor.Bottom, new(0, DrawerBottomInset), new(DrawerWidth, DrawerMinHeight));
        drawer.Carrying<FadeGroup>().Edged(new(1, 0.82f, 0, 0.25f)).Tint(Color.Hex("#17171C"), takesHits: true);
        (container == chrome ? list : container).SetParent(drawer);
        return drawer.Hidden();
    }
}
