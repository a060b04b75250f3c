/*
 * Lists what can go wrong for a player, the operator or the relay, and draws from that list by
 * weight. A round draws a mishap, calls Begin with a victim and calls End once its time is up;
 * without an End there is nothing to undo. Mishaps may overlap, so beginnings and endings must
 * bear finding the app already closed or open.
 */
namespace LudoMivel.Game.Tests;

/// <summary>Something that befalls a player, or all of them, for a while.</summary>
/// <param name="Weight">How often it is drawn, against the others.</param>
sealed record Mishap(string Name, int Weight, Action<Mishap.Victim> Begin, Action<Mishap.Victim>? End = null)
{
    /// <summary>
    /// Random is the round's own generator, so that a seed governs the faults drawn later as well.
    /// </summary>
    public sealed record Victim(Road Road, RoadPlayer Player, Random Random);

    static readonly Mishap[] All =
    [
        new("is killed", 6, it => it.Player.Kill(), Reopen),
        new("closes the window", 2, it => Close(it.Player), Reopen),
        new("has the room's socket cut", 3, it => it.Player.Rooms.Cut()),
        new("cannot reach the relay", 3, it => it.Player.Rooms.IsDown = true, it => it.Player.Rooms.IsDown = false),
        new("hears no relay", 3, it => it.Player.Rooms.IsSilent = true, it => it.Player.Rooms.IsSilent = false),
        .. Enum.GetValues<HttpFault>().Skip(1).Select(fault => new Mishap($"meets {fault}", 2,
            it => it.Player.Http.Fault = fault, it => it.Player.Http.Fault = HttpFault.None)),
        new("has every third request fail", 4, it => it.Player.Http.FaultOf = _ => Sometimes(it.Random),
            it => it.Player.Http.FaultOf = _ => HttpFault.None),
        new("sees the operator restart", 3, it => it.Road.StopOperator(), it => it.Road.StartOperator()),
        new("sees the relay drop its rooms", 2, it => InEachRoom(it.Road, room =>
        {
            it.Road.Relay.EmptyRoom(room);
            it.Road.Relay.EndRoom(room, "");
        })),
        new("sees the relay drop the holder", 2, it => InEachRoom(it.Road, it.Road.Relay.DropHolder)),
        new("quits", 1, it => it.Player.TryTap("SettingsButton", "QuitButton", "ConfirmQuitButton")),
        new("gives up waiting", 2, it =>
        {
            it.Player.CancelSearch();
            it.Player.TryTap("Home");
        }),
    ];

    /// <summary>
    /// Each mishap lies in the urn as often as its weight says: "is killed" six times, "quits"
    /// once. This field must stay below All, since static fields are initialised in the order they
    /// are written.
    /// </summary>
    static readonly Mishap[] Urn = [.. All.SelectMany(mishap => Enumerable.Repeat(mishap, mishap.Weight))];

    public static Mishap Draw(Random random) => Urn[random.Next(Urn.Length)];

    static HttpFault Sometimes(Random random) =>
        random.Next(3) == 0 ? random.GetItems(Enum.GetValues<HttpFault>(), 1)[0] : HttpFault.None;

    static void Close(RoadPlayer player)
    {
        if (player.Scene != "") player.Quit();
    }

    static void Reopen(Victim it)
    {
        // If a kill and a closed window overlap, the first to end opens the app and the second
        // finds it open and leaves it alone.
        if (it.Player.Scene == "") it.Player.Open();
    }

    static void InEachRoom(Road road, Action<string> act) => Array.ForEach(road.Relay.OpenRooms, act);
}
