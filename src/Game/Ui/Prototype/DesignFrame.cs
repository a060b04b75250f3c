namespace LudoMivel.Game;

/// <summary>Scales a page drawn 430 units wide to its parent, and gives it the height that is left.</summary>
public sealed class DesignFrame : Component
{
    public const float Width = 430, UsualUnit = 2.5f;

    Vector2 fitted;

    protected override void OnLateUpdate()
    {
        var safe = Node.Parent!.Box;
        HomePrototypeLayout.PhysicalSafe(safe);
        var room = new Vector2(safe.Width, safe.Height);
        if (room == fitted || room.X <= 0) return;
        fitted = room;
        var unit = room.X / Width;
        Box.SizeDelta = new(Width, room.Y / unit);
        Box.Scale = new(unit);
    }
}
