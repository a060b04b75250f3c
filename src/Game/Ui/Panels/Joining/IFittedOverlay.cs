namespace LudoMivel.Game;

/// <summary>A part of an overlay that fits itself to the screen when the overlay opens.</summary>
public interface IFittedOverlay
{
    void Fit();
}
