namespace LudoMivel.Game;

/// <summary>A tab that paints itself.</summary>
public interface ICupTab
{
    void SetActiveState(bool value);
}
