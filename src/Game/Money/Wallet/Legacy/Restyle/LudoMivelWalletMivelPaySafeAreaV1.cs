/*
 * Fits the wallet panel to the screen's safe area and lays out its deposit and withdraw pages with
 * one set of measures. InstallSceneHook covers wallet scenes loaded later and
 * AttachToAlreadyLoadedWallet those already open; both end in TryAttach, which puts the component
 * on the panel. From then on ApplyNow runs on enabling, after a screen change and at a steady
 * interval, so that layout changed by other code is put back. It places the panel first, then the
 * pages, then their parts, because the hero's width is read from the scroll area set just before.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps a wallet in the safe area, and its two forms in one frame. <see cref="MoneyPrototypeLayout"/> replaced it;
/// shown in "Legacy.Wallet.Frame".
/// </summary>
[Single]
public sealed class LudoMivelWalletMivelPaySafeAreaV1 : Component
{
    /// <summary>
    /// Centres are half of the sizes, 56 of 112, so header and buttons touch the edges they are
    /// anchored to.
    /// </summary>
    const float PageSideMargin = 35, HeaderWidth = 1010, HeaderHeight = 112, HeaderCenterY = -56;
    const float HeaderButtonSize = 112, HeaderButtonCenterX = 56, HeaderTitleWidth = 738, HeaderTitleHeight = 107;
    /// <summary>
    /// The scroll area clears what surrounds it: 128 is the header's 112 plus 16, and 168 is the
    /// footer's 18 + 132 plus another 18.
    /// </summary>
    const float ScrollTopInset = 128, FooterBottomInset = 18, FooterHeight = 132, ScrollBottomInset = 168;
    const float IntegrityInterval = 0.2f;

    /// <summary>
    /// Relies on the order of SubPanelNames, of which the first three are taken.
    /// </summary>
    static readonly string[] Stretched = ["WalletV3Root", .. SubPanelNames[..3]];

    static readonly (string Part, Vector2 Anchor, float X, Vector2 Size)[] HeaderParts =
    [
        ("Header", Anchor.Top, 0, new(HeaderWidth, HeaderHeight)),
        ("BackButton", Anchor.TopLeft, HeaderButtonCenterX, new(HeaderButtonSize)),
        ("RefreshButton", Anchor.TopRight, -HeaderButtonCenterX, new(HeaderButtonSize)),
        ("HeaderTitleWrap", Anchor.Top, 0, new(HeaderTitleWidth, HeaderTitleHeight)),
    ];

    (Rect SafeArea, Vector2 Size) lastScreen;
    /// <summary>
    /// In unscaled time, so the check goes on while game time stands still.
    /// </summary>
    double nextIntegrityTime;

    /// <summary>Offered: from now on every wallet scene gets one.</summary>
    public static void InstallSceneHook()
    {
        // Removing the handler first keeps it single when the hook is installed twice.
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
    }

    /// <summary>Offered: gives one to every wallet that is there already.</summary>
    public static void AttachToAlreadyLoadedWallet()
    {
        foreach (var scene in App.Scenes.All) TryAttach(scene);
    }

    /// <summary>
    /// May be called repeatedly for a scene, as GetOrAdd keeps the panel to one component.
    /// </summary>
    public static void TryAttach(Scene scene)
    {
        if (scene is { IsValid: true, IsLoaded: true } && scene.Name.SameAs(SceneNames.Wallet))
            Find.In(scene, "WalletPanel")?.GetOrAdd<LudoMivelWalletMivelPaySafeAreaV1>();
    }

    protected override void OnEnable() => ApplyNow();

    protected override void OnLateUpdate()
    {
        if (lastScreen != (App.Screen.SafeArea, App.Screen.Size) || App.Clock.UnscaledTime >= nextIntegrityTime)
            ApplyNow();
    }

    static void OnSceneLoaded(Scene scene, SceneMode mode) => TryAttach(scene);

    void ApplyNow()
    {
        nextIntegrityTime = App.Clock.UnscaledTime + IntegrityInterval;
        // The size is a divisor in FitToSafeArea. Without a usable one, the layout and lastScreen
        // stay as they were.
        if (App.Screen.Width < 1 || App.Screen.Height < 1) return;
        lastScreen = (App.Screen.SafeArea, App.Screen.Size);
        FitToSafeArea();
        foreach (var page in Node.EachNamed(Stretched)) StretchFull(page.Box);
        Frame("WalletDeposit");
        Frame("WalletWithdraw");
    }

    void FitToSafeArea()
    {
        // Turns pixels into shares of the screen: on a height of 2000, a safe area from 100 to
        // 1900 gives 0.05 and 0.95.
        var min = Vector2.Clamp(App.Screen.SafeArea.Min / App.Screen.Size, Vector2.Zero, Vector2.One);
        var max = Vector2.Clamp(App.Screen.SafeArea.Max / App.Screen.Size, Vector2.Zero, Vector2.One);
        // An empty area would collapse the panel, and a parent that is inset already would make
        // the margin count twice; both get the full parent instead.
        if (min.X >= max.X || min.Y >= max.Y || IsInset(Box.Parent)) (min, max) = (Vector2.Zero, Vector2.One);
        (Box.Pivot, Box.Scale) = (Anchor.Middle, Vector2.One);
        Node.Spanning(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>Such a parent keeps to the safe area itself.</summary>
    static bool IsInset(Box? box) => box is { Parent: not null } && Array.Exists(
        [box.AnchorMin, box.AnchorMax - Vector2.One, box.OffsetMin, box.OffsetMax], gap => gap.Length() > 0.0005f);

    void Frame(string form)
    {
        if (Node.MaybeBelow(form + "SubPanel") is not { } page) return;
        // Pages that carry a reference view are not framed here.
        if (page.Get<DepositReferenceView>() is not null || page.Get<WithdrawReferenceView>() is not null) return;
        foreach (var (part, anchor, x, size) in HeaderParts)
            Part(part)?.At(anchor, new(x, HeaderCenterY), size, Anchor.Middle);
        // A width of -70 on a stretched box leaves 35 on either side.
        Part("ReviewButton")?.StandOnBottom().Put(new(0, FooterBottomInset), new(-2 * PageSideMargin, FooterHeight));
        if (Part("Scroll") is not { } body) return;
        body.Pivot = Anchor.Middle;
        body.Stretch(PageSideMargin, ScrollBottomInset, PageSideMargin, ScrollTopInset);
        if (Part("Hero") is { } hero) FitHero(hero, body);

        // Also resets the scale, since the measures hold only at a scale of one.
        Box? Part(string name)
        {
            var box = page.MaybeBelow(form + name)?.Box;
            box?.Scale = Vector2.One;
            return box;
        }
    }

    static void FitHero(Box hero, Box body)
    {
        var viewport = body.Node.Children.FirstOrDefault();
        Box?[] sources = [viewport?.Children.FirstOrDefault()?.Box, viewport?.Box, body];
        // Takes the content, else the viewport, else the scroll body: the first that has a real
        // width. If none has been laid out yet, the hero waits for a later pass.
        if (Array.Find(sources, source => source?.Width > 1) is not { } room) return;
        // A room of 940 gives a width of 940 with its centre at 470, so the left edge sits at 0; a
        // wider room stops at 1010. A hero without height gets 550.
        var size = new Vector2(Math.Min(room.Width, HeaderWidth), hero.Height > 1 ? hero.Height : 550);
        hero.At(Anchor.TopLeft, hero.Position with { X = size.X / 2 }, size, Anchor.Middle);
    }
}
