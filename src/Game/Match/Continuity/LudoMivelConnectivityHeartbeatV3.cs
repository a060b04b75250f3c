/*
 * A single endless loop waits, looks for a live paid match, posts its id with the epoch of this
 * component, and waits for the answer before the next round, so its beats never overlap. A failed
 * beat is only logged; the next round sends a new one.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Tells the backend every few seconds that the player is still at the board of a paid match.</summary>
public sealed class LudoMivelConnectivityHeartbeatV3 : Component
{
    const string Path = "match/connectivity-heartbeat.php";
    const float Patience = 8;

    static readonly Wait Interval = Wait.RealSeconds(5);

    /// <summary>Another one tells that the app was started anew.</summary>
    readonly string connectionEpoch = Guid.NewGuid().ToString("N");

    /// <summary>
    /// True from the start, so beats can go out before the first focus event arrives.
    /// </summary>
    bool hasFocus = true;

    public static void Bootstrap() =>
        Resident.Ensure<LudoMivelConnectivityHeartbeatV3>("LudoMivelConnectivityHeartbeatV3_Observation");

    protected override void OnWake() => Run(Pump());

    protected override void OnAppFocus(bool focused) => hasFocus = focused;

    IEnumerator Pump()
    {
        while (true)
        {
            // The wait stands first because the continue below returns here; without it, a round
            // with nothing to send would spin without ever yielding.
            yield return Interval;
            var token = AuthService.GetAuthToken();
            if (token == "" || LivePaidMatch is not (> 0 and var match)) continue;
            var beat = Json.Write(new Payload(match, connectionEpoch));
            var call = DirectPost.Send(Path, HttpBody.Json(beat), Patience, token);
            // The answer's time adds to the interval: one that takes 2 seconds puts 7 between two
            // beats.
            yield return call;
            if (!call.Success) Log.Warning($"[ConnectivityHeartbeat] http={call.Status} error={call.Error}");
        }
    }

    /// <summary>0 without one that the player looks at.</summary>
    long LivePaidMatch =>
        hasFocus && GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract
        && GameplaySessionLauncher.ResolveStableBackendUserId() != ""
        && LudoMatchState.Instance is { CanReadNetworkedState: true, MatchStarted: 1, MatchEnded: not 1 }
        && long.TryParse(GameplaySessionData.MatchId, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id)
            ? id
            : 0;

    sealed record Payload(long match_id, string connection_epoch);
}
