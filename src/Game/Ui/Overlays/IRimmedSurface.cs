namespace LudoMivel.Game;

/// <summary>A receipt's surface, whose rim takes the colour of the pop-up's frame.</summary>
public interface IRimmedSurface
{
    Color Rim { set; }
}
