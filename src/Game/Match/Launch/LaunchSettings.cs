namespace LudoMivel.Game;

/// <summary>What a scene may set of its launcher. Times are seconds; addresses lie below the backend's root.</summary>
public sealed record LaunchSettings
{
    /// <summary>The room to join when the matched game is not used.</summary>
    public string RoomName { get; init; } = "";

    public bool AutoConnectOnStart { get; init; } = true;
    public bool UseGameplaySessionDataIfAvailable { get; init; } = true;
    public int MaxPlayableSeatsInThisScene { get; init; } = 4;
    public float InitialConnectTimeout { get; init; } = 18;
    public bool EnableNetworkTransportFallback { get; init; } = true;
    public string FallbackScene { get; init; } = SceneNames.Home;
    public string LoginSceneName { get; init; } = SceneNames.Login;
    public bool VerboseLogs { get; init; }

    // Before the start.
    public bool AutoReportSeatReady { get; init; } = true;
    public float ReadyReportDelaySeconds { get; init; } = 0.75f;
    public float SeatRegistrationRetryIntervalSeconds { get; init; } = 0.25f;
    public float ReadyReportRetryIntervalSeconds { get; init; } = 0.5f;
    public float BackendStartProgressPollSeconds { get; init; } = 0.4f;
    public float BackendStartTimeoutSeconds { get; init; } = 60;
    public float AbsolutePreStartMatchStartTimeoutSeconds { get; init; } = 60;

    // After a lost connection.
    public bool AutoReconnectOnDisconnect { get; init; } = true;
    public float ReconnectTimeout { get; init; } = 60;
    public float ReconnectRetryDelay { get; init; } = 0.3f;
    public float ReconnectRetryInterval { get; init; } = 2;
    public float ReconnectBackendPollIntervalSeconds { get; init; } = 1;
    public int QuickReconnectAttemptsInGameplay { get; init; } = 8;
    public float QuickReconnectWindowSeconds { get; init; } = 60;

    // In a room whose match is missing or blank.
    public float MatchStateSpawnTimeoutSeconds { get; init; } = 15;
    public float QuickMissingMatchStateRecoverSeconds { get; init; } = 5;
    public float MissingMatchStateLogIntervalSeconds { get; init; } = 2;
    public int MaxMissingStateRecoveriesBeforeSceneReload { get; init; } = 2;
    public float ReconnectSceneReloadCooldownSeconds { get; init; } = 3;
    public float ClassicEliteSnapshotAuthorityWaitSeconds { get; init; } = 8;

    // The result.
    public int GameplayResultFetchAttempts { get; init; } = 8;
    public float GameplayResultFetchRetrySeconds { get; init; } = 1;
    public float GameplayResultFetchFirstAttemptDelay { get; init; } = 0.35f;
    public float ResultHttpHardTimeoutSeconds { get; init; } = 12;
    public bool PollBackendResultWhilePlaying { get; init; }
    public float BackendResultPollIntervalSeconds { get; init; } = 3;

    public string GetGameplaySessionUrl { get; init; } = SessionReply.Path;
    public string PlayerReadyUrl { get; init; } = "matchmaking/player-ready.php";
    public string PreStartConnectFailedUrl { get; init; } = "matchmaking/prestart-connect-failed.php";
    public string GetMatchResultUrl { get; init; } = "match/get-match-result.php";
    public string CancelUnsyncedMatchUrl { get; init; } = "match/cancel-unsynced-match.php";
}
