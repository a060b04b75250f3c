namespace LudoMivel.Game;

/// <summary>A page of home that lies over the panels of home too.</summary>
public interface IHomeCover
{
    /// <summary>Does nothing while a payment holds the player there.</summary>
    void Close();
}
