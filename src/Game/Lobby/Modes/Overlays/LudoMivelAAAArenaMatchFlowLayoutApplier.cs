namespace LudoMivel.Game;

/// <summary>The Arena's overlay stays unseen, so there is nothing to lay out.</summary>
public static class LudoMivelAAAArenaMatchFlowLayoutApplier
{
    public static void Apply(Node? overlay) { }
}
