using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>A number of the rooms' object that the relay's host keeps before any peer sees it change.</summary>
sealed record KeptNumber(int Index, Action<string> Keep)
{
    public bool IsIn(StateChange change)
    {
        for (var i = 0; i < change.Numbers.Length; i += 2)
            if (change.Numbers[i] == Index) return true;
        return false;
    }
}
