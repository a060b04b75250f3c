namespace LudoMivel.Game;

/// <summary>Keeps its rectangle on the safe part of the screen, also against code that resizes it.</summary>
public sealed class SafeAreaFitter : SafeAnchors
{
    protected override void OnResized() => Fit();
}
