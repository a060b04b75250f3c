namespace LudoMivel.Game;

/// <summary>The drawer menu: each of its rows shuts it and goes on.</summary>
sealed class HomeDrawer(LudoMivelAAAHomeController home)
{
    public bool IsOpen { get; private set; }

    public void SetOpen(bool open)
    {
        var wasOpen = IsOpen;
        home.Objects.FindStartupObject("HomeDrawerShade")?.Switch(open);
        var menu = home.Objects.FindStartupObject("HomeDrawerMenu");
        menu?.Switch(open);
        IsOpen = open && menu is not null;
        if (IsOpen) WireHomeDrawerButtons();
        if (IsOpen != wasOpen) home.TellLooks(look => look.DrawerSwitched(open));
    }

    void WireHomeDrawerButtons()
    {
        (string Name, Action? Open)[] rows =
        [
            ("CloseButton", null), ("Shade", null), ("PlayFreeButton", home.OpenPlayFree),
            ("RewardsButton", home.OpenReferEarn), ("MivelPayButton", home.OpenMivelPay),
            ("HistoryButton", home.OpenTransactionHistory), ("SupportButton", home.OpenSupport),
            ("SettingsButton", home.OpenSettings), ("ReferEarnButton", home.OpenReferEarn),
            ("ReferButton", home.OpenReferEarn), ("LegalButton", home.OpenLegal),
        ];
        foreach (var (name, open) in rows)
            home.Objects.FindStartupObject("HomeDrawer" + name)?.Bind(home.CloseHomeMenu + open);
    }
}
