namespace LudoMivel.Game;

/// <summary>While it is on, drawers and dims switch at once; off, they slide and fade.</summary>
public static class FastNavigationMode
{
    static readonly PerRun<bool> On = new(() => true);

    public static bool IsOn { get => On.Value; set => On.Value = value; }
}
