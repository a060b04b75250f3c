namespace LudoMivel.Game;

/// <summary>On the authored notification centre, which lays itself out when it opens.</summary>
public interface IAuthoredCentre
{
    void RefreshLayout(bool scrollToTop);
}
