namespace LudoMivel.Engine;

/// <summary>Messages that the backend sends to this device.</summary>
public interface IPushMessages
{
    /// <summary>Under this name the backend reaches the device; empty when push messages are not to be had.</summary>
    string Token { get; }

    /// <summary>The message whose tap started the app or brought it back; reading it takes it.</summary>
    PushMessage? TakeTapped();

    /// <summary>A message came while the app runs. Raised on any thread.</summary>
    event Action<PushMessage>? Arrived;
}
