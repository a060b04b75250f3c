using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>Values that changed: numbers as pairs of index and value, texts by index.</summary>
[MessagePackObject]
public sealed record StateChange(
    [property: Key(0)] int[] Numbers,
    [property: Key(1)] int[] TextIndexes,
    [property: Key(2)] string[] Texts)
{
    public void ApplyTo(int[] numbers, string[] texts)
    {
        for (var i = 0; i < Numbers.Length; i += 2) numbers[Numbers[i]] = Numbers[i + 1];
        for (var i = 0; i < TextIndexes.Length; i++) texts[TextIndexes[i]] = Texts[i];
    }
}
