namespace LudoMivel.Game;

/// <summary>Asks for the layout of the Arena's overlay.</summary>
public sealed class LudoMivelAAAArenaMatchFlowLayoutDriver : Component
{
    public void ApplyNow() => LudoMivelAAAArenaMatchFlowLayoutApplier.Apply(Node);
}
