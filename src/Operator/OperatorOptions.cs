using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>How the operator is started.</summary>
public sealed record OperatorOptions
{
    /// <summary>From 32768 on systems lend ports to any program that calls another.</summary>
    public const int DefaultPort = 17470;

    /// <summary>Where its files lie; null keeps everything in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Tells the data of one user from another's on the same computer; empty for data in memory.</summary>
    public string DataId => DataFolder is null ? "" : Sessions.Hash(Path.GetFullPath(DataFolder));

    public int Port { get; init; } = DefaultPort;

    /// <summary>Where older programs, which may still be open, have their operator.</summary>
    public int OlderPort { get; init; } = 47470;

    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public QueueRules Queue { get; init; } = new();
    public MatchRules Matches { get; init; } = new();

    /// <summary>Who plays a seat for the house; null keeps the house out of the queues.</summary>
    public Func<HouseSeat, IHousePlayer>? HousePlayers { get; init; } = seat => new HousePlayer(seat);

    /// <summary>Throws the dice of a match among players; null for dice that nobody foresees.</summary>
    public Func<LudoMatchState, int>? Die { get; init; }

    /// <summary>The areas it is made of.</summary>
    public IReadOnlyList<Type> Areas { get; init; } = AreaList.All;

    /// <summary>Handed to whoever names their class, in place of a new one: an area's rules, changed.</summary>
    public IReadOnlyList<object> Given { get; init; } = [];

    public Uri Address => AddressOf(Port);
    public Uri OlderAddress => AddressOf(OlderPort);

    /// <summary>The folder shared by all programs of this user.</summary>
    public static string UserFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create),
        "LudoMivel");

    static Uri AddressOf(int port) => new($"http://127.0.0.1:{port}/");
}
