/*
 * Keeps the home page in step with the session, the wallet and the notices by polling. OnUpdate
 * runs the refreshes on a short timer; those of greeting, badge and wallet compare the new value
 * with the last one shown and write labels only on a change. OnLateUpdate then lets the layout
 * apply itself or, without one, writes the copy in the current language. An information card can
 * lie over the page, and the Back handler added in OnEnable closes it.
 */
namespace LudoMivel.Game;

/// <summary>The front page of home: who the player is, what is in the wallet, and the ways into a game.</summary>
[Single, Order(64000)]
public sealed partial class HomeReferenceView : Component, IHomePage
{
    /// <summary>
    /// Measured on the unscaled clock, so the page refreshes at most 20 times a second, also while
    /// game time is slowed or stopped.
    /// </summary>
    const double PollSeconds = 0.05;
    const string FinishFirst = "Finish or restore your current match first.";

    (string Name, bool French, int Hour)? greeted;
    (string? Reply, bool French)? lastWallet;
    /// <summary>
    /// The count as raw text, so an unchanged one is not parsed again.
    /// </summary>
    string? lastNotices;
    /// <summary>
    /// Null means that no copy has been written since the view was enabled, which forces the next
    /// WriteCopy through.
    /// </summary>
    bool? lastHomeFrench;
    double nextPoll;
    ILiveHomeData? live;
    Picture? framedAvatarPhoto;

    public HomePrototypeLayout? Prototype { get; set; }

    /// <summary>The one line of greeting, for a page without the layout.</summary>
    [MayBeEmpty] public Label? Greeting { get; set; }

    public Label? Total { get; set; }

    public Label? Breakdown { get; set; }

    public Label? NoticeCount { get; set; }

    /// <summary>What is hidden without a notification; else the count's own object.</summary>
    public Node? NoticeBadge { get; set; }

    public Node? InfoOverlay { get; set; }

    public Label? InfoTitle { get; set; }

    public Label? InfoBody { get; set; }

    /// <summary>
    /// Asked anew at each use, so a change of language shows at the next poll or frame without an
    /// event.
    /// </summary>
    static bool IsFrench => LudoWyvornLocalizationRuntime.ResolveLanguageCode().SameAs("fr");

    /// <summary>
    /// Every Prototype! in this class stands behind this test; a layout that is present but
    /// disabled counts as none.
    /// </summary>
    bool HasLayout => Prototype is { Enabled: true };

    public void OpenMrMivel()
    {
        if (!MrMivelPracticeController.TryOpen()) Refuse("Practice unavailable");
    }

    /// <summary>Offered; nothing here asks for it.</summary>
    public void OpenPracticeFromPrototype() => OpenMrMivel();

    public void OpenMivelCup()
    {
        if (!MivelCupReferenceView.Open()) Refuse("Mivel Cup unavailable");
    }

    public void Info(string title, string body)
    {
        if (InfoOverlay == null) return;
        InfoTitle?.Text = title;
        InfoBody?.Text = body;
        InfoOverlay.Active = true;
        // Moved behind its siblings in order, so that it is drawn over them.
        InfoOverlay.MoveLast();
    }

    public void CloseInfo() => InfoOverlay.OrNull()?.Active = false;

    /// <summary>
    /// Does nothing without an enabled layout and a profile button. The photo layer is made on the
    /// first call that gets past this and then kept, since the poll calls here again and again.
    /// </summary>
    public void ApplyPlayerAvatar(Sprite? avatar)
    {
        if (!HasLayout || Profile == null) return;
        framedAvatarPhoto ??= LudoMivelAvatarRuntime.EnsurePhotoLayer(Profile.Node, "HomePrototypePlayerPhoto", 3);
        LudoMivelAvatarRuntime.Apply(framedAvatarPhoto, Prototype!.Avatar, avatar);
    }

    protected override void OnEnable()
    {
        (lastHomeFrench, nextPoll) = (null, 0);
        CloseInfo();
        // Pairs with the Remove in OnDisable, so a hidden page does not answer Back.
        App.Back.Add(this, BackRanks.LobbyInformation, TryCloseInfo);
    }

