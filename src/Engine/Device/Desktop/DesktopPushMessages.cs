namespace LudoMivel.Engine;

/// <summary>
/// Messages from a backend on this machine. The token is the name of this program's local pipe; what is written there
/// as {"title", "body", "data", "tapped"} arrives as a message, or as one the player has tapped.
/// </summary>
public sealed class DesktopPushMessages : IPushMessages
{
    PushMessage? tapped;

    public DesktopPushMessages(RunningApp app)
    {
        Token = app.Address;
        app.Called += Read;
    }

    public string Token { get; }

    public event Action<PushMessage>? Arrived;

    public PushMessage? TakeTapped() => Interlocked.Exchange(ref tapped, null);

    void Read(string text)
    {
        if (!text.StartsWith('{') || Json.Read<Wire>(text) is not { } wire) return;
        var message = new PushMessage(wire.title, wire.body, wire.data);
        if (wire.tapped) tapped = message;
        else Arrived?.Invoke(message);
    }

    sealed class Wire
    {
        public string title = "";
        public string body = "";
        public Dictionary<string, string> data = [];
        public bool tapped;
    }
}
