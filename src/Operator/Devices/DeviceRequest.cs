namespace LudoMivel.Operator;

/// <summary>A player's wish to play on a device, and the binding that stood in the way at the sign-in.</summary>
public sealed record DeviceRequest(int Id, DeviceRequest.Kinds Kind, DeviceRequest.States State, int PlayerId,
    string Device, int HeldBy, string HeldOn, DateTimeOffset CreatedAt)
{
    public enum Kinds
    {
        /// <summary>The device is another account's.</summary>
        Change,

        /// <summary>The account is on another device.</summary>
        Recovery,

        /// <summary>A signed-in player wants the account freed for another device.</summary>
        Release
    }

    public enum States
    {
        /// <summary>The token is out; the player has not asked yet.</summary>
        Offered,
        Pending,
        Approved,
        Declined,

        /// <summary>The player asked anew, or the bindings are no longer the same.</summary>
        Overtaken
    }
}
