/*
 * Keeps the position and scale of each box and sets every move as an offset or factor from them,
 * so calls in each frame do not add up. A box that was not recorded is recorded at its first move.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Where objects stood before something began to move them.</summary>
sealed class RestingPlaces
{
    readonly Dictionary<Box, (Vector2 Position, Vector2 Scale)> rests = [];

    public void Record(IEnumerable<Box?> boxes)
    {
        rests.Clear();
        foreach (var box in boxes.OfType<Box>()) Of(box);
    }

    public void PutBack()
    {
        // A box may have been destroyed since it was recorded.
        foreach (var (box, rest) in rests)
            if (!box.Node.IsDestroyed) (box.Position, box.Scale) = rest;
        rests.Clear();
    }

    public void Grow(Box? box, float factor) => box?.Scale = Of(box).Scale * factor;

    public void Shift(Box? box, float right, float up) => box?.Position = Of(box).Position + new Vector2(right, up);

    (Vector2 Position, Vector2 Scale) Of(Box box) =>
        rests.TryGetValue(box, out var rest) ? rest : rests[box] = (box.Position, box.Scale);
}
