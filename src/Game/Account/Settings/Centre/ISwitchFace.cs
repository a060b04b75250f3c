namespace LudoMivel.Game;

/// <summary>On a switch that has a look of its own.</summary>
public interface ISwitchFace
{
    void SetState(bool on);
}
