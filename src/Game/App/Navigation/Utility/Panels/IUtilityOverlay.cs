namespace LudoMivel.Game;

/// <summary>A view anywhere in a scene's first panel that is offered Back before the panels are.</summary>
public interface IUtilityOverlay
{
    bool TryHandleBack();
}
