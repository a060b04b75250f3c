namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="IPushMessages"/>.</summary>
public sealed class PushMessagesStandIn : IPushMessages
{
    /// <summary>Until a test gives one, the app registers nothing.</summary>
    public string Token { get; set; } = "";

    public PushMessage? Tapped { get; set; }

    public event Action<PushMessage>? Arrived;

    public PushMessage? TakeTapped()
    {
        var message = Tapped;
        Tapped = null;
        return message;
    }

    /// <summary>Delivers on a thread of its own, as the real service does, and returns when that is done.</summary>
    public void Deliver(PushMessage message) => Task.Run(() => Arrived?.Invoke(message)).Wait();
}
