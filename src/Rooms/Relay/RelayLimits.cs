namespace LudoMivel.Rooms;

/// <summary>What the relay allows a peer, and how patient it is.</summary>
public sealed record RelayLimits
{
    public int Numbers { get; init; } = 1024;
    public int Texts { get; init; } = 64;
    public int TextSize { get; init; } = 256;
    public int CallBytes { get; init; } = 2048;
    public int CallsPerFrame { get; init; } = 64;

    /// <summary>How many calls of one player may wait for the holder.</summary>
    public int WaitingRequests { get; init; } = 128;

    public int MessageBytes { get; init; } = 64 * 1024;

    /// <summary>Messages a peer may send a second; beyond that, and a burst of as many, it is made to wait.</summary>
    public int MessagesPerSecond { get; init; } = 120;

    public TimeSpan LongestKeep { get; init; } = TimeSpan.FromMinutes(15);

    /// <summary>How long a closed room refuses everybody; longer than any ticket lives.</summary>
    public TimeSpan StaysClosed { get; init; } = TimeSpan.FromMinutes(15);

    /// <summary>How long a call may say that it was on its way to the relay.</summary>
    public TimeSpan CallDelay { get; init; } = TimeSpan.FromSeconds(2);

    /// <summary>A holder whose frames stand still this long loses the object to a livelier peer.</summary>
    public TimeSpan HolderSilence { get; init; } = TimeSpan.FromSeconds(3);

    /// <summary>A peer whose frames stand still this long is put out.</summary>
    public TimeSpan PeerSilence { get; init; } = TimeSpan.FromSeconds(30);
}
