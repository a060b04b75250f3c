namespace LudoMivel.Engine;

/// <summary>Hears that its object is no longer selected.</summary>
public interface IDeselect
{
    void OnDeselect();
}
