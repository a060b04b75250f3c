namespace LudoMivel.Game.Legacy;

/// <summary>Puts an icon back upright and to its own size, and rests.</summary>
[Single]
public sealed class IconIdleMotion : Component
{
    protected override void OnEnable()
    {
        Rest();
        Enabled = false;
    }

    protected override void OnDisable() => Rest();

    void Rest()
    {
        Box.Rotation = Vector3.Zero;
        Box.Scale = Vector2.One;
    }
}
