namespace LudoMivel.Rooms;

/// <summary>What a shared number can be. Beyond it counts as 0: only a changed program writes that.</summary>
readonly record struct Bounds(int Least, int Most)
{
    public static readonly Bounds None = new(int.MinValue, int.MaxValue);

    public int Read(int number) => number >= Least && number <= Most ? number : 0;
}
