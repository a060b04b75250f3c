namespace LudoMivel.Engine;

/// <summary>Hears Enter while its object is selected.</summary>
public interface ISubmit
{
    void OnSubmit();
}
