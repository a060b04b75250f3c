namespace LudoMivel.Game.Legacy;

/// <summary>An older tab, which knows its sub-mode and picks one of five colours by the hero on show.</summary>
public abstract class RoleSwitch : ClassicSwitch
{
    protected static readonly Color Ink = Color.Hex("#111111");

    public ClassicMode Role { get; set; }

    ClassicHeroes Heroes => field ??= new(Node);

    protected Color Pick(StateColors colors) => IsPressed ? colors.Pressed
        : Heroes.Shown == Role ? IsInside ? colors.ActiveHover : colors.Active
        : IsInside ? colors.Hover : colors.Normal;

    public sealed record StateColors(Color Normal, Color Hover, Color Pressed, Color Active, Color ActiveHover);
}
