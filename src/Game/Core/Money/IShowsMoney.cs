namespace LudoMivel.Game;

/// <summary>A page that shows the player's money, or what hangs on it.</summary>
public interface IShowsMoney
{
    /// <summary>Reads it again, at the latest when the page is opened. What was typed or chosen on it stays.</summary>
    void MoneyMoved();
}
