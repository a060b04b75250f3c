namespace LudoMivel.Game;

/// <summary>A panel on which Duel or Arena is chosen; its rules link follows the choice.</summary>
public interface IArenaChoice
{
    bool IsArenaSelected { get; }
}
