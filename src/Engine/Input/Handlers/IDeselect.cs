namespace LudoMivel.Engine;

public interface IDeselect
{
    void OnDeselect();
}
