namespace LudoMivel.Engine;

/// <summary>Hears that its object became the one that keys go to.</summary>
public interface ISelect
{
    void OnSelect();
}
