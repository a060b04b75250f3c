namespace LudoMivel.Game;

/// <summary>A word, three bars and a dot for the kind of network, whatever the backend does.</summary>
public sealed class LudoMivelNetworkStatusBinder : StatusBar
{
    [MayBeEmpty] public Label? NetworkText { get; set; }
    [MayBeEmpty] public Picture? StatusDot { get; set; }
    public Picture?[] Bars { get; set; } = [];
    public Color OnlineColor { get; set; } = new(0.3f, 1, 0.55f);
    public Color WifiTextColor { get; set; } = Color.White;
    public Color CarrierTextColor { get; set; } = new(1, 0.84f, 0.25f);
    public Color OfflineColor { get; set; } = new(1, 0.25f, 0.2f);
    public Color DimColor { get; set; } = new(1, 1, 1, 0.2f);

    protected override void Refresh()
    {
        var (word, ink, lit, color) = App.Device.Network.Reach switch
        {
            Reachability.Carrier => ("4G", CarrierTextColor, 2, CarrierTextColor),
            Reachability.LocalNetwork => ("WiFi", WifiTextColor, 3, OnlineColor),
            _ => ("OFF", OfflineColor, 0, OfflineColor),
        };
        if (NetworkText is { } text) (text.Text, text.Color) = (word, ink);
        StatusDot?.Color = color;
        for (var i = 0; i < Bars.Length; i++) Bars[i]?.Color = i < lit ? color : DimColor;
    }
}
