namespace LudoMivel.Game;

/// <summary>The drawer menu: each of its rows shuts it and goes on.</summary>
sealed class HomeDrawer(LudoMivelAAAHomeController home)
{
    /// <summary>In frames.</summary>
    const int Blink = 11;

    LudoMivelAAAHomeDrawerAnimator? animator;
    bool isDrawn;

    public bool IsOpen { get; private set; }

    public void SetOpen(bool open)
    {
        IsOpen = Prepare() && open;
        if (IsOpen) WireHomeDrawerButtons();
        Draw();
    }

    void Draw()
    {
        if (isDrawn == IsOpen) return;
        isDrawn = IsOpen;
        // The words of the bar would show under the drawer.
        home.Objects.Find(HomeNames.Navigation)?.Active = !IsOpen;
        if (!IsOpen)
        {
            animator?.AnimateClose();
            return;
        }
        GiveUpPages();
        animator!.AnimateOpen();
    }

    /// <summary>
    /// Shuts the menu at once, and lets it be seen until the page is there: home would flash up in between.
    /// </summary>
    void GoTo(Action open)
    {
        if (!IsOpen) return;
        IsOpen = false;
        open();
        if (home.After(Blink, Draw) is null) Draw();
    }

    /// <summary>One that is still being loaded would open over the menu.</summary>
    void GiveUpPages()
    {
        LudoMivelUtilitySceneCache.CancelPending();
        SettingsQuickCache.Dismiss();
        home.Navigator.ClearPendingInteractiveRoute();
    }

    /// <summary>False in a lobby that has no drawer.</summary>
    bool Prepare()
    {
        if (animator is not null) return true;
        var chrome = home.Objects.FindStartupObject(HomeNames.Chrome);
        if (!LudoMivelAAAHomeDrawerLayout.EnsureReady(chrome)) return false;
        var menu = chrome!.MaybeBelow(LudoMivelAAAHomeDrawerLayout.MenuName)!;
        menu.GetOrAdd<LudoMivelAAAHomeDrawerLayout>();
        animator = home.Node.GetOrAdd<LudoMivelAAAHomeDrawerAnimator>();
        animator.Configure(chrome.MaybeBelow(LudoMivelAAAHomeDrawerLayout.ShadeName)!.Box, menu.Box,
            menu.Get<LudoMivelAAAHomeDrawerItemIntro>());
        animator.SetOpenImmediate(false);
        return true;
    }

    void WireHomeDrawerButtons()
    {
        (string Name, Action? Open)[] rows =
        [
            ("CloseButton", null), ("Shade", null), ("PlayFreeButton", home.OpenPlayFree),
            ("RewardsButton", home.OpenDailyReward), ("MivelPayButton", home.OpenMivelPay),
            ("HistoryButton", home.OpenTransactionHistory), ("SupportButton", home.OpenSupport),
            ("SettingsButton", home.OpenSettings), ("ReferEarnButton", home.OpenReferEarn),
            ("ReferButton", home.OpenReferEarn), ("LegalButton", home.OpenLegal),
        ];
        foreach (var (name, open) in rows)
            home.Objects.FindStartupObject("HomeDrawer" + name)
                ?.Bind(open is null ? home.CloseHomeMenu : () => GoTo(open));
    }
}
