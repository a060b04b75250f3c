namespace LudoMivel.Game.Legacy;

/// <summary>An older tab, which knows its sub-mode and picks one of five colours by the hero on show.</summary>
public abstract class RoleSwitch : ClassicSwitch
{
    protected static readonly Color Ink = Color.Hex("#111111");

    readonly ShownHero hero = new("Classic");

    public ClassicMode Role { get; set; }

    protected Color Pick(StateColors colors) => IsPressed ? colors.Pressed
        : hero.IsArena(Node) == (Role == ClassicMode.Arena) ? IsInside ? colors.ActiveHover : colors.Active
        : IsInside ? colors.Hover : colors.Normal;

    public sealed record StateColors(Color Normal, Color Hover, Color Pressed, Color Active, Color ActiveHover);
}