    protected override void OnDisable()
    {
        CloseInfo();
        App.Back.Remove(this);
    }

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < nextPoll) return;
        nextPoll = App.Clock.UnscaledTime + PollSeconds;
        RefreshGreeting();
        ApplyPlayerAvatar(PlayerDataManager.Instance?.PlayerAvatar);
        RefreshBadge();
        RefreshWallet();
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        if (HasLayout) Prototype!.Apply();
        else WriteCopy();
    }

    /// <summary>The true reason: a match that waits, or else a screen that is not there.</summary>
    void Refuse(string title) =>
        Info(title, GameplayResumeState.CanResumeNow() ? FinishFirst : LudoMivelAAAHomeController.NotAvailable);

    /// <summary>
    /// False while the card is closed, so the Back press is not counted as answered here.
    /// </summary>
    bool TryCloseInfo()
    {
        if (InfoOverlay is not { Active: true }) return false;
        CloseInfo();
        return true;
    }

    void WriteCopy()
    {
        // Stands before the early return, so the ink is asked for on every frame and not just on a
        // change of language.
        LabelInk.Ask(Deposit?.Node.MaybeChild("Caption")?.Get<Label>(), AppVisualPalette.Ink);
        var french = IsFrench;
        if (french == lastHomeFrench) return;
        (lastHomeFrench, greeted) = (french, null);
        foreach (var copy in Prototype?.Copies ?? []) copy.Text.Text = french ? copy.French : copy.English;
        RefreshGreeting();
    }

    void RefreshGreeting()
    {
        // The hour is part of the key, so the greeting is written again when the hour turns, even
        // for the same player and language.
        var (name, french, hour) = (LudoMivelSession.PlayerName, IsFrench, App.Clock.LocalNow.Hour);
        if (greeted == (name, french, hour)) return;
        greeted = (name, french, hour);
        if (HasLayout) Prototype!.Greeting(name, french, hour);
        else Greeting?.Text =
            $"{HomePrototypeLayout.TimeOfDay(french, hour)}, {HomePrototypeLayout.DisplayName(name, french)}";
    }

    void RefreshBadge()
    {
        // Returns before lastNotices is set, so a count that arrives before the hub or the label
        // exists is still shown later.
        if (NoticeCount == null || LudoMivelHomeDataHub.Instance is not { } hub) return;
        if (hub.Current.NotificationCount == lastNotices) return;
        lastNotices = hub.Current.NotificationCount;
        // Text that is no number, null included, hides the badge just as zero does. "7" shows 7
        // and "120" shows 99+.
        var isShown = int.TryParse(lastNotices, out var count) && count > 0;
        (NoticeBadge ?? NoticeCount.Node).Active = isShown;
        if (isShown) NoticeCount.Text = count > 99 ? "99+" : $"{count}";
    }

    void RefreshWallet()
    {
        // A source that is missing, disabled or inactive is looked up again at each poll; a
        // working one is kept.
        if (live is not Component { IsActiveAndEnabled: true }) live = FindLiveData();
        // Reply has three states: null when signed out, empty while signed in with no wallet data
        // yet, else the wallet's JSON. Signing in thus goes from null to empty, and that step
        // blanks the hint below.
        var (reply, french) = (LudoMivelSession.HasAuthToken ? live?.ReferenceWalletJson ?? "" : null, IsFrench);
        if (lastWallet == (reply, french)) return;
        // The layout writes the hint anew once it is blank.
        if (lastWallet is { } last && (last.Reply is null) != (reply is null)) Prototype?.BalanceHint?.Text = "";
        lastWallet = (reply, french);
        // Written in the player's language, but for the dashes of a wait: those the labels hold back, and translate.
        var isAwaited = reply == "";
        var texts = reply is null ? WalletCardTexts.SignedOut(french) : WalletCardTexts.Of(reply, french && !isAwaited);
        Total?.Verbatim = !isAwaited;
        Breakdown?.Verbatim = !isAwaited;
        Total?.Text = texts.Total;
        Breakdown?.Text = texts.Breakdown;
    }

    /// <summary>
    /// Takes a source from this view's own scene alone, as another loaded scene may hold one too.
    /// Null leaves the wallet in its waiting state.
    /// </summary>
    ILiveHomeData? FindLiveData()
    {
        foreach (var data in Find.Each<ILiveHomeData>())
            if (data is Component { IsActiveAndEnabled: true } binder && binder.Node.Scene == Node.Scene) return data;
        return null;
    }
}
