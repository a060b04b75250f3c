namespace LudoMivel.Game;

/// <summary>The Local Cup's pointer motion, which also lights a button's edge and shadow and a row's texts.</summary>
[Single, Order(32200)]
public sealed class LudoMivelLocalCupInteractiveMotionV1 : CupMotion
{
    // The face's colour stands for the shadow's.
    static readonly PointerColors Lights = new(
        CupColors.Of("#00000038", "#5A3B1F", "#FFFFFF", "#B8AEA7", "#FFB84D"),
        CupColors.Of("#FF9D221F", "#FF9D22", "#FFFFFF", "#D6CCC5", "#FFD400"),
        CupColors.Of("#0000004D", "#D87811", "#FFF2D9", "#BFAF9D", "#F5B63A"));

    CupColors current;
    Label? title, subtitle;

    protected override CupKind Kind => CupKind.LocalCup;

    protected override void OnWake()
    {
        base.OnWake();
        title = Node.FirstBelow("CupPanelActionTitle", "CupLeaderboardNavTitle")?.Get<Label>();
        subtitle = Node.FirstBelow("CupPanelActionSub", "CupLeaderboardNavSubtitle")?.Get<Label>();
    }

    protected override void Step(float share)
    {
        base.Step(share);
        current = share >= 1 ? Pick(Lights) : current.Toward(Pick(Lights), share);
        Get<Outline>()?.Color = current.Edge;
        Node.GetExact<Shadow>()?.Color = current.Face;
        if (Role != MotionRole.Row) return;
        title?.Color = current.Title;
        subtitle?.Color = current.Subtitle;
        PanelTools.Recolor(ArrowTarget, current.Arrow);
    }
}
