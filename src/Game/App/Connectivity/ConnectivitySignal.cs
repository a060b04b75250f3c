/*
 * Boils device reachability, the match link and the last probe down to one displayable value.
 * Judge tries its cases from the top, so their order is the priority: no network beats everything,
 * and a match link beats the probe. Without a match, a carrier connection with an answered probe
 * gets 3 bars, any other 4.
 */
namespace LudoMivel.Game;

/// <summary>How good the connection is: bars from 0 to 4, a colour and a word.</summary>
public readonly record struct ConnectivitySignal(int Bars, Color Color, string Text)
{
    public static readonly Color
        Good = new(0.26f, 1, 0.52f), Fair = new(1, 0.84f, 0.22f),
        Poor = new(1, 0.47f, 0.28f), Offline = new(1, 0.28f, 0.24f);

    public static readonly ConnectivitySignal Checking = new(2, Fair, "CHECKING");

    /// <summary>The first row that holds. <paramref name="reached"/> is none while no probe has answered.</summary>
    public static ConnectivitySignal Judge(Reachability reach, MatchLink? match, bool? reached) =>
        (reach, match, reached) switch
        {
            (Reachability.None, _, _) => new(0, Offline, "OFFLINE"),
            (_, { IsConnected: false }, _) => new(1, Poor, "RECONNECTING"),
            (_, { } link, _) => InMatch(link),
            (_, _, null) => Checking,
            (_, _, false) => new(1, Poor, "LIMITED"),
            (Reachability.Carrier, _, _) => new(3, Fair, "GOOD"),
            _ => new(4, Good, "GOOD"),
        };

    /// <summary>
    /// A round trip of 0 or less is caught first, so "0 MS" is never shown. A medium link of 120 ms
    /// gives 3 bars and "120 MS".
    /// </summary>
    static ConnectivitySignal InMatch(MatchLink link) => link.Quality switch
    {
        _ when link.RttMs <= 0 => new(2, Fair, "SYNCING"),
        NetworkQualityMonitor.NetworkQuality.None => new(2, Fair, "SYNCING"),
        NetworkQualityMonitor.NetworkQuality.Good => new(4, Good, $"{link.RttMs} MS"),
        NetworkQualityMonitor.NetworkQuality.Medium => new(3, Fair, $"{link.RttMs} MS"),
        NetworkQualityMonitor.NetworkQuality.Poor => new(1, Poor, $"{link.RttMs} MS"),
        _ => new(2, Fair, "WEAK"),
    };
}
