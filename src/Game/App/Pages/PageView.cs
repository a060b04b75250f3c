namespace LudoMivel.Game;

/// <summary>
/// Shows the operator's pages over the running scene, as a phone's web view would: the app has no focus until it
/// closes. Screens open it through <see cref="LudoMivelInAppWebView"/>, which checks the address.
/// </summary>
public sealed class PageView : Component, IPageWindow, IScreenOwner
{
    const float FadeSeconds = 0.15f, LongestStep = 1 / 30f, Unseen = 0.01f;

    static readonly PerRun<PageView?> open = new(() => null);

    PageBrowser browser = null!;
    PagePictures pictures = null!;
    PageFrame frame = null!;
    FadeGroup fade = null!;
    (PageDocument Document, ScrollView Scroll, FadeGroup Lock)? page;
    double loadingSince;
    Scene? over;
    bool isPlayers;

    public static PageView? Current => open.Value.OrNull();

    /// <summary>One is open, and nothing shows through it.</summary>
    public static bool IsWhole => Current is { fade.Alpha: >= 1 };

    /// <summary>Anybody can open it again. Any other page may hold a payment, or be open to its address only once.</summary>
    public bool IsLegalText { get; private set; }

    ScreenKind IScreenOwner.Screen => ScreenKind.Page;

    /// <summary>Replaces an open view. Pages may go on to the first one's host and to the others.</summary>
    public static void Open(Uri address, IEnumerable<string> otherHosts)
    {
        if (!NativePages.TryOpen(address)) OpenEmpty([address.Host, .. otherHosts]).browser.Go(new(address));
    }

    public static PageView OpenEmpty(params string[] hosts)
    {
        Current?.Close();
        HomeLobby.Current?.EndWaitingToast();
        PageToast.EndWait();
        var node = new Node(nameof(PageView)).Layered(CanvasOrders.Page);
        node.KeepAcrossLoads();
        var view = open.Value = node.Add<PageView>();
        view.IsLegalText = hosts is [var first, ..] && first == Sites.Current.legal;
        view.Begin(new(hosts));
        return view;
    }

    public void ShowLoading(Uri address)
    {
        loadingSince = App.Clock.RealTime;
        if (page is null) (frame.Title.Text, frame.Host.Text) = ("LudoMivel", address.Host);
        ShowState(isLoading: true);
    }

    public void Show(PageDocument document, PageMemory? memory = null)
    {
        DropPage();
        if (memory is not null)
            foreach (var form in document.Forms) form.Refill(memory.Entered);
        var sheet = frame.Body.Filled("Page");
        var column = sheet.Scrolling(PageLook.Gap + 8).Padded(PageLook.Side, 96, PageLook.Side, 52);
        new PageSetter(pictures, browser.Go).Set(column, document);
        var scroll = sheet.Get<ScrollView>()!;
        page = (document, scroll, sheet.Add<FadeGroup>());
        (frame.Title.Text, frame.Host.Text) = (document.Title.Or("LudoMivel"), document.Address.Host);
        ShowState();
        if (memory is null) return;
        Layout.Rebuild(column.Box);
        scroll.VerticalPosition = memory.Scrolled;
    }

    public void Show(PageTrouble trouble)
    {
        DropPage();
        (frame.TroubleTitle.Text, frame.TroubleAdvice.Text) = (trouble.Title, trouble.Advice);
        frame.Retry.Active = trouble.CanRetry;
        ShowState();
    }

    public void Close()
    {
        if (Current != this) return;
        open.Value = null;
        browser.Stop();
        // It is whole to the end of the frame, as its bar is, but takes no more taps.
        fade.TakesHits = false;
        Node.Destroy();
    }

    bool IScreenOwner.StyleText(Label text) => true;

    void IPageWindow.Stay() => ShowState();

    PageMemory? IPageWindow.Remember() => page is not var (document, scroll, _) ? null : new(
        Math.Clamp(scroll.VerticalPosition, 0, 1),
        document.Forms.SelectMany(form => form.Entries).Where(field => field.Value is not null)
            .ToLookup(field => field.Name, field => field.Value!));

    protected override void OnUpdate()
    {
        // A player's page does not stay over the sign-in, and none over a board that begins.
        if (isPlayers && !AuthService.IsSignedIn || GameplayScene.IsActive && App.Scenes.Active != over)
        {
            Close();
            return;
        }
        // A page that comes soon appears with its words. The long frame in which it is set is none of the fade.
        if (fade.Alpha > Unseen || page is not null || frame.Trouble.Active
            || App.Clock.RealTime - loadingSince > LateCover.Unnoticed)
            fade.Alpha += Math.Min(App.Clock.UnscaledStep, LongestStep) / FadeSeconds;
        HomePrototypeLayout.PhysicalSafe(frame.Safe.Box);
        if (!frame.Progress.Node.Active) return;
        // It runs ahead at first and never quite arrives: nobody knows how long a page takes.
        var waited = (float)(App.Clock.RealTime - loadingSince);
        frame.Progress.AnchorMax = new(0.95f * waited / (waited + 0.6f), 0);
    }

    // Only now, at the end of the frame, so that a link by which the player left is heard before the focus.
    protected override void OnDestroy()
    {
        pictures.Forget();
        if (Current is null || Current == this) App.Frame.TellCovered(false);
    }

    void Begin(PageLine line)
    {
        (browser, pictures) = (new(line, this), new(line));
        (over, isPlayers) = (App.Scenes.Active, AuthService.IsSignedIn);
        frame = new(Node, () => GoBack(), browser.Retry, Close);
        fade = Node.Add<FadeGroup>(group => group.Alpha = Unseen);
        HomePrototypeLayout.PhysicalSafe(frame.Safe.Box);
        ShowState(isLoading: true);
        InputRouter.Current?.Select(null);
        App.Back.Add(this, BackRanks.Page, GoBack);
        App.Frame.TellCovered(true);
    }

    bool GoBack()
    {
        if (!browser.Back()) Close();
        return true;
    }

    void ShowState(bool isLoading = false)
    {
        frame.Back.Active = browser.CanGoBack;
        frame.Progress.Node.Active = isLoading;
        frame.Loading.Active = isLoading && page is null;
        frame.Trouble.Active = !isLoading && page is null;
        if (page is { Lock: var group }) group.Interactable = group.TakesHits = !isLoading;
    }

    void DropPage()
    {
        pictures.Forget();
        page?.Scroll.Node.Hidden().Destroy();
        page = null;
    }
}
