namespace LudoMivel.Game;

/// <summary>A status strip without colours, which names the kind of network.</summary>
[Single]
public sealed class LudoMivelStatusBarBinder : ClockAndBatteryStatusBar
{
    public LudoMivelStatusBarBinder() => RefreshSeconds = 5;

    [MayBeEmpty] public Label? NetworkText { get; set; }
    [MayBeEmpty] public Node? OnlineIcon { get; set; }
    [MayBeEmpty] public Node? OfflineIcon { get; set; }

    protected override float LeastSeconds => 1;

    /// <summary>Fills the strips that the panel kit builds.</summary>
    public static void Join() => PanelHooks.Current.BindStatusBar = parts =>
    {
        if (parts.Bar.Get<LudoMivelStatusBarBinder>() is not null) return;
        parts.Bar.Add<LudoMivelStatusBarBinder>(bar =>
            (bar.TimeText, bar.NetworkText, bar.BatteryText, bar.OnlineIcon) =
                (parts.TimeText, parts.NetworkText, parts.BatteryText, parts.OnlineIcon));
    };

    protected override void Refresh()
    {
        base.Refresh();
        var reach = App.Device.Network.Reach;
        NetworkText?.Text = reach switch { Reachability.None => "Offline", Reachability.Carrier => "4G", _ => "WiFi" };
        OnlineIcon?.Active = reach != Reachability.None;
        OfflineIcon?.Active = reach == Reachability.None;
    }
}
