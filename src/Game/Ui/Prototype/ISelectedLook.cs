namespace LudoMivel.Game;

/// <summary>On a tab, chip or page number: whether it is the chosen one.</summary>
public interface ISelectedLook
{
    bool IsSelected { get; }
}
