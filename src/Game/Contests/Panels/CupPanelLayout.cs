namespace LudoMivel.Game;

/// <summary>Whether a contest has a scene of its own, and its layout as a panel of home, which then rests.</summary>
public sealed partial class CupPanelLayout(CupKind kind, float headHeight)
{
    static readonly PerRun<CupPanelLayout[]> Both =
        new(() => [new(CupKind.LocalCup, 560), new(CupKind.GlobalCombat, 392)]);

    public bool IsBaked { get; set; }

    public static CupPanelLayout Of(CupKind kind) => Both.Value[kind.Prefix == CupKind.LocalCup.Prefix ? 0 : 1];
}
