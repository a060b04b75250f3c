namespace LudoMivel.Game;

/// <summary>Where a rectangle rests, to move it from there and put it back.</summary>
readonly record struct Pose(Box Box, Vector2 Position, float Turn, Vector2 Scale)
{
    public static Pose? Of(Box? box) => box is null ? null : new Pose(box, box.Position, box.Turn, box.Scale);

    public void Show(float lift = 0, float turn = 0, float scale = 1) =>
        (Box.Position, Box.Turn, Box.Scale) = (Position + new Vector2(0, lift), Turn + turn, Scale * scale);
}
