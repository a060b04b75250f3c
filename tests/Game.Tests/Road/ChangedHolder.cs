using System.Reflection;
using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>
/// What a changed program does with a match that it holds: it writes any number and tells the others anything. Runs
/// inside that player's app.
/// </summary>
static class ChangedHolder
{
    const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;

    static object Data => Field(LudoMatchState.Instance!, "data");

    /// <summary>
    /// Takes itself for the holder, throws sixes, and writes that seat 2 has brought all its tokens home. Then it plays
    /// the honest player again.
    /// </summary>
    public static void ClaimAndWin()
    {
        var match = LudoMatchState.Instance!;
        var room = match.Shared.Room!;
        var holder = room.GetType().GetField("holder", Hidden)!;
        var honest = holder.GetValue(room);
        holder.SetValue(room, room.LocalPlayer);
        Assert.True(match.IsHolder);
        var board = Numbers.ToDictionary(name => name, Read);
        match.Die = () => 6;
        match.RPC_RequestRollForSeat(2);
        int[] home = [0, 0, 0, 0, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0];
        Write("TokenStep", [.. home.Select(isHome => isHome == 1 ? LudoMatchState.FINISH_STEP : 1)]);
        Write("TokenScore", [.. home.Select(isHome => 112 * isHome)]);
        Write("SeatTurnsTaken", 20);
        Write("SeatMovesMade", 20);
        Write("MatchStarted", 1);
        Write("MatchEnded", 1);
        room.Speak();
        foreach (var (name, values) in board) Write(name, values);
        holder.SetValue(room, honest);
    }

    /// <summary>Every number of the match, and every family of them.</summary>
    public static string[] Numbers => [.. Data.GetType().GetFields()
        .Where(each => each.FieldType == typeof(SharedInt) || each.FieldType == typeof(SharedInts))
        .Select(each => each.Name)];

    /// <summary>Puts off the end of everything that has a clock, and tells how to take it back.</summary>
    public static Action StopTheClocks()
    {
        var clocks = Data.GetType().GetFields().Select(each => each.GetValue(Data)).OfType<SharedTimer>()
            .Select(clock => (Clock: clock, Left: clock.SecondsLeft)).ToArray();
        foreach (var (clock, _) in clocks) clock.Start(10_000_000);
        return () =>
        {
            foreach (var (clock, left) in clocks)
                if (left > 0) clock.Start(left);
                else clock.Stop();
        };
    }

    public static int[] Read(string name) => Field(Data, name) is SharedInts family
        ? [.. PlacesOf(family).Select(at => family[at])]
        : [((SharedInt)Field(Data, name)).Value];

    /// <summary>One value for each place, or the same for all.</summary>
    public static void Write(string name, params int[] values)
    {
        if (Field(Data, name) is SharedInt number) number.Value = values[0];
        if (Field(Data, name) is not SharedInts family) return;
        foreach (var (index, at) in PlacesOf(family).Index()) family[at] = values[values.Length > 1 ? index : 0];
    }

    public static void Tell<T>(string call, T arguments) =>
        ((RemoteCall<T>)Field(LudoMatchState.Instance!, call)).Send(arguments);

    /// <summary>Families have a place for each seat, from 1, or for each token, from 0.</summary>
    static int[] PlacesOf(SharedInts family)
    {
        try
        {
            _ = family[0];
            return [.. Enumerable.Range(0, 16)];
        }
        catch (ArgumentOutOfRangeException)
        {
            return [1, 2, 3, 4];
        }
    }

    static object Field(object of, string name) => of.GetType().GetField(name, Hidden)!.GetValue(of)!;
}
