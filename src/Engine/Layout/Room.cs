namespace LudoMivel.Engine;

/// <summary>What something wants along one axis; the flexible part is its share of room to spare.</summary>
readonly record struct Room(float Min, float Preferred, float Flexible)
{
    /// <summary>Has this very size whatever room it gets.</summary>
    public bool IsFixed { get; init; }

    public static Room Exactly(float size) => new(size, size, 0) { IsFixed = true };
}
