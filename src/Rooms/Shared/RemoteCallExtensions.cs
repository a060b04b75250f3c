/*
 * Lets a call without arguments be sent as call.Send().
 */
namespace LudoMivel.Rooms;

/// <summary>Sends remote calls.</summary>
public static class RemoteCallExtensions
{
    public static void Send(this RemoteCall<ValueTuple> call) => call.Send(default);
}
