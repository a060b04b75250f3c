namespace LudoMivel.Game.Legacy;

/// <summary>Finds or makes the Arena's overlay, which holds nothing but its controller.</summary>
public static class LudoMivelAAAArenaMatchFlowRuntimeBootstrap
{
    const string Name = "ArenaMatchFlowOverlay";

    public static LudoMivelAAAArenaMatchFlowController Ensure(Node? searchRoot)
    {
        var overlay = LudoMivelAAAFinalPrototypeLayoutCommon.FindDeep(searchRoot, Name)
            ?? new Node(Name, searchRoot).Hidden().With(made => made.Add<FadeGroup>().SetShown(false));
        return overlay.GetOrAdd<LudoMivelAAAArenaMatchFlowController>();
    }
}
