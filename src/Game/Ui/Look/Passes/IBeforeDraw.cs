namespace LudoMivel.Game;

/// <summary>Has a last word on a look, after all updates and layout of the frame.</summary>
public interface IBeforeDraw
{
    void BeforeDraw();
}
